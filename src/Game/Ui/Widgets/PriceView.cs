namespace Game.Ui;

/// <summary>What something costs: the sign of a currency and a sum, or words in their place. Templates: Price, ButtonPrice.</summary>
public class PriceView : Component
{
    public GameUITexture Coin;
    /// <summary>What is to be paid, and struck out before it what it was.</summary>
    public Label Sum, Before;
    /// <summary>Of the sum when the player has too little.</summary>
    public Colour Lacking;

    private Colour? plain;

    /// <param name="before">The price without its discount; shown when it is higher.</param>
    public void Show(ItemSubCategory goods, long price, long before = 0)
    {
        if (price <= 0) Show(UIHelper.GetLocalSwitchUI(UI_MESSAGE.JustFree));
        else Show(UIHelper.GetGoodsAssetName(goods), price, before, UIHelper.IsEnoughGoods(goods, price));
    }

    /// <summary>A price in something that is no currency.</summary>
    /// <param name="icon">Its picture, as the tables name it.</param>
    public void Show(string icon, long price, long before = 0, bool canPay = true)
    {
        Show(UIHelper.TextCommaFormat(price));
        UIHelper.ReplaceImage(Coin, icon);
        (Coin.Owner.IsActive, Before.Owner.IsActive) = (icon != "", before > price);
        Before.Text = UIHelper.TextCommaFormat(before);
        if (!canPay) Sum.Colour = Lacking;
    }

    /// <summary>A store's own price, or why it cannot be bought.</summary>
    public void Show(string words)
    {
        (Sum.Text, Sum.Colour) = (words, plain ??= Sum.Colour);
        Coin.Owner.IsActive = Before.Owner.IsActive = false;
    }
}
