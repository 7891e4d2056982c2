namespace Game.Developer;

/// <summary>What can be typed besides the cheats.</summary>
public static class ConsoleCommands
{
    public static readonly Command[] Table =
    [
        new("help", "shows all commands until the next line is typed", static () => { }),
        new("clear", "empties the log", static () => Scenes.First<InGameConsole>().OrNull()?.Clear()),
        Command.With<OfflineProxyBattleLoader>("fight", "rides into any stage, duel or raid with an archer of its own; 'restart' leads back", static fight => fight.Begin()),
        new("restart", "back to the title, and to your own account", static () => SocialManager.I.Restart()),
    ];
}
