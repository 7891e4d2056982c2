namespace Game.Lobby;

/// <summary>One of the four places of a search: a rider, or a free one.</summary>
public sealed class PartyUserInfo : Component
{
    public SceneObject Taken, Free;
    public ProfileItem Badge;
    public Label PlayerNameLabel, PlayerLvLabel, PlayerGuildLabel;

    /// <summary>0 while the place is free.</summary>
    public long PlayerId { get; private set; }

    public void Show(vPrivateRaidUser? user)
    {
        (PlayerId, Taken.IsActive, Free.IsActive) = (user?.PlayerId ?? 0, user is not null, user is null);
        user?.ShowOn(Badge, PlayerLvLabel, PlayerNameLabel, PlayerGuildLabel);
    }
}
