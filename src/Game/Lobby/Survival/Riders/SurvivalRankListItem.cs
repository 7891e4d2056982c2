namespace Game.Lobby;

/// <summary>A rider of the run: still in the saddle, or the place on which he fell.</summary>
public sealed class SurvivalRankListItem : UIScrollListBase
{
    public SurvivalRiderView Rider;
    public SceneObject obj_Dead, obj_MeBG;
    public SceneObject? obj_OnGoingBattle;
    public Label label_Rank;

    public void InitSurvivalRankListItem(vt_Profile profile)
    {
        Rider.Show(profile);
        var isOut = SurvivalManager.I.DicDeadUser.TryGetValue(profile.PlayerName, out var place);
        obj_Dead.IsActive = isOut;
        obj_OnGoingBattle.OrNull()?.IsActive = !isOut;
        label_Rank.Text = $"{place}";
        obj_MeBG.IsActive = profile.PlayerId == Cache.SelectedPlayerid;
    }
}
