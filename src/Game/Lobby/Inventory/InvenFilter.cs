namespace Game.Lobby;

/// <summary>How one tab of the bag was sorted, filtered and scrolled when the player left it.</summary>
public sealed class InvenFilter
{
    public int sortQual, sortGrade, sortLevel;
    public ItemSubCategory filter;

    /// <summary>The same choice, as its control counts.</summary>
    public int filterUiValue;

    /// <summary>The first place of the list that was in view.</summary>
    public int offsetIndex;

    public static InvenFilter New(int sortQual, int sortGrade, int sortLevel, ItemSubCategory filter, int filterUiValue) =>
        new() { sortQual = sortQual, sortGrade = sortGrade, sortLevel = sortLevel, filter = filter, filterUiValue = filterUiValue };
}
