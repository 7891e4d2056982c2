namespace Game.Support;

/// <summary>The names by which properties of shaders are shown to people, each with an id of its own.</summary>
public static class ShaderPropertyMap
{
    private static readonly string[] names =
    [
        "Main Color", "Texture 1 (RGB)", "Texture 2 (RGB)", "Blend Factor", "Cutoff", "Texture 1 (RGB) BlendMap (Alpha Channel)",
        "Texture 2 (RGB) ", "Glowpower", "Base (RGB)", "Threshold", "Slope", "Key Colour", "Particle Texture", "Alpha Texture",
        "Sub (RGB)", "Sub Alpha Texture", "Tint Color", "Color Multiplier", "Initial U Offset", "Initial V Offset", "Initial Rotate",
        "Initial Scale", "U Speed", "V Speed", "Rotate Speed", "Scale Speed", "Initial U Offset2", "Initial V Offset2", "Initial Rotate2",
        "Initial Scale2", "U Speed2", "V Speed2", "Rotate Speed2", "Scale Speed2", "Distortion in X", "Distortion in Y", "_MainTex RGB",
        "_Distort A", "_Distort Alpha Texture", "_LavaTex RGB", "Base (RGB) Trans (A)", "Base (RGB), Alpha (A)", "Alpha (A)",
        "Emissive Color", "Soft Particles Factor", "GlobalAlpha", "Alpha cutoff", "Burn Power", "Slice Guide (RGB)", "Slice Amount",
        "Burn Ramp (RGB)", "Burn Size", "Rim Color", "RimPower", "BaseLight", "GrayPower", "OutLine Width", "OutLine Color", "AddTint",
        "ramp (RGB)", "Sepcular map (RGB)", "Shininess Value", "SpecPower Value", "Glow Color", "TimeRate", "Normal map (RGB)",
        "Shininess", "Specular Power", "SpecularPower", "ShakePivot", "ShakeOffsetDir", "ForceDir", "ShakeScaleFactor", "detail (RGB)",
        "Mask (RGB)", "Detailpower", "ramp (RGBA)", "Color", "UseGamma", "Gamma", "Texture", "FadeWeight", "FadeColor", "UseColorMix",
        "Font Texture", "Text Color", "MainTex", "Sprite", "Tint", "PixelSnap", "Additional Alpha Map (Greyscale)",
        "Particle Texture (Alpha8)", "Horizon color", "Wave scale", "Reflective color (RGB) fresnel (A) ", "Waves Normalmap ",
        "Wave speed (map1 x,y; map2 x,y)", "Intensity", "Cookie", "FallOff", "DsTexture 1 (RGB)", "DsTexture 2 (RGB)", "DsTexture 3 (RGB)",
        "DsTexture 4 (RGB)", "DsTexture 5 (RGB)", "Bloom Threshold", "Bloom Intensity", "Bloom Tex Factors 1", "Bloom Tex Factors 2",
        "Bloom Tint", "Base (RGB), Depth (A)", "COC Texture (RGBA)", "Blur step size", "Focal Dist", "Focal Length", "Bokeh Threshold",
        "Bokeh Gain", "Bokeh Bias", "Bloom (RGBA)", "DOF (RGB), COC(A)", "_MainTex RGBA", "Emissive (RGB)", "Fresnel",
        "Reflection Cubemap", "Mask (Greyscale)", "ClipRange", "_ClipArgs", "Alpha Tex", "Shadow Color", "planeHeight", "Tint Color {RGB}",
        "Sun Offset", "Paramter", "Bloom (RGB)", "Depth", "Exposure", "Rotation", "Front [+Z]   (HDR)", "Back [-Z]   (HDR)",
        "Left [+X]   (HDR)", "Right [-X]   (HDR)", "Up [+Y]   (HDR)", "Down [-Y]   (HDR)", "Screen Blended", "Base", "TapLowBackground",
        "TapLowForeground", "TapMedium", "TapMedium (RGB)", "TapLow (RGB)", "TapHigh (RGB)", "Distortion", "Tint Color (RGB)", "Normalmap",
        "_RgbTex (RGB)", "_ZCurve (RGB)", "_RgbDepthTex (RGB)", "Base Blurred (RGB)", "AccumOrig", "Noise (RGB)", "Skybox", "_EdgeTex",
        "Vignette",
    ];

    public static IReadOnlyDictionary<string, int> OfficialPropertyMap { get; } = names.ToDictionary(name => name, Names.Hash);

    /// <returns>-1 for a name that is not listed.</returns>
    public static int GetPropertyID(string displayName) => OfficialPropertyMap.GetValueOrDefault(displayName, -1);
}
