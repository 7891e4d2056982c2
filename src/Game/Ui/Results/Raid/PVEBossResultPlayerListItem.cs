namespace Game.Ui;

/// <summary>A rider's row on the result of a raid.</summary>
public sealed class PVEBossResultPlayerListItem : Component
{
    /// <summary>Marks the player's own row.</summary>
    public SceneObject listMeSprite;
    public Label rank234Label, NameLabel, levelLabel, myGuildLabel, DamageLabel;
    public Slider Share;
    public SceneObject friendButton;
    public ProfileItem profile;
    public EmoticonChat emotionChat;

    public c_BattlePlayer? player { get; private set; }

    public void UpdateInfo(RaidShare share)
    {
        var rider = player = share.Rider;
        var isMe = listMeSprite.IsActive = rider.accountId == Cache.Me.Account.AccountId;
        if (isMe) profile.SetMyProfileInfo();
        else profile.SetEnemyProfileInfo(rider.profile);
        friendButton.IsActive =
            !isMe && rider.IsRealPlayer && !Cache.Me.ListFriend.Exists(friend => friend.FriendPlayerId == rider.playerId);
        NameLabel.Text = UIHelper.GetNationalAthleteName(rider.profile?.NationalAthlete ?? 0, rider.playerName);
        myGuildLabel.Text = ForeignText.Line(rider.profile?.GuildName);
        levelLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, rider.playerLevel);
        rank234Label.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.RankCount_001, share.Rank);
        (DamageLabel.Text, Share.Value) = (UIHelper.GetLocalSwitchUI(UI_MESSAGE.RaidDameageNum, share.Percent), share.Percent / 100f);
    }

    /// <summary>He is asked once, whatever he or the server answers.</summary>
    public void OnRequestFriendButton() =>
        FriendActions.Propose(player!.accountId, player.playerId, player.playerName, HideFriendButton, HideFriendButton);

    protected override void OnCreated() => emotionChat.Init();

    private void HideFriendButton()
    {
        if (this) friendButton.IsActive = false;
    }
}
