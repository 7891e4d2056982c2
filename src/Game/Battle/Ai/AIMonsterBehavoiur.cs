namespace Game.Battle;

/// <summary>
/// What all monsters know of themselves. A skill's slot is its column in the monster's row, 1 to 4; what a row does not have reads as 0.
/// </summary>
public abstract partial class AIMonsterBehavoiur : AIBaseBehaviour
{
    private DateTime endActionSkillTime, endActionAnimationTime;

    /// <exception cref="InvalidOperationException">The table does not have the monster.</exception>
    public int MonsterSizeType => (Row ?? throw new InvalidOperationException($"No monster for id={MonsterTableId}")).SizeType;

    private l_Monster? Row => l_Monster.Find(MonsterTableId);

    public bool MIsOnSkill() => Clock.Played <= endActionSkillTime;
    public bool MIsOnAnimation() => Clock.Played <= endActionAnimationTime;

    /// <exception cref="InvalidOperationException">The table does not have the monster.</exception>
    public int MGetSkillIdByIndex1to4(int index_oneBased)
    {
        if (index_oneBased < 1) return 0;
        var skills = (Row ?? throw new InvalidOperationException($"l_Monster find error: MonsterTableId = {MonsterTableId}")).CancelParts;
        return skills.ElementAtOrDefault(index_oneBased - 1)?.skill ?? 0;
    }

    /// <summary>Whole seconds.</summary>
    public int MGetCastingTime(int index_oneBased) => (int)(l_Skill.Find(MGetSkillIdByIndex1to4(index_oneBased))?.CastingTime ?? 0);

    public int MGetSkillTargetType(int index_oneBased) => l_Skill.Find(MGetSkillIdByIndex1to4(index_oneBased))?.Target ?? 0;

    /// <summary>Its id in the table; -1 when it is not in the battle.</summary>
    public int MGetIndex() => CIsMonster(AIPlayerId) ? MonsterTableId : -1;

    public int MGetMaxHP() => Row?.MaxHP ?? 0;
    public int MGetHP() => StatusOf(AIPlayerId)?.health ?? 0;

    /// <summary>Health in whole percent, cut off.</summary>
    public int MGetPerHP() => MGetMaxHP() is var full and > 0 ? (int)(MGetHP() / (float)full * 100) : 0;

    /// <param name="part">1 to 5.</param>
    public int MGetPartsHP(int part) =>
        AiListPlayerParts.Find(row => row.playerId == AIPlayerId && row.partsIndex == part)?.curPartsHP ?? 0;

    /// <summary>It has this part, and the part is not broken.</summary>
    public bool MGetParts(int part) => MGetPartsHP(part) > 0;

    public int MGetPartsCount() => AiListPlayerParts.Count(row => row.playerId == AIPlayerId && row.curPartsHP > 0);

    public bool MCheckCharacterBuff(int buffId, int NthPlayer) => IsBuffInProgress(PlayerInSlot(NthPlayer), buffId);
    public bool MCheckTargetBuff(int buffId) => IsBuffInProgress(Aggro.TargetAggroUserId, buffId);
    public bool MCheckMonsterBuff(int buffId) => IsBuffInProgress(AIPlayerId, buffId);

    /// <summary>A heal is remembered for one step.</summary>
    protected override void RunLoop_Internal()
    {
        RunLoop();
        Aggro.ClearRecentHealUserId();
    }
}
