namespace Game.Lobby;

/// <summary>The rewards of up to four places, side by side.</summary>
public sealed class SurvivalRewardListItem : UIScrollListBase
{
    public SurvivalPlaceReward[] Places = [];

    public void SetData(l_SurvivalReward[] rewards)
    {
        foreach (var (i, place) in Places.Index())
        {
            place.Owner.IsActive = i < rewards.Length;
            if (i < rewards.Length) place.Show(rewards[i]);
        }
    }
}
