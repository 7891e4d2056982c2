namespace Game.Tests;

/// <summary>A piece on the anvil, before the server of the tests, which is slow, refuses and fails on demand.</summary>
public abstract class ForgeTest : InLobbyTest
{
    /// <summary>Of rank 1; the ids of the higher ranks follow.</summary>
    protected const int Bow = 21019, Horn = 501, Wax = 531;

    protected readonly vt_PlayerItem piece;

    protected ForgeTest()
    {
        piece = Give(Bow);
        // A new rider has spare bows of his own.
        LockAllBut(piece);
    }

    protected OfflineCharacter Rider => Player.Rider;
    protected vt_PlayerItem Held => Rider.Item(piece.ItemUiid);
    protected static string? Message => Box.OrNull()?.Label1Basic.Text;
    protected static Popup_LabelOnlyPopup? Box => OpenBox();

    protected vt_PlayerItem Give(int itemId, int count = 1)
    {
        var item = Rider.Give(itemId, count, Player.Account);
        if (item.IsEquipment) item.Quality = (int)ItemQuality.Rank_C;
        return item;
    }

    protected void GiveMaterials()
    {
        Give(Horn, 20);
        Give(Wax, 20);
    }

    protected void LockAllBut(params vt_PlayerItem[] kept)
    {
        foreach (var item in Rider.Items) item.IsLocked = item.IsEquipment && !kept.Any(one => one.ItemUiid == item.ItemUiid);
    }

    protected ItemEnchantForm Enchanting() => Bench<ItemEnchantForm>(EFormType.ItemEnchantForm, piece);
    protected ItemAdvancementForm Evolving(vt_PlayerItem? item = null) =>
        Bench<ItemAdvancementForm>(EFormType.ItemAdvancementForm, item ?? piece);

    protected void Finish(ForgeForm form) => Host.Until(() => !form.IsBusy, "the smith");

    private T Bench<T>(EFormType type, vt_PlayerItem item) where T : ForgeForm
    {
        Server.SignIn();
        var form = Open<T>(type);
        form.Take(Cache.Me.ListPlayerItem.Find(owned => owned.ItemUiid == item.ItemUiid));
        Pass(0.5f);
        return form;
    }
}
