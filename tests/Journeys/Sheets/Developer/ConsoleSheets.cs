namespace Journeys;

/// <summary>The console over the lobby, with what the last commands have said, and the panel of frames.</summary>
public class ConsoleSheet : LobbySheet
{
    protected static InGameConsole Console => Scenes.First<InGameConsole>()!;

    public override string[] Meant => ["levle 30", "guildmoney"];

    protected override IEnumerator ShowInLobby()
    {
        DeveloperBuild.IsOn = true;
        DeveloperRoom.Open();
        DeveloperRoom.Current!.Show<DisplayFPS>();
        yield return Wait.Seconds(1);
        Console.ToggleFocus();
        foreach (var line in new[] { "item gold 500", "levle 30", "level 30", "guildmoney 70" }) InGameConsole.Run(line);
        Type();
        yield return Wait.Seconds(0.5f);
    }

    protected virtual void Type() { }
}

/// <summary>The commands that fit what is typed.</summary>
public sealed class ConsoleHelpSheet : ConsoleSheet
{
    protected override void Type()
    {
        Console.strCommand = "help";
        Console.RunCommand();
    }
}
