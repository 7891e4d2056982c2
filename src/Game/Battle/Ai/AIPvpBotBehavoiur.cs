namespace Game.Battle;

/// <summary>The words of a script that plays a rider in a person's place: what he can know of himself and of his target.</summary>
public abstract partial class AIPvpBotBehavoiur : AIBaseBehaviour
{
    private c_BattlePlayerWeapon Weapon => WeaponOf(AIPlayerId);
    private c_BattlePlayerStatus Status => StatusOf(AIPlayerId) ?? throw Missing("status", AIPlayerId);
    private c_BattlePlayerAbility Ability =>
        AiListPlayerAbility.Find(row => row.playerId == AIPlayerId) ?? throw Missing("ability", AIPlayerId);

    /// <summary>How well he shoots stands with whom he shoots at.</summary>
    private vv_Accuracy? Accuracy => AiListPlayerAccuracy.Find(row => row.PlayerId == Aggro.TargetAggroUserId);

    public ItemSubCategory BGetWeaponType() => Weapon.weaponCategory;
    public ItemSubCategory BGetCharacterWeaponType(long playerid) => WeaponOf(playerid).weaponCategory;
    public int BGetReloadTimeMs() => Weapon.ReloadTime;
    public int BGetPullingTimeMs() => Weapon.PullingTime;
    public int BGetRapidTimeMs() => Weapon.RapidTime;
    public int BGetMaxMagazine() => Weapon.MaxMag;

    // Vigor is the shield. Percentages drop their fraction.
    public int BGetHP() => Status.health;
    public int BGetVigor() => Status.shield;
    public int BGetMaxHP() => Ability.CalcHealth;
    public int BGetMaxVigor() => Ability.CalcShield;
    public int BGetPerHP() => Percent(BGetHP(), BGetMaxHP(), "health");
    public int BGetPerVigor() => Percent(BGetVigor(), BGetMaxVigor(), "shield");

    /// <summary>0 when the slot holds no arrow.</summary>
    public int BGetSkillIdBySlotId(int slotIndex) => InSlot(slotIndex) is { } row && SkillOf(row).IsArrow != 0 ? row.skillId : 0;

    /// <summary>0 when the slot holds no item, or the last one is used.</summary>
    public int BGetItemIdBySlot(int slotId) => InSlot(slotId) is { skillCount: > 0 } row && SkillOf(row).IsArrow == 0 ? row.skillId : 0;

    public SkillFunction BGetItemSkillFuncBySlot(int slotIndex) => InSlot(slotIndex) is { } row ? SkillOf(row).SkillFunction : default;

    // Whole percentages; 0 when the battle tells none for his target.
    public int BGetTotalAccuracyPer() => Accuracy?.TotalPer ?? 0;
    public int BGetHeadShotAccuracyPer() => Accuracy?.HeadShotPer ?? 0;
    public int BGetBodyShotAccuracyPer() => Accuracy?.BodyShotPer ?? 0;
    public int BGetHorseHeadShotAccuracyPer() => Accuracy?.HorseHeadShotPer ?? 0;
    public int BGetHorseBodyShotAccuracyPer() => Accuracy?.HorseBodyShotPer ?? 0;
    public int BGetWeakPointShotAccuracyPer() => Accuracy?.WeakPointShotPer ?? 0;

    private c_BattlePlayerWeapon WeaponOf(long playerId) =>
        AiListPlayerWeapon.Find(row => row.playerId == playerId) ?? throw Missing("weapon", playerId);

    private c_BattlePlayerSkill? InSlot(int slotId) => AiListPlayerSkill.Find(row => row.playerId == AIPlayerId && row.slotId == slotId);

    private static l_Skill SkillOf(c_BattlePlayerSkill row) =>
        l_Skill.Find(row.skillId) ?? throw new Orin2ClientException($"l_Skill({row.skillId}) Not Found");

    private static int Percent(int value, int most, string what) =>
        most > 0 ? (int)((float)value / most * 100) : throw new Orin2ClientException($"Exception: Bot {what} ability is {most}");

    private static Orin2ClientException Missing(string what, long playerId) => new($"The battle has no {what} of player {playerId}");
}
