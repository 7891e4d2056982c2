namespace Game.Lobby;

/// <summary>The ranks of one arena at a time, chosen by its emblem.</summary>
public sealed class ArenaPreviewPopup : BaseDialog
{
    public UIDraggablePanel2 scrollContent;
    /// <summary>The frame around each arena's emblem that shows it chosen.</summary>
    public Sprite[] ArenaIcons = [];
    public Label ArenaNameLabel;

    public override EPopUpType Type => EPopUpType.ArenaPreviewPopup;

    public override void Show()
    {
        base.Show();
        ClickArenaIcon(1);
    }

    public void ClickArenaIcon(int arena)
    {
        foreach (var (i, icon) in ArenaIcons.Index()) icon.Picture = i + 1 == arena ? "row_on" : "row";
        ArenaNameLabel.Text = ArenaShowUtil.TitleOfArena(arena);
        var ranks = l_ArenaRank.List
            .FindAll(row => row.ArenaRankId <= ArenaShowUtil.TopRank && ArenaRanks.ArenaOf(row.ArenaRankId) == arena);
        scrollContent.Fill<ArenaPreviewItem>(ranks.Count, (cell, i) => cell.SetArenaPreviewItem(ranks[i]));
    }
}
