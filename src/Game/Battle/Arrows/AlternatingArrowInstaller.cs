namespace Game.Battle;

/// <summary>A crossbow in each hand: they shoot in turn, and the first begins every magazine.</summary>
public sealed class AlternatingArrowInstaller(ArrowFactory arrowFactory) : ArrowInstaller
{
    private readonly SingleArrowInstaller[] both = [new(arrowFactory), new(arrowFactory)];
    private int active;

    public LinkPoint ActiveLinkPoint => both[active].ArrowLinkPoint;

    public void SetLinkPoints(LinkPoint first, LinkPoint second)
    {
        both[0].SetLinkPoint(first);
        both[1].SetLinkPoint(second);
    }

    public void FlipActiveInstaller() => active = 1 - active;

    public void InstallDefaultArrows(string? assetName) => Array.ForEach(both, side => side.LoadDefaultArrow(assetName));
    public void InstallSkillArrows(string? assetName) => Array.ForEach(both, side => side.LoadSkillArrow(assetName));
    public void ShowAllArrows(bool isShown) => Array.ForEach(both, side => side.ShowLoadedArrow(isShown));
    public void Unload() => Array.ForEach(both, side => side.TryUnloadArrow());
    public void Fire() => both[active].ShowLoadedArrow(false);
    public void Reload() => active = 0;

    public void Install()
    {
        both[active].ShowLoadedArrow(true);
        FlipActiveInstaller();
    }

    public Transform?[] GetLoadedArrows() => Array.ConvertAll(both, side => side.GetLoadedArrow());
}
