namespace Journeys;

public class ShopBoxesSheet : ScreenSheet<ShopNewForm>
{
    protected virtual int Tab => 1;

    public override IEnumerator Open()
    {
        ShopDataHelper.OpenShop(ShopDataHelper.GetShopMainTabIndex(Tab));
        yield break;
    }
}

public sealed class ShopWeaponsSheet : ShopBoxesSheet
{
    protected override int Tab => 10;
}

public sealed class ShopClothesSheet : ShopBoxesSheet
{
    protected override int Tab => 11;
}

public sealed class ShopLooksSheet : ShopBoxesSheet
{
    protected override int Tab => 15;
}

public sealed class ShopKeysSheet : ShopBoxesSheet
{
    protected override int Tab => 16;
}

public sealed class ShopProvisionsSheet : ShopBoxesSheet
{
    protected override int Tab => 2;
}

public sealed class ShopGoldSheet : ShopBoxesSheet
{
    protected override int Tab => 8;
}

public sealed class ShopGoldBarsSheet : ShopBoxesSheet
{
    protected override int Tab => 4;
}

public sealed class ShopTodaySheet : ShopBoxesSheet
{
    protected override int Tab => 3;
}

/// <summary>What only a server says of products: limits, times, ribbons and events.</summary>
public class ShopLimitedSheet : ShopBoxesSheet
{
    public override bool IsOnline => true;

    protected override int Tab => 2;

    public override IEnumerator Open()
    {
        yield return Unseen(Wait.Seconds(0.5f));
        var offers = Cache.Me.ShopDisplayResult!.Tables.Find(table => table.TabId == Tab)!.Products;
        (offers[0].Stock, offers[0].Sales, offers[0].InitType) = (5, 2, 3);
        (offers[1].Stock, offers[1].Sales, offers[1].Status) = (1, 1, ProductStatus.SoldOut);
        (offers[2].Limited, offers[2].Ribbon, offers[2].Discount) = (ServerClock.Now.AddHours(30), 1, 50);
        offers[3].EventType = 1;
        yield return base.Open();
    }
}

public sealed class ShopTodayOnlineSheet : ShopLimitedSheet
{
    protected override int Tab => 3;
}

public sealed class ShopBuySheet : DialogSheet<ShopItemBuyPopup>
{
    protected override void Ask() =>
        Made().Init(new() { ProductId = 142, Stock = 3, Sales = 1, Status = ProductStatus.Normal }, null, false);
}

public sealed class ShopRechargeSheet : ScreenSheet<RechargeForm>
{
    public override Type[] Shows => [typeof(RechargeForm), typeof(RechargeDetailTab)];

    public override IEnumerator Open() => Root.AsyncShowFormType(EFormType.RechargeForm, null);
}

public class ExchangeSheet : ScreenSheet<ExchangeForm>
{
    public override Type[] Shows => [typeof(ExchangeForm), typeof(ExchangeEquipTab)];

    public override IEnumerator Open() => Root.AsyncShowFormType(EFormType.ExchangeForm, null);

    protected override void Prepare(OfflineAccount saved) => saved.Selected.Player.FragmentCount = 74;
}

public sealed class ExchangeClothesSheet : ExchangeSheet
{
    public override IEnumerator Open()
    {
        yield return base.Open();
        var page = Shown.Below<ExchangeEquipTab>()!;
        Scenes.Find("Clothes")!.Require<Toggle>().OnClick();
        page.FilterToRight();
    }
}

public sealed class ExchangeQuestionSheet : DialogSheet<ExchangeConfimPopup>
{
    protected override void Prepare(OfflineAccount saved) => saved.Selected.Player.FragmentCount = 74;
    protected override void Ask() => Made().Init(l_Exchange.List[0], null);
}
