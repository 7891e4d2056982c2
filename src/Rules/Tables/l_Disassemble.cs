namespace Rules;

public sealed partial class l_Disassemble
{
    /// <summary>What an item breaks into, or null.</summary>
    public static l_Disassemble? GetDisassembleData(vt_PlayerItem targetItem) => List.Find(row => row.ItemId == targetItem.ItemId);

    /// <summary>One entry for each item, null where it does not break.</summary>
    public static List<l_Disassemble?> GetDisassembleDataList(List<vt_PlayerItem> targetItems) =>
        targetItems.ConvertAll(GetDisassembleData);

    public static bool Disassembleable(vt_PlayerItem item) => GetDisassembleData(item) is not null;
}
