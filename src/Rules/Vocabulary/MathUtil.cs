namespace Rules;

public static class MathUtil
{
    /// <summary>Folds an angle in degrees once, so that -540 to 540 ends in -180 to 180.</summary>
    public static float NormalizeAngle(float angle) => angle switch
    {
        > 180 => angle - 360,
        < -180 => angle + 360,
        _ => angle,
    };
}
