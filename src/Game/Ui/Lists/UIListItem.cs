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
    /// <summary>Hidden, since its screen cannot show the entry.</summary>
    public bool IsFaulty { get; private set; }
    public UIScrollListBase? ScrollList { get; private set; }

    /// <summary>Lets the screen fill a row. What fails there costs no other entry: this one is hidden. False then.</summary>
    public static bool Fill(SceneObject row, Action fill)
    {
        try
        {
            fill();
            return true;
        }
        catch (Exception fault)
        {
            row.IsActive = false;
            EngineLog.Write(fault, row.Path);
            return false;
        }
    }

    /// <inheritdoc cref="Fill(SceneObject, Action)"/>
    public void Fill(Action fill)
    {
        if (IsFaulty) target.IsActive = true;
        IsFaulty = !Fill(target, fill);
    }

    public void SetIndex(int index)
    {
        if (index == Index) return;
        Index = index;
        if (ScrollList == null) ScrollList = target.Get<UIScrollListBase>();
        if (ScrollList == null) EngineLog.Write(LogKind.Warning, "UIScrollListBase is NULL!");
        else ScrollList.ListItem = this;
    }
}
