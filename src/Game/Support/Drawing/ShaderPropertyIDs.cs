using System.Runtime.CompilerServices;

namespace Game.Support;

/// <summary>What materials and animators know by a number, under its own name.</summary>
public static class ShaderPropertyIDs
{
    public static readonly int
        selColor = Id(), targetColor = Id(), _Tint = Id(), _RimColor = Id(), _TintColor = Id(), _BloomTint = Id(), _Color = Id(),
        _linecolor = Id(), _Glowcolor = Id(), _GlowColor = Id(), _ShininessVal = Id(), _SpecPowerVal = Id(), _EdgeThresholdMin = Id(),
        _EdgeThreshold = Id(), _EdgeSharpness = Id(), _OffsetScale = Id(), _BlurRadius = Id(), _Intensity = Id(), stretchWidth = Id(),
        vignetteIntensity = Id(), useSrcAlphaAsMask = Id(), _MaxVelocity = Id(), _MaxRadiusOrKInPaper = Id(), _MinVelocity = Id(),
        _VelocityScale = Id(), _Jitter = Id(), _SoftZDistance = Id(), _Saturation = Id(), _Scale = Id(), _Offset = Id(), intensity = Id(),
        threshold = Id(), _ForegroundBlurExtrude = Id(), _BgFade = Id(), _SampleDistance = Id(), _Exponent = Id(), _Threshold = Id(),
        _RampOffset = Id(), _Angle = Id(), _AccumOrig = Id(), _DX11NoiseTime = Id(), _Radius = Id(), _Radius2 = Id(),
        _BlurFilterDistance = Id(), _BlurSize = Id(), _BlurArea = Id(), _RangeScale = Id(), _ExposureAdjustment = Id(),
        _AdaptionSpeed = Id(), _Blur = Id(), _ChromaticAberration = Id(), _AxialAberration = Id(), _Luminance = Id(), _RimInten = Id(),
        _Diff = Id(), _Atten = Id(), _Glowpower = Id(), _BloomThreshold = Id(), _BloomIntensity = Id(), _OneOverDepthScale = Id(),
        _OneOverDepthFar = Id(), _DOFBoost = Id(), _BokehThreshold = Id(), _BokehGain = Id(), _BokehBias = Id(), _FocalDist = Id(),
        _FocalLength = Id(), _BlurIntensity = Id(), ReloadMultiplier = Id(), _PlaneHeight = Id(), _FadeWeight = Id(), _GlobalAlpha = Id(),
        _shakeScaleFactor = Id(), _AddTint = Id(), _UseGamma = Id(), _outline = Id(), _BaseLight = Id(), _RimPower = Id(),
        _TimeRate = Id(), _SliceAmount = Id(), _BlurStrength = Id(), _BlurWidth = Id(), _WaveScale = Id(), _Mode = Id(),
        _UseColorMix = Id(), _InvViewProj = Id(), _PrevViewProj = Id(), _ToPrevViewProjCombined = Id(), _FrustumCornersWS = Id(),
        _RotationMatrix = Id(), _ProjectionInv = Id(), _matShake = Id(), _AlphaMap = Id(), _ColorBuffer = Id(), _Bloom = Id(),
        _NoiseTex = Id(), _VelTex = Id(), _NeighbourMaxTex = Id(), _TileTexDebug = Id(), _RgbTex = Id(), _ZCurve = Id(),
        _RgbDepthTex = Id(), _ClutTex = Id(), _RampTex = Id(), _MainTexBlurred = Id(), _AdaptTex = Id(), _CurTex = Id(),
        _HrDepthTex = Id(), _LrDepthTex = Id(), _FgOverlap = Id(), _LowRez = Id(), _TapLow = Id(), _TapMedium = Id(),
        _TapLowBackground = Id(), _TapLowForeground = Id(), _TapHigh = Id(), _Source = Id(), _MainTex = Id(), _GrainTex = Id(),
        _ScratchTex = Id(), _Overlay = Id(), _Rand = Id(), _AOTex = Id(), _RandomTexture = Id(), _SSAO = Id(), _Skybox = Id(),
        _Blurred = Id(), _Curve = Id(), _SmallTex = Id(), _VignetteTex = Id(), _ClipTex = Id(), _WrapTex = Id(), _DsTex = Id(),
        _COCTex = Id(), _DOFTex = Id(), _BloomTex = Id(), _GrabTextureB = Id(), _GrabTextureC = Id(), _GrabTextureD = Id(),
        _SpecMap = Id(), _SubAlphaMap = Id(), _DistortAlphaMap = Id(), _BumpMap = Id(), _SubTex = Id(), _Distort = Id(), _Offsets = Id(),
        _Threshhold = Id(), offsets = Id(), _threshold = Id(), tintColor = Id(), colorA = Id(), colorB = Id(), colorC = Id(),
        colorD = Id(), _Parameter = Id(), _BlurDirectionPacked = Id(), _DisplayVelocityScale = Id(), _AdaptParams = Id(),
        _CurveParams = Id(), _InvRenderTargetSize = Id(), _ArScale = Id(), _Sensitivity = Id(), _BgColor = Id(), _CameraWS = Id(),
        _HeightParams = Id(), _DistanceParams = Id(), _SceneFogParams = Id(), _SceneFogMode = Id(), _CenterRadius = Id(),
        _NoisePerChannel = Id(), _MidGrey = Id(), _NoiseAmount = Id(), _NoiseTilingPerChannel = Id(), _GrainOffsetScale = Id(),
        _ScratchOffsetScale = Id(), _UV_Transform = Id(), _ProjInfo = Id(), _Axis = Id(), _FarCorner = Id(), _NoiseScale = Id(),
        _Params = Id(), _TexelOffsetScale = Id(), _BlurRadius4 = Id(), _SunPosition = Id(), _SunPlace = Id(), _SunThreshold = Id(),
        _SunColor = Id(), _HdrParams = Id(), _BlurDistance = Id(), WaveSpeed = Id(), _WaveOffset = Id(), _ClipSharpness = Id(),
        _BloomTexFactors1 = Id(), _BloomTexFactors2 = Id(), _SeparableBlurOffsets = Id(), _SunOffset = Id(), _Paramter = Id(),
        _ClipRange = Id(), _ClipArgs = Id(), _shakePivotPos = Id(), _forceDir = Id(), _shakeOffsetDir = Id();

    private static int Id([CallerMemberName] string name = "") => Names.Hash(name);
}
