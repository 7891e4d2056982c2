/*
 * Fills the panel of a lost duel in one call: PVPLoseInfo writes the preseason time and the ended
 * streak itself, and leaves emblem, stars and place to ArenaStanding.
 */
namespace Game.Ui;

/// <summary>A lost duel: the rider's standing, and the streak that it has ended.</summary>
public sealed class LoseResultInfoTabForPVP : UserResultInfoTab
{
    public ArenaStanding Standing;
    public SceneObject PreseasonObj;
    public Label PreseasonRemainTimeLabel, PvpWinningStreakFailLabel;

    public void PVPLoseInfo(BattleArenaResult result, int place)
    {
        if (PreseasonObj.IsActive = result.PreSeason)
        {
            // An end that has already passed gives zero instead of a negative span, so the label
            // then reads 00 for both.
            var left = result.PreSeasonRemainTime > ServerClock.Now ? result.PreSeasonRemainTime - ServerClock.Now : TimeSpan.Zero;
            PreseasonRemainTimeLabel.Text = StringUtilEx.Replace(
                LocalSwitch.GetLocalUIString(UI_MESSAGE.HHMM), new { HH = $"{left.Hours:00}", MM = $"{left.Minutes:00}" });
        }
        PvpWinningStreakFailLabel.Owner.IsActive = result.WinningStreakCount > 0;
        // The message gets the count plus one, so a count of 3 puts 4 into it.
        PvpWinningStreakFailLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ComboFail, result.WinningStreakCount + 1);
        Standing.Show(result, place);
    }
}
