namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>The player's season in the arena: his banner and rank, his points, wins and places, and the time that is left.</summary>
public sealed class PVPArenaMyInfo : Component
{
    private const float GaugeSeconds = 0.4f;

    private static readonly UI_MESSAGE[] SeasonTexts =
        [SeasonTimeLimit_01, SeasonTimeLimit_02, SeasonTimeLimit_03, SeasonTimeLimit_04, SeasonTimeLimit_05];
    private static readonly UI_MESSAGE[] FreeSeasonTexts =
        [FreeSeasonTimeLimit_01, FreeSeasonTimeLimit_02, FreeSeasonTimeLimit_03, FreeSeasonTimeLimit_04, FreeSeasonTimeLimit_05];

    public Label ArenaNameLabel, ArenaRankIdLabel, MyLevelLabel, MyNickNameLabel, FreeSeasonGuildNameLabel, SeasonRemainTime;
    public Label CurAPLabel, DemotionAPLabel, PromotionAPLabel;
    public Slider APSlider;
    public Label CareerHighAPLabel, SeasonWinCountLabel, SeasonWinningStreakLabel, NationRankLabel, GlobalRankLabel;
    public Transform ArenaFlagPositionObj;
    public SceneObject FlagEffectObj;

    private SceneObject? ArenaFlagObj;

    public void SettingInfo(vEnterArena season)
    {
        if (ArenaFlagObj) SceneObjectAllocator.Destroy(ArenaFlagObj, true);
        ArenaFlagObj = ArenaShowUtil.RaiseBanner(season.ArenaRank, ArenaFlagPositionObj);
        FlagEffectObj.IsActive = ArenaFlagObj != null;
        (MyLevelLabel.Text, MyNickNameLabel.Text) = (Text(LevelNum, Cache.Me.SelectedPlayer!.Level), UIHelper.GetMyNationalAthleteName());
        var guild = Cache.Me.GetSelectedGuildInfo();
        (FreeSeasonGuildNameLabel.Owner.IsActive, FreeSeasonGuildNameLabel.Text) = (guild is not null, ForeignText.Line(guild?.Name));
        if (l_ArenaRank.Find(season.ArenaRank) is not null) ShowRank(season);
        (CareerHighAPLabel.Text, SeasonWinCountLabel.Text) = ($"{season.TopArenaPoint:N0}", Text(VictoryNum_01, season.WinCount));
        var streak = season.ContinuityWinCount;
        SeasonWinningStreakLabel.Text = Text(streak switch { 0 => VictoryNum_04, 1 => VictoryNum_03, _ => VictoryNum_02 }, streak);
        (NationRankLabel.Text, GlobalRankLabel.Text) = (Place(season.LocalRanking), Place(season.GlobalRanking));

        static string Place(int place) => Text(place < 1 ? NoRank : RankCount_001, place);
    }

    private static string Text(UI_MESSAGE id, int value) => UIHelper.GetLocalSwitchUI(id, value);

    private void ShowRank(vEnterArena season)
    {
        ArenaNameLabel.Text = LocalSwitch.GetArenaRankMessage(season.ArenaRank).ArenaName;
        (ArenaRankIdLabel.Owner.IsActive, ArenaRankIdLabel.Text) = (season.ArenaRank != 0, Text(ShopArenaRank, season.ArenaRank));
        SeasonRemainTime.Text = UIHelper.GetSeasonReaminTimeStr(season.PreSeason ? FreeSeasonTexts : SeasonTexts, season.Duration, false);
        var (min, max) = ArenaBands.Around(season.ArenaPoint);
        (CurAPLabel.Text, DemotionAPLabel.Text, PromotionAPLabel.Text) = ($"{min:N0}", $"{min:N0}", $"{max:N0}");
        StartRoutine(UIHelper.AnimationCommonSlider(
            [min], [max], min, season.ArenaPoint, APSlider, CurAPLabel, false, GaugeSeconds, true, null, null, false));
    }
}
