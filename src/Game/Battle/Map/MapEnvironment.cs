namespace Game.Battle;

/// <summary>One light in which a map can be seen.</summary>
[Filled]
public sealed class MapEnvironment
{
    public Material Skybox;
    public Colour ambientColor = new(0.5f, 0.5f, 0.5f);
    public Colour dirLightColor = Colour.White;
    public float dirLightIntensity = 1;
    /// <summary>Degrees; none keeps the light where the scene has it.</summary>
    public Vec3 dirLightAngle;
    public Colour fogColor = Colour.White;
    public int FogStart, FogEnd = 500;
    public bool isNight;
    public bool isBloom;
    public float bloomPower = 1.2f, bloomThreshold = 0.8f;
    /// <summary>For the map's ground surfaces, in their order.</summary>
    public List<Colour> materialColors = [];

    public void Setting(Light light, List<SceneObject> effects, List<Material> materials)
    {
        var seen = Scenes.Active.Surroundings;
        if (Skybox) seen.Sky = Skybox;
        seen.Ambient = ambientColor;
        seen.FogColour = fogColor;
        seen.FogStart = FogStart;
        seen.FogEnd = FogEnd;
        (light.Colour, light.Strength) = (dirLightColor, dirLightIntensity);
        if (dirLightAngle != Vec3.Zero) light.Transform.Euler = dirLightAngle;
        foreach (var effect in effects) effect.IsActive = isNight;
        foreach (var (material, colour) in materials.Zip(materialColors)) material.Set(ShaderPropertyIDs._Color, colour);
        if (MainCameraRoot.ExistInstance()) MainCameraRoot.I.SetBloom(isBloom, bloomPower, bloomThreshold);
    }
}
