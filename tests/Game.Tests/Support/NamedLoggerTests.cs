namespace Game.Tests;

public sealed class NamedLoggerTests : GameTest
{
    [Fact]
    public void AnAreaWritesUnderItsNameUnlessItIsSwitchedOff()
    {
        var told = new List<string>();
        EngineLog.Written += (text, _, _) => told.Add(text);
        BattleLog.LogError("No effect {0}", 7);
        NamedLoggerConfig.I.LoggerNameFilter = [new() { LoggerName = "Battle", AllowLog = false }];
        BattleLog.LogError("No effect {0}", 8);
        BattleUILog.LogError("No bar");
        Assert.Equal(["[Battle] No effect 7", "[BattleUI] No bar"], told);
    }
}
