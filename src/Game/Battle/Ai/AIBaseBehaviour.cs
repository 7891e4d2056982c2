/// <summary>A script that plays one opponent: what it hears of the battle, its sense of time, and its dice.</summary>
public abstract class AIBaseBehaviour
{
    private readonly List<TimeScheduleData> scheduleDatas = [];
    private readonly HashSet<int> runningTimers = [];
    private AISystemCEOImpl system = null!;

    public long AIPlayerId { get; private set; }
    /// <summary>The battle's own lists, to read.</summary>
    public RoomCache Room { get; private set; } = null!;

    protected AggroSystem Aggro => system.AggroSystemCtrl;

    /// <summary>None outside the fight, and none for the dead: what they still want does not happen.</summary>
    protected IAINotifyHandler? Orders => system.IsOnBattle && Status is { isDead: false } ? system.AiEvtHander : null;

    protected c_BattlePlayerStatus? Status => Room.BattlePlayerStatusList.First(AIPlayerId, static (row, id) => row.playerId == id);

    public virtual void Initialize(long playerId, RoomCache room, AISystemCEOImpl aiSysCeo) =>
        (AIPlayerId, Room, system) = (playerId, room, aiSysCeo);

    /// <summary>The fight begins. The rules have not begun it yet.</summary>
    public virtual void OnBattleStart()
    {
    }

    /// <summary>An arrow of the player has landed.</summary>
    public virtual void InternalCallbackHitTarget(c_BattleFiredSkill fired, c_BattleFiredParts? parts)
    {
    }

    /// <summary>The mark of this opponent's own skill was hit often enough; <see cref="CallbackSkillCancel"/> follows.</summary>
    public virtual void OnSkillCancelled()
    {
    }

    /// <summary>A player has interrupted a skill.</summary>
    public virtual void CallbackSkillCancel(long sourceId, long skillIndex)
    {
    }

    /// <summary>Ends all that was to happen later; called at the end of the fight.</summary>
    public void StopSchedules()
    {
        TimeScheduler.I.RemoveLoopScheduler();
        scheduleDatas.ForEach(TimeScheduler.I.RemoveSchedule);
    }

    /// <summary>Happens on the game's clock, unless the fight ends before.</summary>
    public TimeScheduleData AddScheduler(float seconds, Action act)
    {
        scheduleDatas.RemoveAll(schedule => schedule.Fired);
        var added = TimeScheduler.I.AddSchedule(seconds, act);
        scheduleDatas.Add(added);
        return added;
    }

    /// <summary>Called every so many seconds. The game has one such loop: of several opponents the last to ask for it runs.</summary>
    protected virtual void RunLoop()
    {
    }

    /// <summary>A timer has run out; it may be set again from here.</summary>
    protected virtual void CallbackTimer(int idx)
    {
    }

    protected void CSetRunLoopByTime(float sec) => TimeScheduler.I.AddLoopScheduler(sec, RunLoop);

    /// <returns>False for a timer that is running; it goes on as it was.</returns>
    protected bool CActionTimer(int idx, int ms)
    {
        if (!runningTimers.Add(idx)) return false;
        AddScheduler(ms / 1000f, () =>
        {
            runningTimers.Remove(idx);
            CallbackTimer(idx);
        });
        return true;
    }

    /// <summary>From 1 to 100.</summary>
    protected static int CRandom100() => CRandom(1, 100);

    /// <summary>Both ends included. No replay repeats these draws.</summary>
    protected static int CRandom(int start, int end) => EngineRandom.Range(start, end + 1);
}
