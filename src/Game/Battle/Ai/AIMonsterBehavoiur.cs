/// <summary>What all monsters can do. By itself such a monster stands by and takes what comes.</summary>
public class AIMonsterBehavoiur : AIBaseBehaviour
{
    /// <summary>Between wind-up and shot of a skill without a time of its own.</summary>
    private const float ShortestCastingSecs = 0.5f;

    private readonly CastingCriticalSection castingCS;
    private l_Monster monster = null!;
    private DateTime endActionSkillTime, endActionAnimationTime;
    private float delayTimeAfterCancelSkill = 10;
    /// <summary>Great beasts and giants show a mark while they wind up; without it their shot does not come.</summary>
    private bool isCancelPointActive;

    public AIMonsterBehavoiur() => castingCS = new(this);

    protected bool MIsOnSkill => Clock.Local <= endActionSkillTime;
    protected bool MIsOnAnimation => Clock.Local <= endActionAnimationTime;

    /// <summary>Health in whole percent, cut off.</summary>
    protected int MGetPerHP => (int)((Status?.health ?? 0) / (float)monster.MaxHP * 100);

    private bool HasCancelPoint => (CharacterSizeType)monster.SizeType is CharacterSizeType.Ctype or CharacterSizeType.Dtype;

    public override void Initialize(long playerId, RoomCache room, AISystemCEOImpl aiSysCeo)
    {
        base.Initialize(playerId, room, aiSysCeo);
        monster = room.GetPlayer(playerId)?.Monster ?? throw new Orin2ClientException($"No monster for player {playerId}");
    }

    /// <summary>The hit that breaks off a skill comes when its arrow lands.</summary>
    public override void InternalCallbackHitTarget(c_BattleFiredSkill fired, c_BattleFiredParts? parts)
    {
        if (fired.targetId != AIPlayerId || parts is not { hitPoint: HitPoint.SkillCancelPoint, curCancelCount: 0 }) return;
        endActionSkillTime = Clock.Local.AddSeconds(delayTimeAfterCancelSkill);
        castingCS.RemoveScheduleWithoutFire();
    }

    public override void OnSkillCancelled() => isCancelPointActive = false;

    /// <summary>Seconds of rest after a skill that was broken off.</summary>
    protected void CSetDelayTimeAfterCancelSkill(float delayTime) => delayTimeAfterCancelSkill = delayTime;

    /// <summary>Aims a skill at the target and rests after it; also when there is no target.</summary>
    /// <param name="slot">1 to 4: the skill's column in the monster's row.</param>
    /// <param name="castingShare">Of the skill's own time, which is cut off to whole seconds.</param>
    /// <param name="hitPoint">None: the shot goes past.</param>
    /// <returns>False when it cannot begin: there is no such skill, or another is on its way.</returns>
    protected bool MActionSkillByAggro(int slot, float restSecs, double castingShare = 1, HitPoint hitPoint = HitPoint.Body)
    {
        if (l_Skill.Find(monster.CancelParts[slot - 1].skill) is not { } skill || castingCS.IsCastCriticalSection || Orders is not { } orders) return false;
        var castDuration = (int)(skill.CastingTime * castingShare);
        endActionSkillTime = Clock.Local.AddSeconds(castDuration + restSecs);
        if (Aggro.TargetAggroUserId is var targetId && targetId == 0) return true;
        orders.CommandCastSkill(AIPlayerId, targetId, skill.Id, Clock.Local, castDuration);
        isCancelPointActive = true;
        castingCS.Enter(castDuration == 0 ? ShortestCastingSecs : castDuration, () => Fire(targetId, skill.Id, hitPoint));
        return true;
    }

    /// <summary>Shows its anger, and does nothing else meanwhile.</summary>
    protected void MActionAngryAnimation(float cooltimeSec)
    {
        if (Orders is not { } orders) return;
        endActionAnimationTime = Clock.Local.AddSeconds(cooltimeSec);
        orders.CommandPlayAngryAction(AIPlayerId);
    }

    protected void MActionSpeech(int speechidx) => Orders?.CommandPlaySpeech(speechidx);
    protected void MActionChangeSkyBox(int phaseIndex) => Orders?.CommandChangeSkyBox(phaseIndex);
    protected void MActionSpeed(int percent) => Orders?.CommandChangeMonsterSpeed(AIPlayerId, percent);
    protected void MActionGiveBuff(int buffId) => Orders?.CommandGiveBuff(AIPlayerId, AIPlayerId, buffId, 100, HitPoint.Body);
    protected void MActionRemoveBuffById(int buffId) => Orders?.CommandRemoveBuffById(AIPlayerId, AIPlayerId, buffId);

    private void Fire(long targetId, int skillId, HitPoint hitPoint)
    {
        if (HasCancelPoint && !isCancelPointActive) return;
        isCancelPointActive = false;
        Orders?.CommandFireSkill(AIPlayerId, targetId, skillId, Clock.Local, hitPoint.ToHitType(), hitPoint, 0, false);
    }
}
