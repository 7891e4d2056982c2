namespace Journeys;

/// <summary>Compares what the screens read with what the saved account holds.</summary>
internal static class Books
{
    /// <summary>The account of who has signed in: on this computer, or with the server of the tests.</summary>
    public static OfflineAccount? Saved => TestServer.Running?.Player.Account ?? Rpc.I.LobbyOfflineProxy?.Me;

    /// <summary>None where they agree, and while they may differ: outside the lobby, in a lesson, or with a request under way.</summary>
    public static string? Difference()
    {
        if (!StaysInLobby || LoadingViewerUtil.IsBattleLoading || IsAsking || IsInLesson || IsOpeningBox) return null;
        if (Saved is not { } saved || Cache.Me.SelectedPlayer is not { } rider) return null;
        var held = saved.Find(rider.PlayerId);
        var (shown, kept) = (Entries(Cache.Me.Account, rider, Cache.Me.ListPlayerItem), Entries(saved.Account, held.Player, held.Items));
        return shown.SetEquals(kept) ? null
            : $"The cache has [{string.Join(", ", shown.Except(kept))}] where the account has [{string.Join(", ", kept.Except(shown))}]";
    }

    private static NetworkNevlinController Network => NetOrin2.NevlinController;

    /// <summary>
    /// A battle's start or its matching buys its items, of which the cache hears when the player is back. Between a logout and the title
    /// there is no application object, and asking for it would make a second one.
    /// </summary>
    private static bool StaysInLobby => GameManager.ExistInstance() && GameManager.I.nextSceneType == SceneType.LobbyNew
        && UIManager.I.NowScene == SceneType.LobbyNew
        && !MainStorage.PVPMatchingRoomForm && !Scenes.First<RaidSearchPopup>();

    /// <summary>What a lost call has changed is fetched when the line is back.</summary>
    private static bool IsAsking => UIManager.I.IsLoadingView() || Network.Timers.Count > 0
        || !NetworkNevlinController.IsOffline && !Network.LobbyConnected
        || Enum.GetValues<PacketHolder._PACKET_TYPE_>().SkipLast(1).Any(PacketHolder.I.isPacketSend);

    /// <summary>Purse and bag are fetched when the player has seen what the box held.</summary>
    private static bool IsOpeningBox => Scenes.First<ShopGatchyaPopup>().Alive();

    /// <summary>A lesson stages its goods in the cache, or in one of its own.</summary>
    private static bool IsInLesson => BattleTutorial.I.TutorialStart || TutorialManager.I.IsPlaying;

    private static HashSet<string> Entries(vt_Account account, vt_Player rider, List<vt_PlayerItem> items) =>
    [
        $"{account.Cash} gold bars", $"{rider.Gold} gold",
        .. from item in items
           where item.PlayerId == rider.PlayerId && item.Count > 0
           select $"{item.Count} of item {Novelties.Known(item.ItemId)} as {item.ItemUiid} at level {item.Elv}",
    ];
}
