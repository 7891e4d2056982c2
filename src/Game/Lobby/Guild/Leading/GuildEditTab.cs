/*
 * Takes the guild and its members through SetGuild, and sends the settings back one by one. The
 * answers lead to the parent view: its SetGuildDataInfo after a saved text or a refused setting,
 * its ProcessRpc when the members have changed. The member list is kept as it came, and
 * ShowMembers sorts a copy whenever the data or the order changes. Managing members and the button
 * to dissolve the guild are for the master alone.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>The page of the master and his deputies: the guild's settings, and its members by what they have brought it.</summary>
public sealed class GuildEditTab : BaseTab
{
    public Label GuildNameLabel, GuildLvLabel, ExpLabel;
    public GameUITexture FlagTexture;
    public Slider ExpSlider;
    public TextInput NoticeInput, IntroduceInput;
    /// <summary>By <see cref="GuildForm.JoinType"/>.</summary>
    public Choice JoinTypeToggles;
    public Choice Order;
    /// <summary>On while the guild shows its members to others.</summary>
    public Toggle IsPrivateGuildToggle;
    public UIDraggablePanel2 scrollContent;
    public SceneObject DeactivateGuildBtnObj, NewLvUpObj, NewRequestJoinObj;

    private List<vt_GuildMember> GuildMembers = [];
    private bool isExpSort = true;
    /// <summary>What the editors were last given: news of the guild must not wipe what the player is typing.</summary>
    private string? givenNotice, givenIntroduce;

    private GuildForm_AfterJoin View => (GuildForm_AfterJoin)parentForm!;

    public void SetGuild(vt_Guild guild, List<vt_GuildMember> members)
    {
        (GuildNameLabel.Text, GuildLvLabel.Text) = (ForeignText.Line(guild.Name), Level(guild.Level));
        GuildFlags.Show(FlagTexture, guild.FlagId);
        GuildLevels.ShowProgress(guild, ExpSlider, ExpLabel);
        // Compares with the raw text that was last given, not with the masked one on show. Say "A"
        // was given and the player has typed "AB": news with "A" keeps "AB", news with "C"
        // replaces it.
        if (guild.Notice != givenNotice) NoticeInput.Value = Fitting(Masked(givenNotice = guild.Notice));
        if (guild.Introduce != givenIntroduce) IntroduceInput.Value = Fitting(Masked(givenIntroduce = guild.Introduce));
        JoinTypeToggles.Show(guild.JoinType);
        (IsPrivateGuildToggle.Value, DeactivateGuildBtnObj.IsActive) = (!guild.IsPrivateGuild, View.IsMaster);
        GuildMembers = members;
        ShowMembers();
    }

    /// <summary>
    /// Writes the fitted text back into the input first, so the player sees just what is sent.
    /// </summary>
    public void OnUpdateNotice() => GuildRpcHelper.UpdateGuildNotice(NoticeInput.Value = Fitting(NoticeInput.Value), Saved());

    public void OnUpdateIntroduce() => GuildRpcHelper.UpdateGuildIntroduce(IntroduceInput.Value = Fitting(IntroduceInput.Value), Saved());

    public void ChangeJoinType(GuildForm.JoinType type)
    {
        var told = type switch
        {
            GuildForm.JoinType.CantJoin => UI_MESSAGE.GuildPopupJoinDeny,
            GuildForm.JoinType.FreeJoin => UI_MESSAGE.GuildPopupAutoJoin,
            _ => UI_MESSAGE.GuildPopupManualJoin,
        };
        // A refusal calls View.SetGuildDataInfo, as the toggle may already stand on the type that
        // the player pressed. If he has lost his place, the guild screen begins anew instead.
        GuildRpcHelper.ChangeGuildJoinType((int)type, this.ThenAsMember(() => Say(Text(told)), View.SetGuildDataInfo));
    }

    /// <summary>
    /// The toggle says "shown" and the server is told "private", hence the negation: on sends
    /// false. The message follows the server's answer, not the toggle.
    /// </summary>
    public void OnChangePrivateGuild() => GuildRpcHelper.SetPrivateGuild(!IsPrivateGuildToggle.Value, this.ThenQuietly<bool>(
        isPrivate => Say(Text(isPrivate ? UI_MESSAGE.GuildMemberOpen_Off_Desc : UI_MESSAGE.GuildMemberOpen_On_Desc)),
        View.SetGuildDataInfo));

    public void SortGuildExp() => Sort(true);
    public void SortGuildFund() => Sort(false);

    /// <summary>
    /// NeedSync is read at closing, because only then is it known whether anybody was taken in.
    /// </summary>
    public void OnRequest() => GuildPopup.Open<GuildInviteRequestPopup>(popup => popup.OnCloseCallBack = () =>
    {
        View.NewRefresh();
        if (popup.NeedSync) View.ProcessRpc();
    });

    public void OnInvite() => GuildPopup.Open<GuildInvitePopup>();

    public void ShowLevelManagementPopup() =>
        GuildPopup.Open<GuildLevelManagementPopup>(popup => popup.OnCloseCallBack = View.SetGuildDataInfo);

    public void OnDeactivateGuild() =>
        AskForWord(UI_MESSAGE.GuildDismissWarningExplain, UI_MESSAGE.GuildDismiss, UI_MESSAGE.GuildPopupDismissWorngName, DeactivateGuild);

    /// <summary>No more than the guild's card shows.</summary>
    private static string Fitting(string text) => ForeignText.Plain(text, NoticeLines, NoticeLength);

    private Action<Exception?> Saved() => this.ThenAsMember(() =>
    {
        View.SetGuildDataInfo();
        SimpleToastPopup.Tell(UI_MESSAGE.GuildSaved);
    });

    /// <summary>
    /// The name is read from the label before Reenter, which may destroy this page.
    /// </summary>
    private void DeactivateGuild() => GuildRpcHelper.DeactivateGuild(this.ThenAsMember(() =>
    {
        Say(Text(UI_MESSAGE.GuildPopupDismissGuildSuccess, GuildNameLabel.Text));
        GuildForm.Reenter();
    }));

    private void Sort(bool byExp)
    {
        isExpSort = byExp;
        ShowMembers();
        scrollContent.ResetPosition();
    }

    private void ShowMembers()
    {
        Order.Show(isExpSort);
        // A member with 50 exp and 10 fund stands before one with 20 and 80 by exp, but after him
        // by fund; equal members keep the order they came in.
        var shown = GuildMembers.OrderByDescending(member => isExpSort ? member.Exp : member.Fund).ToList();
        // For anyone but the master the action is null, so the row gets nothing to call.
        scrollContent.Renew<GuildListItem_MemberList>(
            shown.Count, (row, i) => row.OnSetItemDataForEditTab(shown[i], isExpSort, View.IsMaster ? () => Manage(shown[i]) : null));
    }

    private void Manage(vt_GuildMember member) =>
        GuildPopup.Open<GuildMemberManagementPopup>(popup => popup.SetData(member, View.ProcessRpc));
}
