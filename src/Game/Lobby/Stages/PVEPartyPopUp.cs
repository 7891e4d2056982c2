namespace Game.Lobby;

/// <summary>Asks with whom the player wants to face a giant, and opens the room for it.</summary>
public sealed class PVEPartyPopUp : BaseDialog
{
    private const int c_nToogleGroupID = 41;

    public Toggle[] CheckToggle = [];

    private SummonerGroup partyType = SummonerGroup.Single;
    private l_Stage? _stage;

    public override EPopUpType Type => EPopUpType.PVEPartyPopUp;

    public void UpdateModeData(l_Stage stage) => _stage = stage;

    public void OnSingle() => partyType = SummonerGroup.Single;
    public void OnGuildFriend() => partyType = SummonerGroup.Guild;
    public void OnFriend() => partyType = SummonerGroup.Friend;
    public void OnRandomParty() => partyType = SummonerGroup.Random;
    public void OnNextPlay() => OnClose();

    public void OnEnter()
    {
        if (Toggle.AnyOn(c_nToogleGroupID) == null || _stage is null || !IsShow) return;
        PvERoomRpcHelper.PvEMatchCreate(MatchType.PvERaidBoss, _stage.Id, partyType, [], [], this.Then<MatchRoomInfo>(room =>
        {
            Cache.Status.ListBossRoommUserInfo = room.UserList ?? [];
            OnClose();
        }));
    }

    protected override void OnCreated()
    {
        foreach (var choice in CheckToggle) (choice.Value, choice.Group) = (false, c_nToogleGroupID);
    }
}
