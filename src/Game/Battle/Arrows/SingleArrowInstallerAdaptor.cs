public sealed class SingleArrowInstallerAdaptor(SingleArrowInstaller arrowInstaller) : ArrowInstaller
{
    private readonly SingleArrowInstaller arrowInstaller = arrowInstaller;

    public LinkPoint ActiveLinkPoint => throw new NotImplementedException();
    public void InstallDefaultArrows(string? assetName) => throw new NotImplementedException();
    public void InstallSkillArrows(string? assetName) => throw new NotImplementedException();
    public void Fire() => throw new NotImplementedException();
    public void Install() => throw new NotImplementedException();
    public void ShowAllArrows(bool isShown) => throw new NotImplementedException();
}
