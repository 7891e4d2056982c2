using System.Diagnostics.CodeAnalysis;

namespace Game.Net;

/// <summary>
/// The answers of one service, from the account and the tables. They never save and never undo: see <see cref="LobbyOfflineProxy.Change"/>.
/// They keep no part of the account between calls, since a refusal puts new objects in its place.
/// </summary>
public abstract class LobbyAnswers(LobbyOfflineProxy lobby)
{
    protected LobbyOfflineProxy Lobby => lobby;
    protected OfflineAccount Me => lobby.Me;
    /// <summary>The character in play.</summary>
    protected OfflineCharacter Rider => lobby.Me.Selected;

    protected static int Setting(SystemVariable name, int otherwise = 0) => l_SystemVariable.GetData(name, otherwise);

    protected static Orin2Exception Refuse(ContentsErrorCode code = ContentsErrorCode.InvalidRequest) => Refusal.Of(code);

    protected static void Require([DoesNotReturnIf(false)] bool holds, ContentsErrorCode otherwise = ContentsErrorCode.InvalidRequest) =>
        Refusal.Require(holds, otherwise);

    protected void Spend(ItemSubCategory goods, long amount) => Rider.Spend(goods, amount, Me);

    protected void Pay(ItemSubCategory goods, long amount) => Rider.Pay(goods, amount, Me);

    /// <summary>Into the bag and the balances: for calls whose answer tells the client so.</summary>
    protected List<vt_PlayerItem> Receive(int itemId, int count = 1) => Rider.Receive(itemId, count, Me);

    /// <summary>The battle items that the rider takes along; he buys one of each that he does not have.</summary>
    protected List<int> Provide(List<int>? itemIds)
    {
        foreach (var itemId in itemIds ??= [])
            if (vt_PlayerItem.GetItemCount(itemId, Rider.Items) == 0 && ActionItemHelper.GetProductData(itemId) is { } product)
            {
                Spend(product.MoneyType, product.MoneyAmount);
                Receive(itemId);
            }
        return itemIds;
    }

    /// <summary>Into the mail: for calls after which the client would not know of a fuller bag.</summary>
    protected void Post(int itemId, int count, UI_MESSAGE title, int? about = null) => Rider.Post(itemId, count, Me, title, about);
}
