namespace Game.Lobby;

/// <summary>The ways to open a chest. A completion runs only on success, when the player has seen what was in it.</summary>
public static partial class LobbyArenaBoxUtil
{
    public static void OpenBoxRpc(TimeBox box, Action? completion)
    {
        if (HasRoom()) InventoryRpcHelper.OpenTimeBox(box.Itemuiid, Opened(box, completion,
            static items => AnalyticsUtil.TrackEvent("Recieve_Arena_Box", items)));
    }

    /// <param name="choice">0 pays for the time that is left, 1 spends the buff that opens chests.</param>
    public static void OpenBoxCashRpc(int price, int choice, TimeBox box, Action? completion)
    {
        if (HasRoom()) InventoryRpcHelper.ChangeTimeBox(box.Itemuiid, choice, Opened(box, completion, items =>
        {
            AnalyticsUtil.TrackEvent("Arena_Box", 1, price);
            AnalyticsUtil.TrackEvent("Recieve_Arena_Box_Cash", items);
        }));
    }

    public static void OpenBoxShowAdRpc(TimeBox box, Action? completion)
    {
        if (HasRoom()) InventoryRpcHelper.ShowAdTimeBox(box.Itemuiid, Opened(box, completion));
    }

    public static void OpenBoxStartTimeRpc(TimeBox box, Action? completion) => InventoryRpcHelper.StartTimeBox(box.Itemuiid, failure =>
    {
        if (failure is null) completion?.Invoke();
        else RpcExceptionHandling.ShowCommonPopup(failure);
    });

    /// <param name="completion">Shows the things itself, and hears of a failure too.</param>
    public static void OpenStarBoxRpc(long uiid, Action<List<vt_PlayerItem>?, Exception?> completion) =>
        InventoryRpcHelper.OpenTimeBox(uiid, (items, failure) =>
        {
            if (failure is not null) RequestInventoryFull(failure);
            else AnalyticsUtil.TrackEvent("Recieve_Star_Box", items);
            completion(items, failure);
        });

    /// <summary>Shows what a chest held.</summary>
    public static void RewardTimeBoxItem(int boxItemId, List<vt_PlayerItem>? items, Action? finish)
    {
        if (items is not { Count: > 0 })
        {
            finish?.Invoke();
            return;
        }
        Me.AddNewItems(items);
        ShopGatchyaPopup.Reveal(items, boxItemId, () =>
        {
            LobbyTopHud.FetchBelongings();
            finish?.Invoke();
        });
    }

    /// <summary>When the server finds the bag full, the cached one is out of date.</summary>
    public static void RequestInventoryFull(Exception failure)
    {
        if (!RpcExceptionHandling.HasErrorCode(failure, (int)ContentsErrorCode.InventoryIsFull))
            RpcExceptionHandling.ShowCommonPopup(failure);
        else
            InventoryRpcHelper.GetInventoryItem(another =>
            {
                if (another is not null || HasRoom()) RpcExceptionHandling.ShowCommonPopup(another ?? failure);
            });
    }

    /// <summary>Where there is none, the player has been offered some.</summary>
    private static bool HasRoom() => UIManager.BaseScene.OrNull()?.CheckInventoryFull() != true;

    private static Action<List<vt_PlayerItem>?, Exception?> Opened(
        TimeBox box, Action? completion, Action<List<vt_PlayerItem>?>? note = null) => (items, failure) =>
    {
        if (failure is not null)
        {
            RequestInventoryFull(failure);
            return;
        }
        note?.Invoke(items);
        RewardTimeBoxItem(box.ItemId, items, completion);
        TutorialManager.I.Tell(LessonSignal.CompleteRpc);
    };
}
