/*
 * Compares the guild's level with the next one and says what still stands in the way. Show and
 * each successful raise run RefreshData, which reads the guild from the cache and the next level
 * from GuildLevels. At the top level only the sign for it remains.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>What the guild's next level brings and costs; the master raises it here.</summary>
public sealed class GuildLevelManagementPopup : GuildPopup
{
    public Label LevelLabel, NextLevelLabel, GuildPointLabel, MemberCountLabel, NextMemberCountLabel, FundLabel, ExpLabel;
    /// <summary>Why the button is off.</summary>
    public Label Hindrance;
    public Slider ExpSlider;
    public SceneObject CurLevelObj, InfoObj, MaxLevelObj;
    public Button LevelUp;

    public override EFormType Type => EFormType.GuildLevelManagementPopup;

    public override void Show()
    {
        base.Show();
        RefreshData();
    }

    public void OnLevelUp()
    {
        if (Cache.Me.GetSelectedGuildInfo() is not { } guild || GuildLevels.Next(guild) is not { } next) return;
        // The next level is fixed before the call, so the success text names the level just
        // gained; looked up afterwards, it would be one higher.
        GuildRpcHelper.LevelUpGuild(next.Level, this.ThenAsMember<vt_Guild>(_ =>
        {
            Say(Text(UI_MESSAGE.GuildPopupLevelUpSuccess, next.Level, next.GetGuildPoint, next.GuildMember));
            RefreshData();
        }));
    }

    private void RefreshData()
    {
        if (Cache.Me.GetSelectedGuildInfo() is not { } guild) return;
        var next = GuildLevels.Next(guild);
        CurLevelObj.IsActive = InfoObj.IsActive = LevelUp.Owner.IsActive = next is not null;
        (MaxLevelObj.IsActive, NextLevelLabel.Text) = (next is null, Level(next?.Level ?? guild.Level));
        // All that follows reads the next level's row, which the top level lacks.
        if (next is null) return;

        LevelLabel.Text = Level(guild.Level);
        GuildPointLabel.Text = Text(UI_MESSAGE.GuildPopupLevelUpGetGuildPointNumber, next.GetGuildPoint);
        (MemberCountLabel.Text, NextMemberCountLabel.Text) = ($"{GuildLevels.Find(guild.Level)?.GuildMember}", $"{next.GuildMember}");
        FundLabel.Text = UIHelper.TextCommaFormat(next.NeedGuildGold);
        GuildLevels.ShowProgress(guild, ExpSlider, ExpLabel);
        // Names only the first thing lacking, in the order experience, fund, grade. With 800 of
        // 1000 experience, progress is 0.8 and the lack of experience is named even if the fund is
        // short too. An empty text is what turns the button on below.
        Hindrance.Text = GuildLevels.Progress(guild) < 1 ? Lack(ContentsErrorCode.GuildExpShort)
            : guild.Fund < next.NeedGuildGold ? Lack(ContentsErrorCode.GuildFundInsufficient)
            : Cache.Me.GetSelectedGuildMemberInfo()?.Grade != (int)GuildForm.MemberGrade.Master ? Text(UI_MESSAGE.GuildOnlyMasterRaises)
            : "";
        (LevelUp.IsOn, Hindrance.Owner.IsActive) = (Hindrance.Text == "", Hindrance.Text != "");

        static string Lack(ContentsErrorCode code) => LocalSwitch.GetLocalErrorMessage((int)code).Text;
    }
}
