namespace Game.Core;

/// <summary>
/// What the server directory and the game info say. Each answer is kept for the run, so nothing may ask before they have been read.
/// </summary>
public sealed partial class GameManager
{
    private ZarnSystemComponent? zarnSystem;
    private string? patchVersion, tableVersion, cdnAddress;

    public ZarnSystemComponent ZarnSystem => zarnSystem ? zarnSystem : zarnSystem = this.GetOrAdd<ZarnSystemComponent>();
    public ZarnNoticeSystem ZarnNotice => this.GetOrAdd<ZarnNoticeSystem>();

    /// <summary>Asks the directory whether the game may still be played.</summary>
    /// <param name="goOn">Runs only if it may.</param>
    public void CheckZarnState(Action? goOn = null) => StartRoutine(ZarnSystem.RequestZARNCheck(goOn));

    public string ZarnPatchVersion => string.IsNullOrEmpty(patchVersion) ? patchVersion = ZarnSystem.GetPatchVersion() : patchVersion;
    public string ZarnTableVersion => tableVersion ??= ZarnSystem.GetTableVersion();
    /// <summary>Another place for content than the usual one; mostly empty.</summary>
    public string ZarnCDNAddress => cdnAddress ??= ZarnSystem.GetCDNAddress();

    /// <summary>After a failed start they may be the built-in ones, read because the server did not answer.</summary>
    public void ForgetServerAnswers() => patchVersion = tableVersion = cdnAddress = null;
}
