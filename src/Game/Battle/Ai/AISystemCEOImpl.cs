/*
 * Ties a script to the battle's static events and keeps the state that both share: the aggro list,
 * the start time and whether the fight is on. The constructor subscribes at once, while the script
 * comes later through CreateAISystem or Lead; it must be there before EvtBattleStart, or the start
 * passes unheeded and IsOnBattle stays false. The end lets go of the script but not of the events.
 * Only OnDestroyAI unsubscribes, and it ends a running battle first.
 */
namespace Game.Battle;

/// <summary>
/// Plays one opponent by a script. It hears everything that happens in the battle, also to others, until the battle is left: the hub's
/// handlers are all that holds it.
/// </summary>
public sealed partial class AISystemCEOImpl : AISystemCEO
{
    public AISystemCEOImpl(IAINotifyHandler aiEventHandler)
    {
        AiEvtHander = aiEventHandler;
        RegisterBattleEvent();
    }

    public IAINotifyHandler AiEvtHander { get; }

    /// <summary>None for an opponent without a script, and after the fight: then nothing is passed on.</summary>
    public AIBaseBehaviour? AIBehaviourInst { get; private set; }

    /// <summary>
    /// Empty until OnBattleStart fills it, so points given before that find no rider to go to.
    /// </summary>
    public AggroSystem AggroSystemCtrl { get; } = new();
    public DateTime BattleStartTime { get; private set; }
    /// <summary>
    /// True from a start with a script until the end; OnBattleEnd reads it to tell whether the
    /// script has an end to hear of.
    /// </summary>
    public bool IsOnBattle { get; private set; }

    /// <summary>An opponent without a script stands by and does nothing.</summary>
    public override void CreateAISystem(string aiScriptName, long playerId, RoomCache room)
    {
        // Each call makes a new script, and several names can lead to the same class: "Mon00010"
        // and "MonAgony02" both give a Mon00010. An unknown name leaves AIBehaviourInst as it was.
        if (AIScripts.Create(aiScriptName) is { } script) Lead(script, playerId, room);
        else if (aiScriptName != "") BattleLog.LogError("No script '{0}' for player {1}", aiScriptName, playerId);
    }

    public void Lead(AIBaseBehaviour script, long playerId, RoomCache room)
    {
        // Comes before the assignment, so that no event reaches a script that is not yet
        // initialized.
        script.Initialize(playerId, room, this);
        AIBehaviourInst = script;
    }

    /// <summary>
    /// Adds health and shield together, weighted by the percentage for the type: at 50 percent, 300
    /// and 100 give 200 points. It needs no script, but a rider outside the list gains nothing.
    /// </summary>
    public void CollectAggroPoint(long userid, AggroSystem.AggroType aggrotype, int hp_dam, int shield_dam) =>
        AggroSystemCtrl.AddAggroPointByType(userid, aggrotype, hp_dam, shield_dam);

    private void OnBattleStart()
    {
        if (AIBehaviourInst is not { } script) return;
        (BattleStartTime, IsOnBattle) = (Clock.Played, true);
        // Must precede the script's two calls, which may already ask for a target. The lot is
        // drawn among players who are neither monsters nor PvP bots, so the list must hold at
        // least one.
        AggroSystemCtrl.Initialize(script.AiListBattlePlayer);
        script.InternalCallbackBattleStart();
        script.OnBattleStart();
    }

    private void OnBattleEnd()
    {
        // Taken before the fields are cleared, and null if no battle was running. A second call,
        // such as the one from OnDestroyAI after a regular end, therefore tells the script
        // nothing.
        var script = IsOnBattle ? AIBehaviourInst : null;
        (IsOnBattle, AIBehaviourInst) = (false, null);
        // By now AIBehaviourInst is null, so events that these last calls set off no longer come
        // back to the script.
        script?.InternalCallbackBattleEnd();
        script?.OnBattleEnd();
    }

    /// <summary>A battle may be left before its end; its script must not go on in the lobby.</summary>
    private void OnDestroyAI()
    {
        OnBattleEnd();
        UnRegisterBattleEvent();
    }

