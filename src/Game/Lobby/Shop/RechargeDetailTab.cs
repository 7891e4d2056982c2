/*
 * Takes the known products of one fixed tab and lists them. Show calls Refresh, which fills the
 * rows only when the time check has answered.
 */
namespace Game.Lobby;

/// <summary>The shop's gold bars as it last offered them.</summary>
public sealed class RechargeDetailTab : BaseTab
{
    private const int tabId = 4;

    public UIDraggablePanel2 NormalScroll;

    private List<ShopProduct> lstProducts = [];

    public static bool IsAlive => Live<RechargeDetailTab>.IsAlive;

    public override void Show()
    {
        base.Show();
        // ShopListItemSmall asks IsAlive whether it stands here or in the shop, so this must come
        // before the rows are filled.
        Live<RechargeDetailTab>.Set(this);
        lstProducts = ShopDataHelper.KnownOf(ShopDataHelper.TableOf(tabId));
        Refresh(true);
    }

    public void Refresh(bool scrollAni) => AttendanceRpcHelper.CheckTime(this.Then<DateTime>(_ =>
    {
        if (!scrollAni) return;
        SoundController.I.playOneShot("UI", "UI_Goods_Low", 0);
        NormalScroll.Fill<ShopListItemSmall>(lstProducts.Count, (row, i) => row.SetData(lstProducts[i], tabId));
    }));
}
