namespace Game.Lobby;

/// <summary>Tells of a time in which buying gold bars brings more, and leads to them.</summary>
public sealed class PayWealthPopup : TimedOfferPopup
{
    public override EPopUpType Type => EPopUpType.PayWealthPopup;

    protected override RechargeActivityType Kind => RechargeActivityType.WealthComes;

    public void OnClickGotoShop() => Offer.LeaveForShop(this);
}
