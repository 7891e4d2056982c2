namespace Game.Battle;

/// <summary>The arrow at one point of a weapon.</summary>
public sealed class SingleArrowInstaller(ArrowFactory arrowFactory)
{
    private LinkPoint? arrowLinkPoint;
    private bool isArrowVisible;

    public string? LoadedArrowAssetName { get; private set; }

    /// <exception cref="InvalidOperationException">It was not told where the arrow lies.</exception>
    public LinkPoint ArrowLinkPoint =>
        arrowLinkPoint.OrNull() ?? throw new InvalidOperationException("arrowLinkPoint is null. You should call LoadDefaultArrow() first.");

    public void SetLinkPoint(LinkPoint linkPoint) => arrowLinkPoint = linkPoint;

    public Transform? GetLoadedArrow() => ArrowLinkPoint.LinkedObject;

    public void LoadDefaultArrow(string? assetName)
    {
        isArrowVisible = true;
        ChangeArrow(assetName);
    }

    public void LoadSkillArrow(string? assetName)
    {
        if (assetName != LoadedArrowAssetName) ChangeArrow(assetName);
    }

    public void ShowLoadedArrow(bool isShown)
    {
        isArrowVisible = isShown;
        if (GetLoadedArrow() is var arrow && arrow) arrow.Owner.IsActive = isShown;
    }

    public void TryUnloadArrow()
    {
        // The point remembers an arrow that has left it, and that may fly for somebody else by now.
        if (GetLoadedArrow() is var old && old && old.Parent == ArrowLinkPoint.Transform) arrowFactory.Despawn(ArrowLinkPoint.Unlink()!);
        LoadedArrowAssetName = null;
    }

    private void ChangeArrow(string? assetName)
    {
        if (string.IsNullOrEmpty(assetName))
        {
            BattleLog.LogError("[ArrowInstaller.ChangeArrow() return] arrowAssetName = {0}", assetName);
            return;
        }
        TryUnloadArrow();
        if (arrowFactory.Spawn(assetName) is var arrow && arrow)
        {
            ArrowLinkPoint.Link(arrow);
            // Seen by whoever sees the weapon.
            CommonUtility.ChangeLayersRecursively(arrow, ArrowLinkPoint.Owner.Layer);
        }
        LoadedArrowAssetName = assetName;
        ShowLoadedArrow(isArrowVisible);
    }
}
