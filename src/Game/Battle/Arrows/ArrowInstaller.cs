/// <summary>The arrow that lies on a weapon.</summary>
public interface ArrowInstaller
{
    LinkPoint ActiveLinkPoint { get; }
    void InstallDefaultArrows(string? assetName);
    void InstallSkillArrows(string? assetName);
    /// <summary>The shot took it.</summary>
    void Fire();
    void Install();
    void ShowAllArrows(bool isShown);
}
