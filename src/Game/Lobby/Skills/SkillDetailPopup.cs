/*
 * Lets the player try levels of one stat before anything is written. The state is one SkillChoice,
 * which pairs the saved level with the chosen one; Init, LevelUp and LevelDown replace it through
 * Propose, which redraws what depends on it. Init must come first, as it shows the stat and makes
 * the first choice. Save checks the choice, writes it to the player's data, sends it off unless a
 * lesson is running, and closes without waiting for the answer.
 */
namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>One stat of the tree: the player steps through its levels, and saves the one he wants.</summary>
public sealed class SkillDetailPopup : BaseDialog
{
    /// <summary>The frame of a skill that goes into a slot, and that of a plain stat.</summary>
    public SkillIcon EquipInfo = new(), UnEquipInfo = new();

    public Label NameLabel, DescLabel, LvLabel, ConditionLabel, UpdownLabel, SubmitLabel, FreeLabel;

    /// <summary>The level below the chosen one, that one, and the one above.</summary>
    public List<SkillValueInfo> SkillValueInfoList = [];

    public Sprite DownStrite, UpSprite;

    private SkillChoice? choice;

    public static SkillDetailPopup? Instance => Live<SkillDetailPopup>.Instance;
    public static bool IsAlive => Instance != null;
    public override EPopUpType Type => EPopUpType.SkillDetailPopup;

    private static bool InSurvival => SurvivalUtil.bInnerSurvival;

    /// <summary>Begins by proposing the next level; a lesson leaves that to the player.</summary>
    /// <param name="saved">The row of the level that the page has.</param>
    public void Init(l_StatOption? saved)
    {
        if (saved is null)
        {
            EngineLog.Write(LogKind.Error, "statOption is NULL!");
            return;
        }
        ShowStat(saved.StatType);
        Propose(new(saved, saved));
        // Needs the choice just proposed: with level 2 saved it moves on to 3, and at the top
        // level it stays there and toasts ITEMENCHANT_OVER.
        if (!TutorialManager.I.IsPlaying) LevelUp();
    }

    public void LevelUp()
    {
        // No condition is checked here, so the player may look at levels out of reach; Save
        // refuses them.
        if (choice?.Above is { } next) Propose(choice with { Chosen = next });
        else SkillNotice.Toast(SYSTEM_MESSAGE.ITEMENCHANT_OVER);
    }

    public void LevelDown()
    {
        if (choice?.Below is not { } lower) return;
        // Dependant looks at the level being left: if a learned stat needs level 3 of this one,
        // going from 4 to 3 passes and from 3 to 2 is refused.
        if (choice.Dependant is { } other) SkillNotice.Toast(SYSTEM_MESSAGE.CantUntrainConditionSkill, SkillLook.Name(other.StatType));
        else if (choice.Level == 1 && PresetDataHelper.IsAlreadyEquipped(choice.Stat, InSurvival)) SkillNotice.Tell(Text(NeedUnequipSkill));
        else Propose(choice with { Chosen = lower });
    }

    public void Save()
    {
        if (!IsShow || choice is null) return;
        // The total is the difference to the saved level: if level 2 costs 3 in all and level 4
        // costs 10, going up gives 7 and going down -7. At 0 nothing is sent.
        if (choice.TotalUseSp != 0)
        {
            if (!choice.IsAllowed)
            {
                SkillNotice.Toast(SYSTEM_MESSAGE.NotEnoghtLearnSkillCondition);
                return;
            }
            Send(choice);
        }
        // A lesson goes on after this; the quest's popup would lead out of it.
        if (choice.Level > choice.Saved.StatOptionLevel && !TutorialManager.I.IsPlaying)
            AchievementUtil.IncreaseQuestCount(QuestCode.EquipPassive, true, 1);
        OnClose();
    }

    public override void OnClose()
    {
        Live<SkillDetailPopup>.Release(this);
        base.OnClose();
    }

    protected override void OnCreated() => Live<SkillDetailPopup>.Set(this);

    private static string Text(UI_MESSAGE id, params object[] args) => UIHelper.GetLocalSwitchUI(id, args);

