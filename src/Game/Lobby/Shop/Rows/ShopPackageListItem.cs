/*
 * Collects the products of one tab in the order of its view rows, and passes them with a package
 * type to the callback on a press.
 */
namespace Game.Lobby;

public enum ePackageType { Term, type02 }

/// <summary>A tab of packages as a row, which hands its products to whoever lists it.</summary>
public sealed class ShopPackageListItem : UIScrollListBase
{
    public Label TitleLabel, TitleDisableLabel;

    private Action<ePackageType, List<l_Product>>? _ClickCallback;
    private List<l_Product> _ProductList = [];
    private int _Index;

    public void SetData(int tabId, int index, Action<ePackageType, List<l_Product>>? callback)
    {
        // An unknown tab changes nothing: the row keeps its title, products and callback.
        if (l_Tab.Find(tabId) is not { } tab) return;
        TitleLabel.Text = TitleDisableLabel.Text = tab.TabName;
        (_Index, _ClickCallback) = (index, callback);
        SetProductList(tabId);
    }

    public void SetProductList(int tabId) =>
        _ProductList = [.. l_TabView.List.Where(row => row.TabId == tabId).OrderBy(row => row.Order).Select(row => row.Product)];

    /// <summary>
    /// The index given to SetData becomes the package type: 0 is Term, 1 is type02.
    /// </summary>
    public void OnClick() => _ClickCallback?.Invoke((ePackageType)_Index, _ProductList);
}
