/*
 * Resolves a tab's row to its product by Id, throwing when none exists.
 */
namespace Rules;

public sealed partial class l_TabView
{
    public l_Product Product =>
        l_Product.Find(Id) ?? throw new InvalidOperationException($"Tab {TabId} shows product {Id}, which does not exist.");
}
