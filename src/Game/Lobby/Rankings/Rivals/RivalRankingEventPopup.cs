/*
 * Fills one of two layouts: the podium when a race is over, or the player's own new place during
 * it. RivalRankingViewPopup opens it and calls Init with its list of rivals.
 */
namespace Game.Lobby;

/// <summary>Celebrates the three winners of a race, or the player's rise among the first three.</summary>
public sealed class RivalRankingEventPopup : BasePopupForm
{
    public SceneObject AttainmentObj, RankerObj;
    public GameUITexture RankTexture;
    public Label RankLabel, Title;
    /// <summary>By their places.</summary>
    public RivalWinner[] Winners = [];

    public override EFormType Type => EFormType.RivalRankingEventPopup;

    public void Init(bool result, List<vRivalRanking> rankings)
    {
        (RankerObj.IsActive, AttainmentObj.IsActive) = (result, !result);
        Title.Text = UIHelper.GetLocalSwitchUI(result ? UI_MESSAGE.RivalsWinners : UI_MESSAGE.ResultRivalPassed);
        if (result)
        {
            // Index 0 is place 1. A place that nobody holds passes null, which hides that step.
            foreach (var (i, winner) in Winners.Index()) winner.Show(rankings.Find(rival => rival.Rank == i + 1));
        }
        else if (rankings.Find(rival => rival.Profile.PlayerId == Cache.SelectedPlayerid) is { } mine)
        {
            RankLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.RivalRanking_Garde, mine.Rank);
            // Any place but 1 and 2 gets the third picture, so the caller must open this only for
            // places 1 to 3.
            UIHelper.ShowImage(RankTexture, mine.Rank switch { 1 => "RivalRanking_1st", 2 => "RivalRanking_2nd", _ => "RivalRanking_3rd" });
        }
    }
}
