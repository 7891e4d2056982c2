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

/// <summary>Base of the effects that work on the whole picture of the camera beside them.</summary>
public abstract class ImageEffect : Component;
public class GreyEffect : ImageEffect { public float Share = 1; }
public class SepiaEffect : ImageEffect;
public class RadialBlurEffect : ImageEffect { public float Density = 0.5f; public Transform? Centre; }
public class BackgroundBlurEffect : ImageEffect;
