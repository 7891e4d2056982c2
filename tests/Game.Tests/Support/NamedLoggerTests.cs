namespace Game.Tests;

public sealed class NamedLoggerTests : GameTest
{
    [Fact]
    public void AnAreaWritesUnderItsNameUnlessItIsSwitchedOff()
    {
        var told = new List<string>();
        NamedLogger.LogMessageReceived += (text, _, _) => told.Add(text);
        BattleLog.LogError("No effect {0}", 7);
        NamedLoggerConfig.I.LoggerNameFilter = [new() { LoggerName = "Battle", AllowLog = false }];
        BattleLog.LogError("No effect {0}", 8);
        BattleUILog.LogError("No bar {1}", 3);
        NamedLoggerConfig.I.LogLevelFilter = ELogLevel.Fatal;
        BattleUILog.LogError("No gauge");
        Assert.Equal(["[Battle] No effect 7", "[BattleUI] No bar {1} 3"], told);
    }

    [Fact]
    public void WhatBelongsToNoAreaCanBeSiftedAndAClaimThatFailsIsAnError()
    {
        var told = new List<string>();
        NamedLogger.LogMessageReceived += (text, _, _) => told.Add(text);
        CDebug.LogKey = "map";
        CDebug.Log("A bow");
        CDebug.Log("The map {0}", 3);
        CDebug.Assert(told.Count == 1, "One note");
        Host.Expect("[ASSERT]");
        CDebug.Assert(false, "{0} arrows", 7);
        Assert.Equal(["[Default] The map 3", "[ASSERT] 7 arrows"], told);
    }
}
