namespace Journeys;

/// <summary>An offer, for a player who has a store.</summary>
public abstract class OfferSheet<T> : DialogSheet<T> where T : BaseDialog
{
    public override bool IsOnline => true;

    protected override void Ask() => Made();

    protected override void Prepare(OfflineAccount saved) => TestStore.Open();

    protected static RechargeActivityInfo Begun(RechargeActivityType kind) => new()
    {
        RechargeActivityId = Offer.RowsOf(kind)[0].Id, ActivityStatus = Offer.Running, BeginTime = ServerClock.Now.AddMinutes(-95),
    };
}

public sealed class OfferFirstSheet : OfferSheet<PayFirstPopup>;

public sealed class OfferGrowthSheet : OfferSheet<PayGrowUpBoxPopup>;

public class OfferMountSheet : OfferSheet<PayMountBoxPopup>;

public sealed class OfferMountDetailSheet : OfferMountSheet
{
    protected override void Ask()
    {
        base.Ask();
        Shown.ShowDetailPopup(vt_PlayerItem.CreateItem(0, 1052, 1, isFirst: false)!);
    }
}

public sealed class OfferPushSheet : OfferSheet<PayPushPopup>
{
    protected override void Ask()
    {
        base.Ask();
        Shown.Init(Begun(RechargeActivityType.Push));
    }
}

public sealed class OfferWealthSheet : OfferSheet<PayWealthPopup>
{
    protected override void Ask()
    {
        base.Ask();
        Shown.Init(Begun(RechargeActivityType.WealthComes));
    }
}

/// <summary>The main screen with the signs of the offers.</summary>
public sealed class OfferSignsSheet : LobbySheet
{
    public override bool IsOnline => true;

    protected override void Prepare(OfflineAccount saved) => TestStore.Open();
}

public sealed class OfferGoldBarsSheet : PromptSheet<ShopNewForm>
{
    public override bool IsOnline => true;

    protected override void Ask() => ShopDataHelper.OpenShop(ShopDataHelper.GetShopMainTabIndex(DirectType.Cash));

    protected override void Prepare(OfflineAccount saved) => TestStore.Open();
}

public sealed class OfferRechargeSheet : EventSheet
{
    protected override string Kind => "CumulativeRecharge";
}
