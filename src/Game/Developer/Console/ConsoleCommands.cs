/*
 * Gives the rows that InGameConsole joins with the cheats into one CommandList. A row's delegate
 * is what runs, and the parameters of that delegate are its typed arguments, so renaming one in
 * SetOffline or changing its default changes what can be typed.
 */
namespace Game.Developer;

/// <summary>What can be typed besides the cheats.</summary>
public static class ConsoleCommands
{
    public static readonly Command[] Table =
    [
        new("help", "shows all commands until the next line is typed", static () => { }),
        new("clear", "empties the log", static () => Scenes.First<InGameConsole>().OrNull()?.Clear()),
        Command.With<OfflineProxyBattleLoader>(
            "fight", "rides into any stage, duel or raid with an archer of its own; 'restart' leads back", static fight => fight.Begin()),
        new("offline", "seconds until all are ready for a match, and until its server answers: mean and width", SetOffline),
        new("restart", "back to the title, and to your own account", static () => SocialManager.I.Restart()),
    ];

    private static void SetOffline(bool matchesFail = false, float allReady = 0.5f, float delay = 0, float range = 0)
    {
        // Stands before the first assignment, so a refused line leaves the config as it was. Both
        // ends are allowed: 60 passes, 60.5 does not.
        if (new[] { allReady, delay, range }.Any(static seconds => seconds is < 0 or > 60))
            throw new ArgumentException("From 0 to 60 seconds");
        // All four values are written, so an argument that is left out goes back to its default
        // instead of keeping its last value.
        var config = OfflineProxyConfig.I;
        (config.MatchShouldBeCanceled, config.AllReadyNotiDelaySec) = (matchesFail, allReady);
        (config.BattleNotiRpcDealyAverageSec, config.BattleNotiRpcDealyRangeSec) = (delay, range);
    }
}
