namespace Game.Ui;

public partial class Popup_LabelOnlyPopup
{
    public SceneObject _LableType1, _LableType2, _LableType3, _LableType4, _LableType5;
    public Label Label1Basic, Label2Basic, Label3Basic, Label4Basic, Label5Basic;
    public Label LabelTip, LabelTip3, LabelTip4, LabelTip5, LabelPoint3, LabelPoint4, LabelCount5;
    public Picture PriceIcon5;

    /// <summary>The second button of a purchase leads to the shop.</summary>
    private bool isGotoShop;

    /// <summary>With fewer texts than the layout shows, the old body stays.</summary>
    /// <param name="values">
    /// The text, then the point to note (where there is one) and the smaller line. For <see cref="E_LABELSTYLE.LABEL_BUYHASICON"/>: text,
    /// smaller line, price, currency, and whether the second button leads to the shop.
    /// </param>
    public void SetLabeStyle(E_LABELSTYLE style, IReadOnlyList<object>? values)
    {
        isGotoShop = false;
        Label[] labels = style switch
        {
            E_LABELSTYLE.LABEL_ONLY => [Label1Basic],
            E_LABELSTYLE.LABEL_CAPTION => [Label2Basic, LabelTip],
            E_LABELSTYLE.LABEL_POINT => [Label3Basic, LabelPoint3, LabelTip3],
            E_LABELSTYLE.LABEL_BAN => [Label4Basic, LabelPoint4, LabelTip4],
            E_LABELSTYLE.LABEL_BUYHASICON => [Label5Basic, LabelTip5, LabelCount5],
            _ => [],
        };
        var isPurchase = style == E_LABELSTYLE.LABEL_BUYHASICON;
        if (values is not { Count: > 0 } || values.Count < labels.Length + (isPurchase ? 2 : 0)) return;
        for (var i = 0; i < labels.Length; i++) labels[i].Text = values[i].ToString() ?? "";
        if (isPurchase)
        {
            ShowGoods(PriceIcon5, (ItemSubCategory)values[3]);
            isGotoShop = (bool)values[4];
        }
        foreach (var (i, group) in new[] { _LableType1, _LableType2, _LableType3, _LableType4, _LableType5 }.Index())
            group.IsActive = i == (int)style;
    }

    /// <summary>A plain text with OK; the other buttons stay as they are.</summary>
    public void SetStyle(string text, Action? ok)
    {
        SetLabeStyle(E_LABELSTYLE.LABEL_ONLY, [text]);
        PriceButton.IsActive = QuestButton.IsActive = false;
        OkButton.IsActive = true;
        eventFuncYES = ok;
    }

    private static void ShowGoods(Picture icon, ItemSubCategory goods)
    {
        if (UIHelper.GetGoodsAssetName(goods) is { Length: > 0 } name) UIHelper.ShowImage(icon, name);
    }
}