    /// <summary>The wrappers take the level back when it is refused.</summary>
    private static void Send(SkillChoice wish)
    {
        // Written first, because the entry read next is the one that gets sent.
        PresetDataHelper.SetLevelData(wish.Stat, wish.Level, InSurvival);
        var entry = PresetDataHelper.GetStatData(wish.Stat, InSurvival);
        if (TutorialManager.I.IsPlaying) Answered(null);
        else if (InSurvival) SurvivalLobbyRpcHelper.SaveSkillStat(entry, Answered);
        else SkillStatRpcRpcHelper.SaveSkillStat(Cache.Me.SelectPresetPage, entry, Answered);

        // Static, so it holds no popup, which may be closed when the answer arrives; on failure it
        // shows nothing itself.
        static void Answered(Exception? failure)
        {
            if (failure is null) PresetDataHelper.RefreshToast("", null);
        }
    }

    private static IEnumerable<(string Line, bool IsMet)> Conditions(SkillChoice wish)
    {
        var row = wish.Chosen;
        // In the survival mode the level and point lines count as met; there the price label alone
        // tells of missing points.
        if (row.NeedCharecterLevel > 0) yield return (Text(StatOptionConditon_02, row.NeedCharecterLevel), InSurvival || wish.HasLevel);
        if (row.NeedSp != 0) yield return (Text(StatOptionConditon_03, row.NeedSp), InSurvival || wish.HasPoints);
        if (wish.Prerequisite is { } first)
            yield return (Text(StatOptionConditon_04, SkillLook.Name(first.StatType), first.StatOptionLevel), wish.HasPrerequisite);
        // Appears only while the rank is missing, unlike the lines above, which stay and change
        // their look.
        if (!InSurvival && !wish.HasArenaRank) yield return (Text(SkillNeedsArena, ArenaShowUtil.GetArenaName(row.NeedArenaRank)), false);
    }

    private void ShowStat(StatOption stat)
    {
        // A stat without a group gets the plain frame, since null is not equal to 1.
        var fitsSlot = l_StatOptionGroup.List.Find(row => row.StatType == (int)stat)?.UseEquipBtn == 1;
        (EquipInfo.Obj.IsActive, UnEquipInfo.Obj.IsActive) = (fitsSlot, !fitsSlot);
        SkillLook.ShowIcon(stat, (fitsSlot ? EquipInfo : UnEquipInfo).Teuxture);
        var texts = LocalSwitch.GetLocalStatOptionMessage((int)stat);
        (NameLabel.Text, DescLabel.Text) = (texts.Text, texts.Desc);
        FreeLabel.Text = Text(SkillLeft, PresetDataHelper.GetUseTotalSP(InSurvival));
    }

    private void Propose(SkillChoice wish)
    {
        choice = wish;
        LvLabel.Text = UpdownLabel.Text = $"Lv.{wish.Level}";
        ConditionLabel.Text =
            string.Join('\n', Conditions(wish).Select(it => Text(it.IsMet ? ItemStatTitleActive : SystemString, it.Line)));
        (SubmitLabel.Text, SubmitLabel.Colour) = ($"{wish.TotalUseSp}", wish.HasPoints ? Colour.White : Palette.Red);
        DownStrite.Colour = InSurvival || wish.Below is not null ? Colour.White : Palette.Quiet;
        UpSprite.Colour = InSurvival || wish.Above is not null ? Colour.White : Palette.Quiet;
        // Zip pairs by position, so the panels must be listed as below, chosen, above; at the
        // lowest level the first is hidden.
        foreach (var (panel, row) in SkillValueInfoList.Zip([wish.Below, wish.Chosen, wish.Above]))
        {
            panel.Obj.IsActive = row is not null;
            if (row is not null) (panel.level.Text, panel.value.Text) = ($"Lv.{row.StatOptionLevel}", SkillLook.Value(row));
        }
    }

    [Filled]
    public sealed class SkillIcon
    {
        public SceneObject Obj = null!;
        public Picture Teuxture = null!;
    }

    [Filled]
    public sealed class SkillValueInfo
    {
        public SceneObject Obj = null!;
        public Label level = null!, value = null!;
    }
}
