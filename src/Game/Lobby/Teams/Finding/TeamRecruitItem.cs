namespace Game.Lobby;

/// <summary>A team's call for riders, in the chat. The player's own has its badge at the right.</summary>
public sealed class TeamRecruitItem : UIScrollListBase
{
    public ProfileItem LeftObj, RightObj;
    public Label Level, Sender, Time, RaidName, Arean, RoomTitle;

    private TeamInviteMessage _message = null!;

    public void OnSetTeamItemData(TeamInviteMessage post)
    {
        _message = post;
        var isOwn = post.PlayerId == Cache.SelectedPlayerid;
        (LeftObj.Owner.IsActive, RightObj.Owner.IsActive) = (!isOwn, isOwn);
        (isOwn ? RightObj : LeftObj).SetProfileInfo("", post.ProfileImage, false, post.ProfileFrame, post.ArenaLevel, post.MyRank,
            isOwn ? null : ShowPlayerInfo);
        Level.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, post.Level);
        (Sender.Text, Time.Text) = (ForeignText.Line(post.PlayerName), $"{post.DateTime:yyyy-MM-dd HH:mm:ss}");
        // The name in the post is in the sender's language, and in colours of his choosing.
        RaidName.Text = LocalSwitch.GetLocalRaidMessage(post.RaidId).Name;
        Arean.Text = $"{ArenaShowUtil.NameOfArena(post.MinArenaLevel)}-{ArenaShowUtil.NameOfArena(post.MaxArenaLevel)}";
        RoomTitle.Text = ForeignText.Line(post.RoomTitle, 48);
    }

    public void GotoTeamRoom() => TeamRoomListItem.Apply(_message.TeamId, _message.RaidId);

    private void ShowPlayerInfo()
    {
        var card = LobbyChatLeftUI.Instance!.TipPlayerInfo;
        card.SetTeamData(_message);
        card.OnSetData(_message.Sender(), false);
    }
}
