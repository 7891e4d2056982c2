public sealed partial class GameManager
{
    /// <summary>What the player aimed at when a full shot to the head threw him off.</summary>
    public ArrowTargetInfo? NogroggyTargetInfo;

    partial void EndActors() => PlayerManager.I.Destroy();
}
