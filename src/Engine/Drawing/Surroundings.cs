namespace Engine;

/// <summary>Sky, ambient light and fog of a scene.</summary>
public sealed class Surroundings
{
    public Material? Sky;
    public Colour Ambient = new(0.5f, 0.5f, 0.5f);
    public bool HasFog;
    public Colour FogColour;
    public float FogStart, FogEnd = 300;
}

public enum ShadowKind { None, Soft }

public class Light : Component
{
    public Colour Colour = Colour.White;
    public float Strength = 1;
    public ShadowKind Shadows;

    internal override void Register() => World.Current.Drawing.Lights.Add(this);
    internal override void Unregister() => World.Current.Drawing.Lights.Remove(this);
}
