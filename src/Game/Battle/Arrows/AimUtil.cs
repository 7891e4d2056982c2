public static class AimUtil
{
    /// <summary>What the crosshair covers now.</summary>
    public static ArrowTargetInfo Aim() => throw new NotImplementedException();
}
