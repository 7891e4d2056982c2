/*
 * Shows all blessings in a grid and the selected one in detail, with the buttons that fit it. The
 * field selected drives everything: SelecteItem sets it, and Refresh redraws the grid, the details
 * and the buttons from it and the cache. The actions for carrying, learning and enchanting send it
 * to the server and call Refresh after success. The answers' own data is ignored, as Guild and
 * Carried read the cache anew each time.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>The guild's blessings: each member carries one; its leaders learn more, and make one stronger for a time.</summary>
public sealed class GuildBuffManagementPopup : GuildPopup
{
    public Label FundLabel, GuildPointLabel, NameLabel, LevelLabel;
    public UIDraggablePanel2 ScrollContent;
    public GameUITexture IconTexture;
    public SceneObject AttendanceInfoObj, BuffInfoObj, EnchantBuffRemainTimeObj, SelectBtnObj, EnchantBtnObj, DescLabelObj, CarriedObj;
    public Label AttendanceStep2CountLabel, AttendanceStep3CountLabel;
    public GuildRewardStep[] Steps = [];
    public Label BasicBuffValueLabel, EnchantBuffValueLabel, EnchantBuffExpirationTimeLabel, EnableGuildPointLabel, EnchantFundLabel;
    public Countdown EnchantBuffRemainTimeLabel;
    public Button EnableBtnObj;

    private GuildBlessing selected;

    public override EFormType Type => EFormType.GuildBuffManagementPopup;

    /// <summary>
    /// An empty guild stands in when none is selected, so the drawing code needs no null checks.
    /// </summary>
    private static vt_Guild Guild => Cache.Me.GetSelectedGuildInfo() ?? new();
    private static GuildBlessing? Carried => GuildBlessing.CarriedBy(Cache.Me.GetSelectedGuildMemberInfo());
    /// <summary>
    /// The number of reward rows serves as the top attendance level, which holds only if they are
    /// numbered from 1 without gaps. Buffs up to 5 and 7 reward rows give 7, and so 28 cells.
    /// </summary>
    private static int MaxLevel => l_GuildBuff.List.Select(row => row.GuildBuffLevel).Append(l_GuildDailyReward.List.Count).Max();

    /// <summary>
    /// Without a carried blessing it opens on attendance at the level reached, but at least 1,
    /// since the grid has no level 0.
    /// </summary>
    public void Init() => SelecteItem(Carried ?? new(0, Math.Max(1, Guild.AttendanceLevel)));

    public void SelecteItem(GuildBlessing blessing)
    {
        selected = blessing;
        Refresh();
    }

    public void SelectBuff() =>
        GuildRpcHelper.SelectGuildBuff(selected.Type, selected.Level, this.ThenAsMember<vt_GuildMember>(_ => Refresh()));

    public void OnEnableBuff()
    {
        // Held fast here, so that the request and the success text concern the blessing he was
        // asked about, even if the selection changes meanwhile.
        var next = selected;
        Ask(Text(UI_MESSAGE.GuildPopupBuffActiveConfirm, next.Points, next.Name), () =>
        {
            var learned = Tell(UI_MESSAGE.GuildPopupBuffActiveSuccess, next);
            if (next.IsAttendance) GuildRpcHelper.LevelUpGuildAttendance(next.Level, learned);
            else GuildRpcHelper.EnableGuildBuff(next.Type, next.Level, learned);
        }, E_BUTTONSTYLE.BUTTON_OKCANCEL);
    }

    public void OnEnchantBuff()
    {
        var next = selected;
        // Looks at the blessing the guild has enchanted now, not at the selected one: if one is
        // still running, he gets the warning instead of the price.
        var question = Cache.Me.IsGuildEnchantBuff(Guild.EnchantBuffType, Guild.EnchantBuffLevel)
            ? Text(UI_MESSAGE.GuildPopupBuffEnhenceWarning)
            : Text(UI_MESSAGE.GuildPopupBuffEnhenceConfirm, EnchantFundLabel.Text, next.Name);
        Ask(question, () => GuildRpcHelper.EnchantGuildBuff(next.Type, next.Level, Tell(UI_MESSAGE.GuildPopupBuffEnhenceSuccess, next)),
            E_BUTTONSTYLE.BUTTON_OKCANCEL);
    }

    private static string ValueText(string description, int buffId) => l_Buff.Find(buffId) is { } buff
        ? description.SafeFormat($"{PresetDataHelper.GetOptionValue(buff.StatOptionType, buff.StatOptionValue):0.###}")
        : "";

    /// <summary>
    /// Builds the answer handler for learning and enchanting; the blessing is passed in because
    /// selected may have changed by then.
    /// </summary>
    private Action<vt_Guild?, Exception?> Tell(UI_MESSAGE success, GuildBlessing blessing) => this.ThenAsMember<vt_Guild>(_ =>
    {
        Say(Text(success, blessing.Name));
        Refresh();
    });

    private void Refresh()
    {
        (FundLabel.Text, GuildPointLabel.Text) = (UIHelper.TextCommaFormat(Guild.Fund), $"{Guild.GuildPoint}");
        ScrollContent.Renew<GuildBuffManagementListItem>(GuildBlessing.Lines * MaxLevel, (cell, i) =>
        {
            // Index 0 is type 1 at level 1, index 3 is attendance at level 1, and index 4 is type
            // 1 at level 2.
            var blessing = GuildBlessing.At(i);
            cell.SetItem(blessing, Guild, blessing == selected, blessing == Carried);
        });

        (NameLabel.Text, LevelLabel.Text) = (selected.Name, selected.IsAttendance ? "" : Level(selected.Level));
        UIHelper.ReplaceImage(IconTexture, selected.Icon);
        (AttendanceInfoObj.IsActive, BuffInfoObj.IsActive) = (selected.Reward is not null, selected.Buff is not null);
        if (selected.Reward is { } reward) SetAttendanceInfo(reward);
        if (selected.Buff is { } buff) SetBuffInfo(buff);
        SetButton();
    }

    private void SetAttendanceInfo(l_GuildDailyReward row)
    {
        AttendanceStep2CountLabel.Text = Text(UI_MESSAGE.GuildBuffPopupAttendenceMiddle, row.Condition2);
        AttendanceStep3CountLabel.Text = Text(UI_MESSAGE.GuildBuffPopupAttendenceMax, row.Condition3);
        foreach (var (i, step) in Steps.Index()) step.Show(row, i + 1);
    }

    private void SetBuffInfo(l_GuildBuff buff)
    {
        var texts = LocalSwitch.GetLocalGuildBuffMessage(buff.TextId);
        BasicBuffValueLabel.Text = ValueText(texts.BasicDesc, buff.GuildBuffFunction1);
        EnchantBuffValueLabel.Text = ValueText(texts.EnhanceDesc, buff.GuildBuffFunction2);
        EnchantBuffExpirationTimeLabel.Text = Text(UI_MESSAGE.GuildBuffPopupEnhenceTimeCount, buff.GuildBuffKeepTime);
        EnchantFundLabel.Text = UIHelper.TextCommaFormat(buff.NeedGuildGold);
        EnchantBuffRemainTimeObj.IsActive = selected.IsEnchanted;
        // When the time runs out, Refresh brings back the plain icon and the enchant button.
        if (selected.IsEnchanted) EnchantBuffRemainTimeLabel.Run(Guild.EnchantBuffExpirationTime, TimeLeft, Refresh);
    }

    /// <summary>
    /// With level 2 reached, level 2 counts as learned, level 3 can be learned next, and level 4
    /// shows the button switched off.
    /// </summary>
    private void SetButton()
    {
        // Without a member the comparison with null is false, so he does not lead.
        var leads = Cache.Me.GetSelectedGuildMemberInfo()?.Grade >= (int)GuildForm.MemberGrade.SubMaster;
        var reached = selected.Reached(Guild);
        var isLearned = reached >= selected.Level;
        (EnableBtnObj.Owner.IsActive, EnableGuildPointLabel.Text) = (!isLearned, $"{selected.Points}");
        // Levels are learned one at a time, by a leader, and only if the guild's points cover the
        // price.
        EnableBtnObj.IsOn = leads && selected.Level == reached + 1 && Guild.GuildPoint >= selected.Points;
        SelectBtnObj.IsActive = isLearned && !selected.IsAttendance && selected != Carried;
        EnchantBtnObj.IsActive = isLearned && !selected.IsAttendance && leads && !selected.IsEnchanted;
        CarriedObj.IsActive = selected == Carried;
        DescLabelObj.IsActive = isLearned && selected.IsAttendance;
    }
}