    /// <summary>
    /// Each line here needs its counterpart in UnRegisterBattleEvent. A handler left behind would
    /// keep this object alive and let it hear the next battle.
    /// </summary>
    private void RegisterBattleEvent()
    {
        BattleAllEvent.EvtBattleStart += OnBattleStart;
        BattleAllEvent.EvtBattleEnd += OnBattleEnd;
        BattleAllEvent.EvtPlayerDie += OnPlayerDie;
        BattleAllEvent.EvtPartsDestroy += OnPartsDestroy;
        BattleAllEvent.EvtSkillCancel += OnSkillCancel;
        BattleAllEvent.EvtDestroyAI += OnDestroyAI;
        BattleAllEvent.EvtPlayerRevival += OnPlayerRevival;
        BattleAllEvent.EvtPlayerAllDead += OnPlayerAllDead;
        BattleAllEvent.EvtHit += OnHitTarget;
        BattleAllEvent.EvtFireSkillNonParts += OnFireSkillNonParts;
        BattleAllEvent.EvtFireSkillPveBreakableParts += OnFireSkillPveBreakableParts;
        BattleAllEvent.EvtFireSkillPveSkillCancel += OnFireSkillPveSkillCancel;
        BattleAllEvent.EvtFireSkillPveWeakPoint += OnFireSkillPveWeakPoint;
        BattleAllEvent.EvtFireSkillPvpWeakPoint += OnFireSkillPvpWeakPoint;
        BattleAllEvent.EvtFireSkillM2HTargetOne += OnFireSkillM2HTargetOne;
        BattleAllEvent.EvtFireSkillM2HTargetAll += OnFireSkillM2HTargetAll;
        BattleAllEvent.EvtSkillCancelPointCreate += OnSkillCancelPointCreate;
        BattleAllEvent.EvtSkillCancelPointVanish += OnSkillCancelPointVanish;
        BattleAllEvent.EvtWeakPointCreate += OnWeakPointCreate;
        BattleAllEvent.EvtFireBuff += OnFireBuff;
    }

    /// <summary>
    /// Removal works because the handlers are named methods: a delegate made anew from the same
    /// object and method equals the one that was added. A lambda written out twice would not.
    /// </summary>
    private void UnRegisterBattleEvent()
    {
        BattleAllEvent.EvtBattleStart -= OnBattleStart;
        BattleAllEvent.EvtBattleEnd -= OnBattleEnd;
        BattleAllEvent.EvtPlayerDie -= OnPlayerDie;
        BattleAllEvent.EvtPartsDestroy -= OnPartsDestroy;
        BattleAllEvent.EvtSkillCancel -= OnSkillCancel;
        BattleAllEvent.EvtDestroyAI -= OnDestroyAI;
        BattleAllEvent.EvtPlayerRevival -= OnPlayerRevival;
        BattleAllEvent.EvtPlayerAllDead -= OnPlayerAllDead;
        BattleAllEvent.EvtHit -= OnHitTarget;
        BattleAllEvent.EvtFireSkillNonParts -= OnFireSkillNonParts;
        BattleAllEvent.EvtFireSkillPveBreakableParts -= OnFireSkillPveBreakableParts;
        BattleAllEvent.EvtFireSkillPveSkillCancel -= OnFireSkillPveSkillCancel;
        BattleAllEvent.EvtFireSkillPveWeakPoint -= OnFireSkillPveWeakPoint;
        BattleAllEvent.EvtFireSkillPvpWeakPoint -= OnFireSkillPvpWeakPoint;
        BattleAllEvent.EvtFireSkillM2HTargetOne -= OnFireSkillM2HTargetOne;
        BattleAllEvent.EvtFireSkillM2HTargetAll -= OnFireSkillM2HTargetAll;
        BattleAllEvent.EvtSkillCancelPointCreate -= OnSkillCancelPointCreate;
        BattleAllEvent.EvtSkillCancelPointVanish -= OnSkillCancelPointVanish;
        BattleAllEvent.EvtWeakPointCreate -= OnWeakPointCreate;
        BattleAllEvent.EvtFireBuff -= OnFireBuff;
    }
}
