namespace Game.Ui;

/// <summary>A duel taken apart: the shots of both riders, and what each wore and knew.</summary>
public sealed class PVPDetailResult : BasePopupForm
{
    public UserResultInfo MyInfo = new(), EnemyInfo = new();
    public Label BattleTime;
    public PVPDetailResultLog ResultLog;
    public PVPDetailResultUserInfo ResultUserInfo;

    private BattleRecord BattleRecordInfo = null!;

    public override EFormType Type => EFormType.PVPDetailResult;

    public void Init(BattleRecord record)
    {
        BattleRecordInfo = record;
        var duel = record.BasicInfo;
        BattleTime.Text = duel.IsTimeOut
            ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.TimeOver_Time)
            : UIHelper.GetLocalSwitchUI(UI_MESSAGE.RecordTime, duel.BattleTime / 60, duel.BattleTime % 60);
        MyInfo.SetUserInfo(record.MyInfo, duel is { IsWin: true, IsTimeOut: false });
        EnemyInfo.SetUserInfo(record.EnemyInfo, duel is { IsWin: false, IsTimeOut: false });
        OnClickLogInfo();
    }

    public void OnClickLogInfo()
    {
        (ResultLog.Owner.IsActive, ResultUserInfo.Owner.IsActive) = (true, false);
        ResultLog.Init(BattleRecordInfo.BasicInfo.LogInfoList ?? []);
    }

    public void OnClickPlayerInfo() => ShowRider(BattleRecordInfo.MyInfo);
    public void OnClickEnemyInfo() => ShowRider(BattleRecordInfo.EnemyInfo);

    private void ShowRider(BattleUserInfo rider)
    {
        (ResultLog.Owner.IsActive, ResultUserInfo.Owner.IsActive) = (false, true);
        ResultUserInfo.Init(rider);
    }

    [Filled]
    public sealed class UserResultInfo : BaseResultForm.UserInfo
    {
        public Label ArenaPointLabel = null!;
        public Sprite UsedBowSpr = null!;
        public SceneObject WinObj = null!, LoseObj = null!;

        public void SetUserInfo(BattleUserInfo rider, bool hasWon)
        {
            (Level.Text, ID.Text) = (UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, rider.Level), ForeignText.Line(rider.PlayerName));
            profile.SetProfileInfo(rider.Country, rider.PictureID, false, rider.PictureFrameID, rider.ArenaRank, rider.Rank);
            ShowGuild(rider.GuildName);
            ArenaPointLabel.Text = ArenaShowUtil.GetArenaName(rider.ArenaRank);
            UsedBowSpr.Picture = SignOf(rider.WeaponType);
            (WinObj.IsActive, LoseObj.IsActive) = (hasWon, !hasWon);
        }

        private static string SignOf(ItemSubCategory weapon) => weapon switch
        {
            ItemSubCategory.ShortBow => "item_bow",
            ItemSubCategory.CompositeBow => "item_compositebow",
            ItemSubCategory.LongBow => "item_longbow",
            ItemSubCategory.Crossbow => "item_crossbow",
            ItemSubCategory.RepeatCrossbow => "item_repeatingcrossbow",
            ItemSubCategory.HandCrossbow => "item_handcrossbow",
            _ => "",
        };
    }
}
