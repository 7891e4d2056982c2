namespace Game.Tests.Server;

using static ESurvivialResultType;

/// <summary>How a fight ends, and how the whole does for the rider.</summary>
public sealed partial class SurvivalRoom
{
    private List<vt_PlayerItem> prizes = [];
    private DateTime fleesFrom;

    private BattleSurvivalRoomNotiRpc.Client Fight => Mine.Notify<BattleSurvivalRoomNotiRpc.Client>();
    private BattleSurvivalNotiRPC.Client News => Mine.Notify<BattleSurvivalNotiRPC.Client>();

    /// <summary>One of the others is out, without the rider's doing. The last one in the saddle has won.</summary>
    public void Fall(Member loser, Member? winner = null)
    {
        Remove(loser, winner);
        if (Others.Count == 0) CallOff();
    }

    public void Tell(ESurvivalToastMsg kind, string target = "", string sender = "") => News.SurviveBattleToastMsg(
        new() { MsgType = kind, RemainMember = Others.Count + 1, TargetName = target, SenderName = sender });

    /// <summary>The survival is over for all who are left, in a fight or between two.</summary>
    public void CallOff()
    {
        if (Run!.Rank != 0) return;
        if (IsFighting)
        {
            End(MatchTimeout, 0);
            return;
        }
        HasEnded = true;
        Finish();
        News.SurvivalMatchResult(ResultOf(MatchTimeout, 0));
    }

    public void SurvivalBattleRunaway()
    {
        Refusal.Require(IsFighting && Clock.Local >= fleesFrom);
        Flee(Mine);
    }

    /// <summary>Who is not shot meanwhile gets away.</summary>
    public void Flee(Seat seat)
    {
        var seconds = l_SystemVariable.GetData<int>(SystemVariable.SurvivalGetawayTakeTime);
        Fight.OnSurvivalBattleRunawayStart(seat.PlayerId, Clock.Local.AddSeconds(seconds));
        FightTime.AddSchedule(seconds, () =>
        {
            Fight.OnSurvivalBattleRunawaySuccess(seat.PlayerId);
            End(seat == Mine ? Runaway : EnermyRunaway, 0);
        });
    }

    /// <summary>An opponent who has gone is beaten. The rider may come back between two fights.</summary>
    protected internal override void OnLeft(Seat seat) => End(seat == Mine ? Defeat : Win, 0);

    protected override void CallNoContest() => End(Mine.IsReady ? Win : Defeat, 0);

    protected override void OnKilled(long playerId, long skillInstanceId) =>
        End(playerId == rider.PlayerId ? Defeat : Win, skillInstanceId);

    protected override void OnTimeOut() => End(TimeOut, 0);

    protected override void TellAllReady()
    {
        Fight.OnAllReady();
        fleesFrom = Clock.Local.AddSeconds(l_SystemVariable.GetData<int>(SystemVariable.SurvivalGetawayReadyTime));
        Fight.OnSurvivalRunawayCastingStart(fleesFrom);
    }

    private void Remove(Member loser, Member? winner)
    {
        var place = Others.Count + 1;
        Others.Remove(loser);
        Tell(ESurvivalToastMsg.KillMsg, $"{loser.Name},{place}", winner?.Name ?? "");
    }

    private void End(ESurvivialResultType outcome, long skillInstanceId)
    {
        if (HasEnded) return;
        (HasEnded, choice) = (true, outcome);
        if (outcome == Runaway) Run!.Flights++;
        if (outcome == Win)
        {
            Run!.Kills++;
            Remove(His.Member, rider);
        }
        if (outcome is Defeat or MatchTimeout || Others.Count == 0) Finish();
        Fight.OnSurvivalBattleEndEx01(outcome == Win, State.roomNo);
        Fight.OnSurvivalBattleResult(ResultOf(outcome, skillInstanceId));
    }

    private void Finish()
    {
        (Run!.Rank, Run.Lasted) = (Others.Count + 1, Clock.Local - startedAt);
        rider.Do<SurvivalService>(his => prizes = his.Book(Run));
    }

    private BattleSurvivalResult ResultOf(ESurvivialResultType outcome, long skillInstanceId) => new()
    {
        PlayerId = rider.PlayerId, EnemyPlayerId = His.PlayerId, ResultType = outcome, SkillInstanceId = skillInstanceId,
        KillCount = Run!.Kills, Rank = Run.Rank, GetPoints = Run.Rank == 0 ? 0 : Run.Points,
        RewardItemList = prizes, RootableItemList = loot,
        BattleDuration = TimeSpan.FromSeconds(Fought).Ticks, SurviveAccureTime = (Clock.Local - startedAt).Ticks,
    };
}
