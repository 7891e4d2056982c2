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
}

/// <summary>Projects a dark spot on what lies below.</summary>
public class BlobShadow : Component
{
    public float Radius = 0.5f, Reach = 3;
    public Colour Colour = new(0, 0, 0, 0.45f);
}

/// <summary>Base of the effects that work on the whole picture of the camera beside them.</summary>
public abstract class ImageEffect : Component;
public class GreyEffect : ImageEffect { public float Share = 1; }
public class SepiaEffect : ImageEffect;
public class RadialBlurEffect : ImageEffect { public float Density = 0.5f; public Transform? Centre; }
public class BackgroundBlurEffect : ImageEffect;
