namespace Game.Lobby;

/// <summary>Whom to write to: a friend, a member of the guild, or anyone by his name.</summary>
public sealed class PostSendTab : BaseTab
{
    private const int MostMembers = 300;

    public TextInput NameInput;
    public UIDraggablePanel2 Friends, Members;
    /// <summary>One of them is shown.</summary>
    public SceneObject Online, Offline;

    public override void Show()
    {
        base.Show();
        (Online.IsActive, Offline.IsActive) = (!NetworkNevlinController.IsOffline, NetworkNevlinController.IsOffline);
        if (Offline.IsActive) return;
        FriendRpcHelper.GetFriendList(
            this.Then<List<FriendPresence>>(friends => ShowRiders(Friends, friends.Select(friend => friend.Profile), null)));
        ShowRiders(Members, [], null);
        if (Cache.Me.GetSelectedGuildInfo() is not { } guild) return;
        GuildRpcHelper.GetGuildMembers(guild.GuildId, false, 0, MostMembers,
            this.ThenQuietly<List<vt_GuildMember>>(members => ShowRiders(Members, members.Select(member => member.Profile), guild.Name)));
    }

    public void OnPostShow()
    {
        if (NameInput.Value.Trim() is { Length: > 0 } name) PostSendPopUp.Open(name);
        else
            UIManager.I.ShowLabelOnlyPopup("", LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.POST_SENDNAME_ERROR),
                E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);
    }

    private void ShowRiders(UIDraggablePanel2 list, IEnumerable<vt_Profile?> profiles, string? guildName)
    {
        var riders = profiles.OfType<vt_Profile>().Where(rider => rider.PlayerId != Cache.SelectedPlayerid).ToList();
        list.Fill<Post_FriendItem>(riders.Count, (row, i) => row.Show(riders[i], guildName, name => NameInput.Value = name));
    }
}
