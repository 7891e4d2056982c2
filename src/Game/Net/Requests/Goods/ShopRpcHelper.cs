namespace Game.Net;

using static LobbyRequest;
using static PacketHolder._PACKET_TYPE_;

/// <summary>The shop's tables, and what is bought there for the game's own money.</summary>
public static class ShopRpcHelper
{
    /// <summary>The screen stays covered until the callback has shown what came.</summary>
    private static readonly LobbyRequest Covered = WithView.PopupInstead() with { HidesLast = true };
    private static readonly LobbyRequest Purchase = Covered.OneOf(SHOP_BUY) with { MarksNew = true };

    private static ShopRpc.Client Client => Rpc.I.ShopRpc;

    public static void ProductDisplays(Action<ShopDisplayResult?, Exception?>? callback = null) =>
        Plain.WithPopup().Repeatable(SHOP_DISPLAY).Send(end => Client.ProductDisplays(end), callback, display =>
        {
            display.Tables ??= Cache.Me.ShopDisplayResult?.Tables ?? [];
            Cache.Me.ShopDisplayResult = display;
        });

    public static void Buy(int productId, Action<ShopResult?, Exception?>? callback = null) =>
        Purchase.Send(end => Client.Buy(productId, end), callback, bought => Cache.Me.Take(bought.Account, bought.Player));

    /// <summary>The player has looked at the tab.</summary>
    public static void TableApproach(int TabId, Action<Exception?>? callback = null) =>
        Plain.PopupInstead().OneOf(SHOP_TAB).Send(end => Client.TableApproach(TabId, end), callback);

    public static void TableRefresh(int TabId, Action<ShopTable?, Exception?>? callback = null) =>
        Plain.PopupInstead().OneOf(SHOP_TAB_REFRESH).Send(end => Client.TableRefresh(TabId, end), callback);

    public static void HaveNotBought(int TabId, int startDate, bool isTabDetected, Action<bool>? callback = null) =>
        Plain.WithPopup().OneOf(SHOP_HAVENOTBOUGHT).Ask(end => Client.HaveNotBought(TabId, startDate, isTabDetected, end), callback);

    public static void GetFreeGachaList(Action<List<vt_PlayerFreeGacha>?, Exception?>? callback = null) =>
        Covered.Send(end => Client.GetFreeGachaList(end), callback, draws => Cache.Me.FreeGachaInfoList = draws);
}
