/*
 * Fills the block of one skill tab: SetData puts an item for each row into the grid, then makes
 * the widget tall enough for the lines they take.
 */
namespace Game.Lobby;

/// <summary>The skills of one tab of the tree, under its name.</summary>
public sealed class BattleSkillGroupListItem : Component
{
    private const int TitleHeight = 50;

    public Widget Widget;
    public Label TitleLabel;
    public Grid Grid;
    public SceneObject Prefabs;

    public void SetData(int tab, List<l_StatOptionGroup> rows)
    {
        if (rows.Count == 0) return;
        TitleLabel.Text = LocalSwitch.GetLocalSkillTabMessage(tab).TabName;
        foreach (var row in rows)
            SceneObjectAllocator.Allocate(Prefabs, Grid.Transform)!.Require<BattleSkillSettingListItem>().SetData((StatOption)row.StatType);
        Widget.Size = new(Widget.Size.X, GetLineCount(rows.Count) * Grid.Cell.Y + TitleHeight);
        Grid.Arrange();
    }

    /// <summary>
    /// Rounds up, so 7 skills at 3 per line give (7 + 2) / 3 = 3 lines; a PerLine of 0 counts as
    /// one line.
    /// </summary>
    private int GetLineCount(int count) => Grid.PerLine == 0 ? 1 : (count + Grid.PerLine - 1) / Grid.PerLine;
}
