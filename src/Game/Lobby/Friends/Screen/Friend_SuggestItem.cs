/*
 * Shows one candidate and offers the apply button only if he is not yet a friend. What applying
 * does is left to the caller, who passes it to Show.
 */
namespace Game.Lobby;

/// <summary>A rider who was suggested or found.</summary>
public sealed class Friend_SuggestItem : FriendRow
{
    public SceneObject ApplyButton, CannotApply;

    private FriendCandidate data = null!;
    private Action<FriendCandidate> apply = null!;

    public bool isFriend { get; private set; }

    public void Show(FriendCandidate rider, Action<FriendCandidate> onApply)
    {
        (data, apply) = (rider, onApply);
        ShowRider(rider);
        // Looked up only when the row is drawn; a friend gained later shows after the next Show.
        isFriend = Cache.Me.ListFriend.Exists(friend => friend.FriendPlayerId == rider.Player.PlayerId);
        (ApplyButton.IsActive, CannotApply.IsActive) = (!isFriend, isFriend);
    }

    public void OnAgree()
    {
        if (!isFriend) apply(data);
    }

    public void OnClickFriendlyMatch() => FriendActions.Challenge(data.Player.PlayerId);
}
