/*
 * Shows one friend with his medal or place, and hands him with his list to the detail menu. Show
 * must run before the buttons are used, since they read what it stored.
 */
namespace Game.Lobby;

public sealed class Friend_ListItem : FriendRow
{
    /// <summary>Of the first three.</summary>
    public SceneObject[] Medals = [];
    public Label RankLabel;
    public Transform MenuButton;

    private FriendListTab rootHandler = null!;
    private FriendPresence data = null!;

    /// <param name="rank">Among the friends, from 1.</param>
    public void Show(FriendListTab list, FriendPresence friend, int rank)
    {
        (rootHandler, data) = (list, friend);
        ShowRider(friend.Profile, friend.Friend.FriendPlayerName, friend.Friend.FriendLevel, friend.Profile.LastLoginDt);
        foreach (var (i, medal) in Medals.Index()) medal.IsActive = i + 1 == rank;
        // The number stands only where no medal does: with three medals, rank 2 lights the second
        // and hides the label, rank 4 shows 4, and rank 0 shows NoRank.
        RankLabel.Owner.IsActive = rank < 1 || rank > Medals.Length;
        RankLabel.Text = rank < 1 ? LocalSwitch.GetLocalUIString(UI_MESSAGE.NoRank) : $"{rank}";
    }

    public void OnDetailButtonPopup()
    {
        var menu = UIManager.BaseScene!.ShowPopUpType<FriendDetailButtonPopup>(EPopUpType.FriendDetailButtonPopup)!;
        menu.Initialized(rootHandler, data);
        menu.MoveTo(MenuButton);
    }

    public void OnClickFriendlyMatch() => FriendActions.Challenge(data.Friend.FriendPlayerId);
}
