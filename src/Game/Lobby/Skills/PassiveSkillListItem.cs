namespace Game.Lobby;

/// <summary>A skill or stat with its level: a node of the tree that a rider learns from, or an entry in another rider's list.</summary>
public sealed class PassiveSkillListItem : UIScrollListBase
{
    /// <summary>Between two nodes that stand side by side.</summary>
    private const int Gap = 30;

    public Label Name, Sp;

    /// <summary>The look of a skill that goes into a slot, and that of a plain stat.</summary>
    public StatInfo EquipInfo = new(), UnEquipInfo = new();

    public SceneObject LockObj, SkillTreeObj;

    /// <summary>The lines to its neighbours, when it is learned and when not.</summary>
    public SkillTree SkillTree_On = new(), SkillTree_Off = new();

    public bool DetailPopupEnable = true;
    public ClickController _ClickController;

    private StatInfo? _StatInfo;

    /// <summary>The row of the level that is shown.</summary>
    public l_StatOption? StatData { get; private set; }

    /// <summary>The rider can have the next level now.</summary>
    public bool CanRise => StatData is { } level && new SkillChoice(level, level) is { Above: { } next } choice
        && (choice with { Chosen = next }).IsAllowed;

    /// <summary>Nothing is locked, and a tooltip tells what it does.</summary>
    public bool OnlyShow { get; private set; }

    public void SetItemData(vt_StatOption? option, bool onlyShow)
    {
        if (option is null) return;
        OnlyShow = onlyShow;
        if (SkillLook.Level(option) is not { } level)
        {
            EngineLog.Write(LogKind.Error, "statOption is NULL!");
            return;
        }
        StatData = level;
        var group = l_StatOptionGroup.List.Find(row => row.StatType == (int)level.StatType) ?? new();
        _StatInfo = group.UseEquipBtn == 1 ? EquipInfo : UnEquipInfo;
        (EquipInfo.Parent.IsActive, UnEquipInfo.Parent.IsActive) = (_StatInfo == EquipInfo, _StatInfo == UnEquipInfo);
        TreeLineSetting(group, level.StatOptionLevel > 0);
        var isLocked = TutorialManager.I.IsPlaying ? level.StatType != TutorialUISkill.Taught
            : group.ArenaRank > Cache.Me.SelectedPlayer?.TopArenaRank;
        SetListItem(_StatInfo, level, isLocked && !onlyShow && !SurvivalUtil.bInnerSurvival);
        SelectSetting(false);
        _ClickController.SetLongClick(null, onlyShow ? (_, _) => SkillLook.ShowToolTip(level.StatType, Owner) : null);
    }

    /// <summary>As an entry of a list: no lines, and nothing to learn.</summary>
    public void ShowInList(vt_StatOption option)
    {
        SetItemData(option, true);
        SkillTreeObj.IsActive = DetailPopupEnable = false;
    }

    public void SelectSetting(bool isChosen) => _StatInfo?.Select.IsActive = isChosen;

    public void OnEnchant()
    {
        if (!DetailPopupEnable) return;
        SkillPicking.Close();
        if (!SkillDetailPopup.IsAlive) UIManager.BaseScene!.ShowPopUpType(EPopUpType.SkillDetailPopup);
        SkillDetailPopup.Instance.OrNull()?.Init(StatData);
    }

    private void TreeLineSetting(l_StatOptionGroup group, bool isLearned)
    {
        var size = this.Require<Widget>().Size;
        foreach (var lines in new[] { SkillTree_On, SkillTree_Off })
        {
            lines.Parent.IsActive = isLearned == (lines == SkillTree_On);
            Stretch(lines.Right, group.ArrowRight, new(group.ArrowRight * ((int)size.X + Gap), lines.Right.Size.Y));
            Stretch(lines.Up, group.ArrowUp, new(lines.Up.Size.X, group.ArrowUp * (int)size.Y));
            Stretch(lines.Down, group.ArrowDown, new(lines.Down.Size.X, group.ArrowDown * (int)size.Y));
        }

        static void Stretch(Sprite line, int nodes, Vec2 size)
        {
            if (line.Owner.IsActive = nodes > 0) line.Size = size;
        }
    }

    private void SetListItem(StatInfo look, l_StatOption level, bool isLocked)
    {
        if (l_StatType.Find((int)level.StatType) is not { } type) return;
        Name.Colour = isLocked ? Palette.Quiet : Palette.Text;
        Sp.Colour = level.StatOptionLevel > 0 ? Palette.Gold : Name.Colour;
        LockObj.IsActive = look.GrayShape.IsActive = isLocked;
        UIHelper.ShowImage(look.Icon, type.AssetName);
        look.Icon.Colour = isLocked || level.StatOptionLevel < 1 ? Palette.Quiet : Colour.White;
        Name.Text = SkillLook.Name(level.StatType);
        Sp.Text = $"{level.StatOptionLevel}/{PresetDataHelper.GetStatOptionMaxLevel(level.StatType)}";
    }

    [Filled]
    public sealed class StatInfo
    {
        public SceneObject Parent = null!, Select = null!, GrayShape = null!;
        public Picture Icon = null!;
    }

    [Filled]
    public sealed class SkillTree
    {
        public SceneObject Parent = null!;
        public Sprite Right = null!, Up = null!, Down = null!;
    }
}
