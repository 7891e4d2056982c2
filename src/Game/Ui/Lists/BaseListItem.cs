namespace Game.Ui;

/// <summary>A row of an <see cref="AdvenceListContent"/>.</summary>
public class BaseListItem : Component
{
    public int itemIndex { get; private set; } = -1;

    /// <summary>The list has come to rest: the time for what is too slow while it scrolls.</summary>
    public virtual void OnStopedList() { }

    public virtual void OnSetItemData(int index, object data) => itemIndex = index;
}
