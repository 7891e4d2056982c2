namespace Game.Battle;

/// <summary>What the scripts of all riders share, in the arena and in raids: what one knows of himself, and how he shoots.</summary>
public abstract class AIRiderBehaviour : AIBaseBehaviour
{
    private const int Slots = 10;

    private readonly DateTime[] endBotSkillCoolTime = new DateTime[Slots];
    private DateTime endBotReloadTime;

    private protected c_BattlePlayerWeapon Weapon => WeaponOf(AIPlayerId);
    private protected c_BattlePlayerStatus Status => StatusOf(AIPlayerId) ?? throw Missing("status", AIPlayerId);
    private protected c_BattlePlayerAbility Ability =>
        AiListPlayerAbility.Find(row => row.playerId == AIPlayerId) ?? throw Missing("ability", AIPlayerId);

    // Percentages drop their fraction.
    private protected int HealthPercent => Percent(Status.health, Ability.CalcHealth, "health");
    private protected int ShieldPercent => Percent(Status.shield, Ability.CalcShield, "shield");

    /// <summary>From the beginning of a draw until the next arrow is nocked.</summary>
    private protected bool IsShooting => Clock.Played <= endBotReloadTime;

    private protected bool IsCoolingDown(int slotId) => slotId < Slots
        ? Clock.Played <= endBotSkillCoolTime[slotId]
        : throw new Orin2ClientException($"Slot id is out of index boundary: slotId={slotId}");

    private protected c_BattlePlayerWeapon WeaponOf(long playerId) =>
        AiListPlayerWeapon.Find(row => row.playerId == playerId) ?? throw Missing("weapon", playerId);

    private protected c_BattlePlayerSkill? InSlot(int slotId) =>
        AiListPlayerSkill.Find(row => row.playerId == AIPlayerId && row.slotId == slotId);

    private protected SkillFunction FunctionInSlot(int slotId) => InSlot(slotId) is { } row ? SkillOf(row).SkillFunction : default;

    private protected static l_Skill SkillOf(c_BattlePlayerSkill row) =>
        l_Skill.Find(row.skillId) ?? throw new Orin2ClientException($"l_Skill({row.skillId}) Not Found");

    /// <summary>Not outside the fight, not while he is drawing, and not without an arrow and somebody to shoot at.</summary>
    private protected bool CanShoot(long targetId, int skillId) =>
        Orders is not null && skillId != 0 && !castingCS.IsCastCriticalSection && targetId != 0;

    /// <summary>Draws now and lets go later. Times are seconds.</summary>
    private protected bool DrawAndShoot(long targetId, int skillId, HitPoint hitPoint, float pulling, float reloading)
    {
        endBotReloadTime = Clock.Played.AddSeconds(pulling + reloading);
        CastAndFire(Cast, pulling, hitPoint, Fire);
        return true;

        void Cast() => Orders?.CommandCastSkill(AIPlayerId, targetId, skillId, Clock.Played, (int)pulling);

        void Fire(HitPoint point)
        {
            CoolDown(AIPlayerId, skillId);
            Orders?.CommandFireSkill(AIPlayerId, targetId, skillId, Clock.Played, point.ToHitType(), point, ArrowCount, false);
            DecArrowCount();
        }
    }

    /// <summary>The slot of a skill that he has shot begins to cool down. A fault here does not hold the shot back.</summary>
    private protected void CoolDown(long sourceId, int skillId)
    {
        var skill = AiListPlayerSkill.Find(row => row.playerId == sourceId && row.skillId == skillId);
        if (skill is null || !IsOfMyKind(sourceId)) return;
        if (skill.slotId is >= 0 and < Slots) endBotSkillCoolTime[skill.slotId] = Clock.Played.AddMilliseconds(skill.coolTime);
        else BattleLog.LogError("Slot id is out of index boundary: item.slotId={0}", skill.slotId);
    }

    private protected abstract bool IsOfMyKind(long playerId);

    /// <summary>On himself, also in the middle of a draw.</summary>
    private protected void UseItem(int itemId)
    {
        if (AiListPlayerSkill.Find(row => row.playerId == AIPlayerId && row.skillId == itemId) is { skillCount: > 0 } item)
            Orders?.CommandUseItem(AIPlayerId, AIPlayerId, item.slotId, Clock.Played);
    }

    /// <summary>After the wait, the arrow that he holds drawn leaves at once, for that point.</summary>
    private protected void LetGo(float waitingSec, HitPoint newHitPoint) => AddScheduler(waitingSec, () =>
    {
        foreach (var shot in listScheduledCastId.ToArray())
        {
            shot.hitPoint = newHitPoint;
            TimeScheduler.I.ForceFireAndRemoveSchedule(shot.schduleId);
        }
        endBotReloadTime = Clock.Played.AddSeconds(delayTimeAfterCancelSkill);
    });

    private static int Percent(int value, int most, string what) =>
        most > 0 ? (int)((float)value / most * 100) : throw new Orin2ClientException($"Exception: Bot {what} ability is {most}");

    private static Orin2ClientException Missing(string what, long playerId) => new($"The battle has no {what} of player {playerId}");
}
