/*
 * Fills one set of labels with either the season's figures or those of all time. Show keeps the
 * details and starts on the season; the two clicks then only choose which half of them
 * setting_InfoView writes, without asking the server again. Before the first Show there is nothing
 * to write, and None is shown.
 */
namespace Game.Lobby;

/// <summary>What the player has reached, in this season or ever.</summary>
public sealed class SurvivalRecordView : Component
{
    public SceneObject Figures, None;
    public Label label_InfoBestRanking, label_InfoBestKill, label_InfoBestLifeTime, label_InfoJoinCount, label_InfoTopCount,
        label_InfoTop3Count, label_InfoAccureKill, label_InfoPerKD, label_InfoAccureLifeTime,
        label_InfoAccureEscape, label_InfoAccureChasing;

    private vSurvivalDetailInfo? _myInfo;

    public void Show(vSurvivalDetailInfo details)
    {
        _myInfo = details;
        Click_Season();
    }

    public void Click_Season() => setting_InfoView(_myInfo?.SeasonInfo);
    public void Click_Accrue() => setting_InfoView(_myInfo?.AccureInfo);

    private void setting_InfoView(SurvivalBattleInfo? info)
    {
        Figures.IsActive = info is { JoinCnt: > 0 };
        None.IsActive = !Figures.IsActive;
        if (info is null) return;
        label_InfoBestRanking.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.RankCount_001, info.HighRank);
        label_InfoBestKill.Text = Beaten(info.HighKillCnt);
        // The record is in ticks: 45,000,000,000 of them are 75 minutes and read "75:00", as the
        // minutes are the total and do not roll over into hours.
        var longest = new TimeSpan(info.HighSurvivedRecord);
        label_InfoBestLifeTime.Text = $"{(int)longest.TotalMinutes:00}:{longest.Seconds:00}";
        label_InfoJoinCount.Text = Times(info.JoinCnt);
        label_InfoTopCount.Text = Times(info.WinCnt);
        label_InfoTop3Count.Text = Times(info.TopSurvivalCnt);
        label_InfoAccureKill.Text = Beaten(info.AccureKillCnt);
        // Counts at least one death, so that nothing is divided by zero: 7 beaten without a death
        // give 7.00, with 2 deaths 3.50.
        label_InfoPerKD.Text = $"{info.AccureKillCnt / (float)Math.Max(info.DeathCnt, 1):0.00}";
        label_InfoAccureLifeTime.Text = Countdown.Digits(new(info.AccureSurviveRecord));
        label_InfoAccureEscape.Text = Times(info.RunawayCnt);
        label_InfoAccureChasing.Text = Times(info.ChaseCnt);
    }

    private static string Beaten(int riders) => UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalBeaten, riders);
    private static string Times(int count) => UIHelper.GetLocalSwitchUI(UI_MESSAGE.TimesCount, count);
}
