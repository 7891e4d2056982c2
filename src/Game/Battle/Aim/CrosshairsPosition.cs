/// <summary>What the crosshair covers.</summary>
public sealed class CrosshairsPosition : ComponentSingleton<CrosshairsPosition>
{
    /// <summary>Off while a buff hides what is aimed at.</summary>
    public bool EnableHitCollider { get; set; } = true;

    /// <summary>Jumps away from whoever struck.</summary>
    public void StartBounce(Transform enemy) => throw new NotImplementedException();
}
