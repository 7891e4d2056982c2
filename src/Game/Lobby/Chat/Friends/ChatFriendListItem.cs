/*
 * Fills one row of the chat window's rider lists, from a friend or from a candidate. ChatFriendTab
 * calls one of the two setters, which notes the page and the person and then writes the labels
 * through Show. A press on the badge opens the player card, while the answers to a request go back
 * to the page, which asks the server and draws the list anew.
 */
namespace Game.Lobby;

/// <summary>A friend in the chat window, or a rider who might become one. His badge leads to what can be done with him.</summary>
public sealed class ChatFriendListItem : UIScrollListBase
{
    /// <summary>Greys whoever is away.</summary>
    private const string tip = "[A2B0AE]{0}[-]";

    public Label LvLabel, NameLabel, GuildNameLabel, IsOnlineLabel, ArenaPointLabel;
    /// <summary>The answers to his request take the place of the details.</summary>
    public SceneObject FriendRequestObj, Details;
    public ProfileItem profileItem;

    private ChatFriendTab _parent = null!;
    private FriendPresence? _friend;
    private FriendCandidate? _candidate;

    /// <summary>
    /// Each setter clears the other's field, so one of the two is there once a row has been filled.
    /// Before that, reading it throws.
    /// </summary>
    private vt_Profile Profile => _friend?.Profile ?? _candidate!.Profile;

    public void OnSetFriendChatItem(ChatFriendTab page, FriendPresence friend)
    {
        (_parent, _friend, _candidate) = (page, friend, null);
        Show(false);
    }

    public void OnSetFriendCandidateItem(ChatFriendTab page, FriendCandidate candidate, bool isRequest)
    {
        (_parent, _friend, _candidate) = (page, null, candidate);
        Show(isRequest);
    }

    public void AgreeClick() => _parent.AgreeClick(_candidate!);
    public void DenyClick() => _parent.DenyClick(_candidate!);

    public void ShowPlayerInfo()
    {
        var card = LobbyChatLeftUI.Instance!.TipPlayerInfo;
        if (_friend is not null) card.SetFriend(_parent.RequestFriendList, _friend);
        card.OnSetData(Profile, _friend is not null);
    }

    private void Show(bool isRequest)
    {
        var who = Profile;
        (FriendRequestObj.IsActive, Details.IsActive) = (isRequest, !isRequest);
        Write(LvLabel, UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, who.Level));
        Write(NameLabel, ForeignText.Line(who.PlayerName));
        Write(GuildNameLabel, ForeignText.Line(who.GuildName));
        Write(IsOnlineLabel, UIHelper.GetLastLoggedString(who.IsOnline, who.LastLoginDt));
        Write(ArenaPointLabel, ArenaShowUtil.GetArenaName(who.ArenaRank));
        profileItem.SetEnemyProfileInfo(who, ShowPlayerInfo);

        // The whole text is wrapped in the grey colour when the rider is offline: "Ann" becomes
        // "[A2B0AE]Ann[-]".
        void Write(Label label, string text) => label.Text = who.IsOnline ? text : tip.SafeFormat(text);
    }
}
