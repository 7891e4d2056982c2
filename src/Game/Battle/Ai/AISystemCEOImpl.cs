/// <summary>
/// Plays one opponent by a script. It hears everything that happens in the battle, also to others, until the battle is left: the hub's
/// handlers are all that holds it. What a script orders happens within its order, so these handlers may run inside one of its steps.
/// </summary>
public sealed class AISystemCEOImpl : AISystemCEO
{
    private AIBaseBehaviour? script;

    public AISystemCEOImpl(IAINotifyHandler aiEventHandler)
    {
        AiEvtHander = aiEventHandler;
        BattleAllEvent.EvtBattleStart += OnBattleStart;
        BattleAllEvent.EvtBattleEnd += OnBattleEnd;
        BattleAllEvent.EvtDestroyAI += OnDestroyAI;
        BattleAllEvent.EvtPlayerDie += OnPlayerDie;
        BattleAllEvent.EvtHit += OnHit;
        BattleAllEvent.EvtFireSkillNonParts += OnFireSkill;
        BattleAllEvent.EvtFireSkillPveBreakableParts += OnFireSkill;
        BattleAllEvent.EvtFireSkillPveSkillCancel += OnFireSkillPveSkillCancel;
        BattleAllEvent.EvtFireSkillPveWeakPoint += OnFireSkill;
        BattleAllEvent.EvtFireSkillM2HTargetOne += OnMonsterShot;
        BattleAllEvent.EvtFireSkillM2HTargetAll += OnMonsterShot;
        BattleAllEvent.EvtFireBuff += OnFireBuff;
    }

    public IAINotifyHandler AiEvtHander { get; }
    public AggroSystem AggroSystemCtrl { get; } = new();
    public bool IsOnBattle { get; private set; }

    /// <summary>An opponent without a script stands by and does nothing.</summary>
    public override void CreateAISystem(string aiScriptName, long playerId, RoomCache room)
    {
        script = AIScripts.Create(aiScriptName);
        if (script is not null) script.Initialize(playerId, room, this);
        else if (aiScriptName != "") BattleLog.LogError("No script '{0}' for player {1}", aiScriptName, playerId);
    }

    private void OnBattleStart()
    {
        if (script is null) return;
        IsOnBattle = true;
        AggroSystemCtrl.Initialize(script.Room);
        script.OnBattleStart();
    }

    private void OnBattleEnd()
    {
        if (IsOnBattle) script!.StopSchedules();
        IsOnBattle = false;
        script = null;
    }

    /// <summary>A battle may be left before its end.</summary>
    private void OnDestroyAI()
    {
        OnBattleEnd();
        BattleAllEvent.EvtBattleStart -= OnBattleStart;
        BattleAllEvent.EvtBattleEnd -= OnBattleEnd;
        BattleAllEvent.EvtDestroyAI -= OnDestroyAI;
        BattleAllEvent.EvtPlayerDie -= OnPlayerDie;
        BattleAllEvent.EvtHit -= OnHit;
        BattleAllEvent.EvtFireSkillNonParts -= OnFireSkill;
        BattleAllEvent.EvtFireSkillPveBreakableParts -= OnFireSkill;
        BattleAllEvent.EvtFireSkillPveSkillCancel -= OnFireSkillPveSkillCancel;
        BattleAllEvent.EvtFireSkillPveWeakPoint -= OnFireSkill;
        BattleAllEvent.EvtFireSkillM2HTargetOne -= OnMonsterShot;
        BattleAllEvent.EvtFireSkillM2HTargetAll -= OnMonsterShot;
        BattleAllEvent.EvtFireBuff -= OnFireBuff;
    }

    private void OnPlayerDie(PlayerDeath death) => AggroSystemCtrl.OnPlayerDead(death.TargetId);

    private void OnHit(c_BattleFiredSkill fired, c_BattleFiredParts? parts) => script?.InternalCallbackHitTarget(fired, parts);

    private void OnFireSkill(FiredShot shot) =>
        AggroSystemCtrl.AddAggroPoint(shot.SourceId, AggroSystem.AggroType.Normal, shot.PlayerStatus);

    private void OnFireSkillPveSkillCancel(FiredShot shot)
    {
        OnFireSkill(shot);
        if (script is null) return;
        if (shot.TargetId == script.AIPlayerId && shot.Parts!.curCancelCount < 1) script.OnSkillCancelled();
        if (shot.FiredParts!.isSkillCancel) script.CallbackSkillCancel(shot.SourceId, shot.SkillId);
    }

    private void OnMonsterShot(MonsterShot shot) => shot.PlayerStatuses.ForEach(AggroSystemCtrl.Remember);

    private void OnFireBuff(BuffStep step) =>
        AggroSystemCtrl.AddAggroPoint(step.SourceId, AggroSystem.AggroType.Skill, step.PlayerStatus);
}
