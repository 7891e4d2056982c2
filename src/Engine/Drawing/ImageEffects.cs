namespace Engine;

/// <summary>Base of the post-processing effects, which work on the whole picture of the camera beside them.</summary>
public abstract class ImageEffect : Component;

public class GreyEffect : ImageEffect
{
    public float Share = 1;
}

public class SepiaEffect : ImageEffect;

/// <summary>Drags the picture away from a point; from the middle when none is given.</summary>
public class RadialBlurEffect : ImageEffect
{
    public float Density = 0.5f;
    public Transform? Centre;
}

public class BackgroundBlurEffect : ImageEffect;

/// <summary>Anti-aliasing: takes the steps out of edges where the processor draws. A graphics card draws them smooth in any case.</summary>
public class SmoothEdgesEffect : ImageEffect;

/// <summary>Lets what is brighter than the threshold shine over its edges.</summary>
public class BloomEffect : ImageEffect
{
    public float Strength = 1.2f, Threshold = 0.8f;
}

/// <summary>Sharp at the distance, blurred before and behind it; with an aperture of 1 what is far away is wholly blurred.</summary>
public class DepthOfFieldEffect : ImageEffect
{
    public float Distance = 10, Aperture = 0.5f;
}

/// <summary>Darkens the corners of the picture.</summary>
public class VignetteEffect : ImageEffect
{
    public float Strength = 0.5f;
}
