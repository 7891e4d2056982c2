namespace Game.Battle;

/// <summary>Keeps the arrow on a weapon, which shows what the next shot will be.</summary>
public interface ArrowInstaller
{
    /// <summary>From where the next shot leaves.</summary>
    LinkPoint ActiveLinkPoint { get; }
    void InstallDefaultArrows(string? assetName);
    void InstallSkillArrows(string? assetName);
    /// <summary>The shot took it.</summary>
    void Fire();
    /// <summary>The weapon is ready again.</summary>
    void Install();
    void ShowAllArrows(bool isShown);
    /// <summary>A new magazine begins.</summary>
    void Reload();
    /// <summary>The arrows go back to their pool.</summary>
    void Unload();

    Transform?[] GetLoadedArrows();
}
