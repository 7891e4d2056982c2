using System.Globalization;

namespace Rules;

public sealed partial class l_InvenTabSize
{
    /// <summary>The slots of an inventory that was extended as often as <paramref name="order"/> says.</summary>
    public static int GetInventorySize(int order)
    {
        var first = l_SystemVariable.List.First(row => row.Id == (int)SystemVariable.InventoryCount).Data;
        return int.Parse(first, CultureInfo.InvariantCulture) + List.Where(row => row.Order <= order).Sum(row => row.TabSize);
    }
}
