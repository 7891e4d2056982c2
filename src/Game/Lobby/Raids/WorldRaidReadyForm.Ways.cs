namespace Game.Lobby;

/// <summary>The ways into a raid: with strangers, with a team, or in a room that a code opens.</summary>
public sealed partial class WorldRaidReadyForm
{
    public void OnReady()
    {
        if (rootMain!.IsAsking()) return;
        rootMain.ShowPopUpType<BattleSettingPopup>(EPopUpType.BattleSettingPopup).OrNull()
            ?.SetPopup(BattleSettingPopup.eSettingType.RAID, BattleStart);
    }

    public void BattleStart()
    {
        if (Selected is not { } raid || TeamRoomPopup.Hinders() || !checkInvenFull()) return;
        RaidParty.Choose(raid);
        BattleBossRaidRPCHelper.BattleBossRaidMatchRequest(raid.Id, PVEUseItem.Affordable(), failure =>
        {
            if (failure is not null) Refused(failure);
            // Without the popup nobody would hear of the match, and the others would ride without him.
            else if (OpenSearch(EFormType.RaidSearchPopup) == null)
                BattleBossRaidRPCHelper.BattleBossRaidMatchRequestCancel(FetchBelongings);
        });
    }

    public void BattleStartWithCode(string code, int raidId)
    {
        if (l_Raid.Find(raidId) is not { } raid) return;
        RaidParty.Choose(raid);
        BattleBossRaidRPCHelper.EnterPrivateRequest(code, PVEUseItem.Affordable(), (room, failure) =>
        {
            if (failure is not null)
            {
                Refused(failure);
                return;
            }
            Cache.RaidPrivateCode = code;
            if (OpenSearch(EFormType.RaidSearchPopup2) is RaidSearchPopup2 search) search.ShowFinalize(room!);
            else BattleBossRaidRPCHelper.CancelPrivateRequest(code, room!.Key, FetchBelongings);
        });
    }

    public void ClickCodeRaid()
    {
        if (Selected is { } raid && checkInvenFull())
            (rootMain!.ShowFormType(EFormType.TeamFindPopup, false) as TeamFindPopup).OrNull()?.Init(raid.Id);
    }

    public void GotoInven()
    {
        if (this) rootMain!.StartRoutine(rootMain.FadeShowForm(EFormType.InventoryForm, false, null));
    }

    /// <summary>After a team's battle its room opens again.</summary>
    private static void ReturnToTeam()
    {
        Cache.Me.RAID_CHECK = false;
        UIManager.I.ShowLoadingView(false);
        TeamRpcHelper.GetMyTeamInfoRequest((team, failure) =>
        {
            UIManager.I.HideLoadingView();
            MainSceneManager.EnterTeam(team, failure);
        });
    }

    /// <summary>No popup can open while this screen is still being opened.</summary>
    private IEnumerator RideAgain()
    {
        yield return Wait.Until(() => !rootMain!.IsLoadingUI);
        BattleStart();
    }

    /// <summary>True when the bag has room for what the raid brings.</summary>
    private bool checkInvenFull()
    {
        if (!rootMain!.CheckOnlyInvenFull()) return true;
        UIManager.I.ShowLabelOnlyWithUIString(UI_MESSAGE.NoResourcesPopup_01, UI_MESSAGE.RaidBagFull, GotoInven, null,
            E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);
        return false;
    }

    /// <summary>In place of the list of teams, if that is open. None when the player has left this screen.</summary>
    private RaidSearchPopup? OpenSearch(EFormType search)
    {
        if (!this) return null;
        if (rootMain!.IsBasePopup()) rootMain.currentForm!.OnClose();
        return rootMain.ShowFormType(search, false) as RaidSearchPopup;
    }

    private static void FetchBelongings(bool isCancelled, Exception? failure) => LobbyTopHud.FetchBelongings();

    private void Refused(Exception failure)
    {
        RpcExceptionHandling.ShowCommonPopup(failure);
        if (this) RefreshServer(false);
    }
}
