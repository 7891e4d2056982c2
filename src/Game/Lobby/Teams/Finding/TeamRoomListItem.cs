/*
 * Draws one team per list row and sends the player's request to join it. ApplyTeam first refuses a
 * full team, or one that this row has asked lately, then goes through the static Apply, which a
 * recruiting post in the chat uses too. OnFrame lets the row ask again after a while.
 */
namespace Game.Lobby;

/// <summary>A team in the list: its raid, its riders, and the button that asks to join.</summary>
public sealed class TeamRoomListItem : UIScrollListBase
{
    private const int AskedAlready = 36883;
    private const float SecondsBetweenAsking = 10;

    public Picture Giant;
    public Label TitleLabel, HomeOwnerLabel;
    public ProfileItem[] profileItem = [];
    public SceneObject ApplySprite, NoApplySprite;

    private vNewPrivateRaidRoom _room = null!;
    /// <summary>The row may show another team by now.</summary>
    private long askedTeam;
    private float curtime;

    /// <summary>
    /// A missing user list compares as false, so such a team counts as open.
    /// </summary>
    private bool IsFull => _room.Users?.Count >= RaidParty.Places;

    /// <summary>From a list or from a post; who has a team already is led back to it.</summary>
    public static void Apply(long teamId, int raidId, Action? asked = null)
    {
        if (TeamBackRoom.Instance is var bar && bar)
        {
            bar.BackRoom();
            SimpleToastPopup.Tell(UI_MESSAGE.TeamHasOne);
            return;
        }
        TeamRpcHelper.ApplyEnterRoomRequest(teamId, raidId, (isAsked, _) =>
        {
            if (!isAsked) return;
            asked?.Invoke();
            SimpleToastPopup.Tell(UI_MESSAGE.SuccessfulApplication);
        });
    }

    public void OnSetItemData(vNewPrivateRaidRoom room)
    {
        _room = room;
        var users = room.Users ?? [];
        UIHelper.LoadTexture(Giant, l_Raid.Find(room.RaidId)?.IconAssetName ?? "", WorldRaidReadyForm.Pictures);
        TitleLabel.Text = LocalSwitch.GetLocalRaidMessage(room.RaidId).Name;
        HomeOwnerLabel.Text = users.Find(RaidUsers.IsOwner)?.ShownName() ?? "";
        foreach (var (i, badge) in profileItem.Index())
        {
            badge.Owner.IsActive = i < users.Count;
            users.ElementAtOrDefault(i)?.ShowOn(badge);
        }
        (ApplySprite.IsActive, NoApplySprite.IsActive) = (!IsFull, IsFull);
    }

    public void ApplyTeam()
    {
        // Kept for the reply: the row may show another team by then, and the block must hit the
        // one that was asked.
        var teamId = _room.TeamId;
        if (IsFull) UIManager.I.Tell(UI_MESSAGE.TeamIsFull);
        else if (askedTeam == teamId) TeamTexts.Refuse(AskedAlready);
        else Apply(teamId, _room.RaidId, () => askedTeam = teamId);
    }

    protected override void OnFrame()
    {
        // Id 0 blocks no team. A request does not restart the count: asked at second 7, a team is
        // free again about 3 seconds later.
        if ((curtime += Clock.FrameTime) > SecondsBetweenAsking) (askedTeam, curtime) = (0, 0);
    }
}
