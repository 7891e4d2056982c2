namespace Rules;

/// <summary>
/// The rules of one battle. The client predicts its shots with it, the servers inside the program decide with it, and both
/// must meet the real server's outcome: the order of steps and of random draws is part of the rules.
/// </summary>
public sealed partial class BattleRuleRunner
{
    private readonly RoomCache roomCache;
    private readonly BattleMode battleMode;
    private readonly BRRandom random;
    private readonly SpOptConditionChecker SpecialOptionConditionChecker;
    private readonly SpOptUtility specialOptions;

    private long skillInstanceIdBuffOnly;
    private long lastCountedUse;
    private Action<List<SpecialBuffEventItem>>? ruleEvtSpecialBuff;

    /// <param name="random">The battle's shared source; the game's own when absent.</param>
    /// <param name="clock">What the time is; the time that the game has run when absent.</param>
    public BattleRuleRunner(RoomCache roomCache, BattleMode battleMode, BRRandom? random = null, Func<DateTime>? clock = null)
    {
        this.roomCache = roomCache;
        this.battleMode = battleMode;
        this.random = random ?? BRRandom.Random;
        var timer = new SpOptEffectTimer(roomCache, clock ?? (static () => Clock.Played), items => ruleEvtSpecialBuff?.Invoke(items));
        specialOptions = new(roomCache, timer, (targetId, type) => RemoveBuffByType(targetId, type));
        SpecialOptionConditionChecker = new(roomCache, this.random, timer, specialOptions);
    }

    public event Action? RuleEvtSkillCancelPointCreate;
    public event Action? RuleEvtSkillCancelPointVanish;
    public event Action? RuleEvtWeakPointCreate;

    /// <summary>What special options did. The list is used again: read it during the call.</summary>
    public event Action<List<SpecialBuffEventItem>> RuleEvtSpecialBuff
    {
        add => ruleEvtSpecialBuff += value;
        remove => ruleEvtSpecialBuff -= value;
    }

    /// <summary>The player holds a fully drawn bow.</summary>
    public void PullingEnd(long playerId) => SpecialOptionConditionChecker.OnPullingEnd(playerId);

    /// <summary>Lets the time of running special options pass; due every 0.1 seconds.</summary>
    public void UpdateSpOption() => SpecialOptionConditionChecker.Update();
}
