namespace Game.Ui;

/// <summary>A dialog with a list of choices at its left, whose rows are <see cref="LeftListItem"/>.</summary>
public abstract class BaseLeftListDialog : BaseDialog
{
    public UIDraggablePanel2 scrollView;

    /// <summary>The chosen entry; -1: none yet.</summary>
    public int selectNum { get; protected set; } = -1;
    /// <summary>The row that showed the chosen entry last.</summary>
    public LeftListItem? selectItem { get; set; }

    public virtual void RefreshScrollView() { }

    /// <summary>A row was pressed.</summary>
    public virtual void RefreshSelectItem(LeftListItem? item)
    {
        if (item == null || item.ListItem is not { Index: var index }) return;
        if (index != selectNum && selectItem) selectItem.ReleaseItem();
        (selectItem, selectNum) = (item, index);
    }
}
