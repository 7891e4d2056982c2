/*
 * Draws the header of a guild and runs its renaming. SetGuildCommonInfo fills everything but the
 * rank, which is handed over separately through SetGuildRank. ClickRename opens a dialog, passes
 * the typed name through CheckName and sends it with the price; RenameRpcCallback writes the new
 * name only once the answer has brought it.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>The guild's card beside the pages, where its master can also rename it.</summary>
public sealed class GuildCommonInfo : Component
{
    public GameUITexture GuildFlagTexture;
    public Label GuildNameLabel, GuildLvLabel, GuildRankLabel, GuildMemberCountLabel, FundLabel, GuildMasterLvLabel, GuildMasterNameLabel;
    public Label GuildTextHead, GuildTextLabel, ExpLabel;
    public Slider ExpSlider;
    public SceneObject GuilRenameButton;

    public void SetGuildCommonInfo(vt_Guild guild, bool isVisitor)
    {
        GuildFlags.Show(GuildFlagTexture, guild.FlagId);
        (GuildNameLabel.Text, GuildLvLabel.Text) = (ForeignText.Line(guild.Name), Level(guild.Level));
        (GuildMasterNameLabel.Text, GuildMasterLvLabel.Text) = (ForeignText.Line(guild.MasterName), Level(guild.MasterLevel));
        FundLabel.Text = UIHelper.TextCommaFormat(guild.Fund);
        GuildLevels.ShowProgress(guild, ExpSlider, ExpLabel);
        GuildTextHead.Text = Text(isVisitor ? UI_MESSAGE.GuildIntroduction : UI_MESSAGE.GuildNotice);
        GuildTextLabel.Text = Notice(isVisitor ? guild.Introduce : guild.Notice);
        GuildMemberCountLabel.Text = Text(UI_MESSAGE.GuildInfoMainCountNumber, guild.MemberCount, guild.MemberMaxCount);
        // The cached grade belongs to the player's own guild. Without the visitor test, a master
        // who looks at another guild would get the button there too.
        GuilRenameButton.IsActive = !isVisitor && Cache.Me.CachedGuildEnterance?.Grade == (int)GuildForm.MemberGrade.Master;
    }

    /// <summary>
    /// Ranks count from 1, so 0 or less reads as no rank.
    /// </summary>
    public void SetGuildRank(int rank) => GuildRankLabel.Text = rank < 1 ? Text(UI_MESSAGE.NoRank) : Text(UI_MESSAGE.RankCount_001, rank);

    public void ClickRename()
    {
        if (UIManager.BaseScene!.ShowPopUpType(EPopUpType.Popup_LabelMessageInput) is not Popup_LabelMessageInput dialog) return;
        // Read once, so that the price on the button and the price sent with the request are the
        // same.
        var price = l_SystemVariable.GetData<int>("ChangeGuildNameCashCount");
        dialog.SetTitle(Text(UI_MESSAGE.ChangeNameTitle));
        dialog.SetDesc(Text(UI_MESSAGE.ChangeNameDefault));
        dialog.SetInputStartingMesasge(Text(UI_MESSAGE.GuildSerchDefault));
        dialog.SetOkButtonType(Popup_LabelMessageInput.OkButton_Type.Price, price);
        dialog.SetConfirmAction(name =>
        {
            // A name that CheckName turns down sends nothing, and the dialog is not closed here.
            if (CheckName(name)) GuildRpcHelper.GuildRename(name, price, given => RenameRpcCallback(given, dialog));
        });
    }

    private void RenameRpcCallback(string? name, Popup_LabelMessageInput dialog)
    {
        if (name is null || !this) return;
        LobbyTopHud.Refresh();
        GuildNameLabel.Text = ForeignText.Line(name);
        // The player may have closed the dialog while the request was under way.
        if (dialog && dialog.IsShow) dialog.OnClose();
        Say(Text(UI_MESSAGE.ChangeGuildNameSuccess, GuildNameLabel.Text));
    }
}
