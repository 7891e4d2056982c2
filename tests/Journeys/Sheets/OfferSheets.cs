namespace Journeys;

/// <summary>An offer, for a player who has a store.</summary>
public abstract class OfferSheet<T>(EPopUpType type) : ScreenSheet<T> where T : BaseDialog
{
    public override bool IsOnline => true;

    public override IEnumerator Open()
    {
        Root.ShowPopUpType(type);
        yield break;
    }

    protected override void Prepare(OfflineAccount saved) => TestStore.Open();

    protected static RechargeActivityInfo Begun(RechargeActivityType kind) => new()
    {
        RechargeActivityId = Offer.RowsOf(kind)[0].Id, ActivityStatus = Offer.Running, BeginTime = ServerClock.Now.AddMinutes(-95),
    };
}

public sealed class OfferFirstSheet() : OfferSheet<PayFirstPopup>(EPopUpType.PayFirstPopup);

public sealed class OfferGrowthSheet() : OfferSheet<PayGrowUpBoxPopup>(EPopUpType.PayGrowUpBoxPopup);

public class OfferMountSheet() : OfferSheet<PayMountBoxPopup>(EPopUpType.PayMountBoxPopup);

public sealed class OfferMountDetailSheet : OfferMountSheet
{
    public override IEnumerator Open()
    {
        yield return base.Open();
        Shown.ShowDetailPopup(vt_PlayerItem.CreateItem(0, 1052, 1, isFirst: false)!);
    }
}

public sealed class OfferPushSheet() : OfferSheet<PayPushPopup>(EPopUpType.PayPushPopup)
{
    public override IEnumerator Open()
    {
        yield return base.Open();
        Shown.Init(Begun(RechargeActivityType.Push));
    }
}

public sealed class OfferWealthSheet() : OfferSheet<PayWealthPopup>(EPopUpType.PayWealthPopup)
{
    public override IEnumerator Open()
    {
        yield return base.Open();
        Shown.Init(Begun(RechargeActivityType.WealthComes));
    }
}

/// <summary>The main screen with the signs of the offers.</summary>
public sealed class OfferSignsSheet : LobbySheet
{
    public override bool IsOnline => true;

    protected override void Prepare(OfflineAccount saved) => TestStore.Open();
}

public sealed class OfferGoldBarsSheet : ScreenSheet<ShopNewForm>
{
    public override bool IsOnline => true;

    public override IEnumerator Open()
    {
        ShopDataHelper.OpenShop(ShopDataHelper.GetShopMainTabIndex(DirectType.Cash));
        yield break;
    }

    protected override void Prepare(OfflineAccount saved) => TestStore.Open();
}

public sealed class OfferRechargeSheet : EventSheet
{
    protected override string Kind => "CumulativeRecharge";
}
