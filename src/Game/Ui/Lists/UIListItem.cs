namespace Game.Ui;

/// <summary>A link in the chain of a list's rows.</summary>
public class ListItemBase
{
    public ListItemBase? Prev, Next;
}

/// <summary>A row object of a list, and the entry that it shows at the moment.</summary>
public sealed class UIListItem(SceneObject target) : ListItemBase
{
    public int Index { get; private set; } = -1;
    public SceneObject Target => target;
    /// <summary>Hidden, since its entry could not be shown.</summary>
    public bool IsFaulty { get; set; }
    public UIScrollListBase? ScrollList { get; private set; }

    public void SetIndex(int index)
    {
        if (index == Index) return;
        Index = index;
        if (ScrollList == null) ScrollList = target.Get<UIScrollListBase>();
        if (ScrollList == null) EngineLog.Write(LogKind.Warning, "UIScrollListBase is NULL!");
        else ScrollList.ListItem = this;
    }
}
