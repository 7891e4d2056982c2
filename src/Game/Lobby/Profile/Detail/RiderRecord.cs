namespace Game.Lobby;

/// <summary>What the lobby tells of a rider, and what follows from it.</summary>
public sealed class RiderRecord(vCharacterDetailInfo info)
{
    public vCharacterDetailInfo Info => info;
    public vt_Player Player => info.Player;
    public List<vt_PlayerItem> Gear => info.EquipItem ?? [];
    public List<vt_StatOption> Skills => info.SkillPageInfo?.Skills ?? [];
    public ArenaBattleInfo Season => info.SeasonArenaBattleInfo ?? new();
    public ArenaBattleInfo AllTime => info.AccureArenaBattleInfo ?? new();
    public bool IsMine => Player.PlayerId == Cache.SelectedPlayerid;

    /// <summary>Empty when the tables know neither his level nor his weapon.</summary>
    public c_PlayerStatus PlayerStatus => field ??=
        l_Weapon.Find(Weapon?.ItemId ?? l_Equip.GetBaseLookItemId(Player.BodyType, EquipSlotType.Weapon)) is { } weapon
        && l_Character.Find(Player.Level) is { } level
            ? c_PlayerStatus.CalculatePlayerStatus(Skills, Gear, level, Player.BodyType, weapon)
            : new();

    public float Dps => Weapon is { } weapon ? UIHelper.getDPS(weapon, PlayerStatus) : 0;
    public float Viability => UIHelper.getViabilityForm(PlayerStatus);

    private vt_PlayerItem? Weapon => Gear.Find(item => item.Item.MainCategory == ItemMainCategory.Weapon);

    /// <summary>What he has learned in a tab of the tree.</summary>
    public List<vt_StatOption> Learned(int tab) => PresetDataHelper.GetUseStatOptionList(Skills, tab);

    public string PointsIn(int tab) =>
        UIHelper.GetLocalSwitchUI(UI_MESSAGE.Just_StatPointUnit, PresetDataHelper.GetUseSpCount(Learned(tab)));

    /// <summary>The pieces' own values and the bonuses of their sets, as a battle counts them.</summary>
    public float FromGear(StatOption stat) => PresetDataHelper.GetOptionValue(stat,
        Gear.Where(item => item.BaseStatType == stat).Sum(item => item.BaseStatValue)
        + Gear.Where(item => item.NormalOptionType == stat).Sum(item => item.NormalOptionValue)
        + l_SetItem.BonusesOf(Gear).Where(bonus => bonus.Stat == stat).Sum(bonus => bonus.Value));

    public float FromSkills(StatOption stat) => PresetDataHelper.GetOptionValue(stat,
        Skills.Where(skill => skill.StatType == stat).Sum(skill => SkillLook.Level(skill)?.OptionValue ?? 0));
}
