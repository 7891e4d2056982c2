namespace Game.Lobby;

/// <summary>A rider who waits with the player for the run to begin, or a place that is still free.</summary>
public sealed class SurvivalMemberListItem : UIScrollListBase
{
    public SurvivalRiderView Rider;
    public SceneObject obj_Waiting;

    /// <param name="profile">None for the free place.</param>
    public void SetData(vt_Profile? profile)
    {
        (Rider.Owner.IsActive, obj_Waiting.IsActive) = (profile is not null, profile is null);
        if (profile is not null) Rider.Show(profile);
    }
}
