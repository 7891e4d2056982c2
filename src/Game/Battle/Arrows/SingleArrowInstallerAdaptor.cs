namespace Game.Battle;

/// <summary>A weapon that holds one arrow at a time.</summary>
public sealed class SingleArrowInstallerAdaptor(SingleArrowInstaller arrowInstaller) : ArrowInstaller
{
    public LinkPoint ActiveLinkPoint => arrowInstaller.ArrowLinkPoint;
    public void InstallDefaultArrows(string? assetName) => arrowInstaller.LoadDefaultArrow(assetName);
    public void InstallSkillArrows(string? assetName) => arrowInstaller.LoadSkillArrow(assetName);
    public void Fire() => arrowInstaller.ShowLoadedArrow(false);
    public void Install() => arrowInstaller.ShowLoadedArrow(true);
    public void ShowAllArrows(bool isShown) => arrowInstaller.ShowLoadedArrow(isShown);
    public void Reload() { }
    public void Unload() => arrowInstaller.TryUnloadArrow();

    public Transform?[] GetLoadedArrows() => [arrowInstaller.GetLoadedArrow()];
}
