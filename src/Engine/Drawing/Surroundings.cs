namespace Engine;

/// <summary>Skybox, ambient light and fog of a scene.</summary>
public sealed class Surroundings
{
    public Material? Sky;
    public Colour Ambient = new(0.5f, 0.5f, 0.5f);
    public bool HasFog;
    public Colour FogColour;
    public float FogStart, FogEnd = 300;
}
