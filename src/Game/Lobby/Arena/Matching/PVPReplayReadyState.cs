namespace Game.Lobby;

using static AnteroomAndMatchingLogic;

/// <summary>The way into a recorded duel: the matching once more, with the notices of that day.</summary>
public sealed class PVPReplayReadyState(Component host, Action onMatchingComplete) : PVPMatchingState(host, onMatchingComplete)
{
    private static ReplayPlayer Recording => ReplayManager.I.Player!;

    /// <summary>From anywhere in the lobby. A recording that cannot be played gives a message.</summary>
    public static void Begin(BattleRecord record)
    {
        if (ReplayManager.I.IsReplayMode || IsMatchingAlreadyRequested) return;
        if (record.MyInfo.MatchInfo is null || !ReplayManager.I.ReplayInit(record.GetReplayPath()))
        {
            SimpleToastPopup.Tell(UI_MESSAGE.ReplayUnplayable);
            return;
        }
        (Cache.Practice.Record, Cache.Practice.MeMatch) = (record, record.MyInfo.MatchInfo);
        if (OpenMatchingRoom(SceneStateId.PvpReplay)) return;
        ReplayManager.I.Reset();
        Cache.Me.MatchingStyle = EMatchingStyle.Arena;
    }

    /// <summary>No button leads here; only a failure does.</summary>
    public override void OnMatchCancel()
    {
        ReplayManager.I.BreakOff();
        base.OnMatchCancel();
    }

    protected override IEnumerator Steps()
    {
        ModelManager.I.PushForReplay();
        onEntry_BlockA();
        var match = Recording.Match;
        BRRandom.Random.Srand(match.RandSeed);
        Rpc.I.pvPMatchNotiRpcProcessor.doPvPMatchCompleteNotiImpl(
            match.UserList, match.MapId, match.EnvironmentId, match.StartPoint, match.AffairList);
        yield break;
    }

    protected override void endMatchDirectWait() => OnMatchStart(Recording.Room);
}
