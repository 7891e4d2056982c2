namespace Game.Ui;

/// <summary>
/// One column of equal rows below a plain scroll view. The first and the last entry keep their rows, which give the view its length;
/// the rows between them are used again. Screens take <see cref="UIDraggablePanel2"/>.
/// </summary>
public class AdvenceListContent : Component
{
    public float cellHeight = 100;
    /// <summary>Spare rows beyond each end of the view.</summary>
    public int dumpItemN = 2;
    public BaseListItem? item;
    public Vec3 offset;

    private readonly List<BaseListItem> itemList = [];
    private List<object> dataList = [];
    private BaseListItem? fItem, lItem;
    private Transform? area;
    private float listZeroOffsetY;
    private int _index;
    private bool isDue;

    /// <summary>The entry that was last jumped to.</summary>
    public int index
    {
        get => _index;
        set
        {
            if (value == _index || fItem == null) return;
            _index = Math.Clamp(value, 0, dataList.Count);
            ResetPosition();
            scrollView.MoveRelative(new Vec3(0, cellHeight * _index));
            scrollView.UpdatePosition();
        }
    }

    private ScrollView scrollView => Transform.Parent!.Require<ScrollView>();

    /// <summary>The rows are made at once, or when the list is next shown. An empty list leaves the old entries, without rows.</summary>
    public void setData(List<object> entries)
    {
        init();
        itemClear();
        if (entries.Count == 0 || item == null) return;
        (dataList, _index, isDue) = (entries, 0, true);
        if (Owner.InScene) Build();
    }

    public int GetDataLength() => dataList.Count;

    /// <summary>Between the first and the last one, it counts rows, whatever entries they show.</summary>
    public BaseListItem? GetItem(int i) => i == 0 ? fItem : i + 1 == dataList.Count ? lItem : itemList.ElementAtOrDefault(i - 1);

    public BaseListItem[] getItemList() => [.. itemList.Prepend(fItem).Append(lItem).OfType<BaseListItem>()];

    public void ResetPosition()
    {
        scrollView.ResetPosition();
        listZeroOffsetY = scrollView.Panel.ClipOffset.Y;
    }

    public void itemClear()
    {
        foreach (var row in getItemList()) row.Owner.DestroyNow();
        itemList.Clear();
        (fItem, lItem, isDue) = (null, null, false);
    }

    protected override void OnStarted() => init();

    /// <summary>Each middle row has every n-th entry, and shows the one of them that lies about the view.</summary>
    protected override void OnLateFrame()
    {
        if (isDue) Build();
        var rows = itemList.Count;
        if (rows == 0) return;
        var top = (int)((listZeroOffsetY - scrollView.Panel.ClipOffset.Y) / cellHeight);
        var first = Math.Clamp(top - dumpItemN, 1, dataList.Count - 1 - rows);
        for (var entry = first; entry < first + rows; entry++)
            if (itemList[(entry - 1) % rows] is var row && row.itemIndex != entry) Show(row, entry);
    }

    private void init()
    {
        if (area) return;
        area = new SceneObject("AREA").Transform;
        area.MoveUnder(Transform, false);
        Transform.LocalPosition = Vec3.Zero;
        this.GetOrAdd<DragForwarder>().Target = scrollView;
        scrollView.Stopped.Add(allItemStoped);
    }

    private void Build()
    {
        isDue = false;
        scrollView.Panel.Settle();
        var view = scrollView.Panel.Clip ?? default;
        area!.LocalPosition = new Vec3(view.X, view.Top);
        var itemN = Math.Min((int)MathF.Ceiling(view.Height / cellHeight) + 2 * dumpItemN + 2, dataList.Count);
        fItem = MakeRow(0);
        for (var i = 1; i < itemN - 1; i++) itemList.Add(MakeRow(i));
        if (itemN > 1) lItem = MakeRow(dataList.Count - 1);
        ResetPosition();
        var dragArea = this.GetOrAdd<BoxCollider>();
        (dragArea.Centre, dragArea.Size) = (scrollView.ContentBounds.Centre, scrollView.ContentBounds.Size);
        allItemStoped();
    }

    private BaseListItem MakeRow(int entry)
    {
        var row = item!.Owner.Copy(area).Require<BaseListItem>();
        (row.Transform.LocalScale, row.Owner.IsActive) = (Vec3.One, true);
        Show(row, entry);
        return row;
    }

    private void Show(BaseListItem row, int entry)
    {
        row.Transform.LocalPosition = offset - new Vec3(0, cellHeight * entry);
        row.OnSetItemData(entry, dataList[entry]);
    }

    private void allItemStoped()
    {
        foreach (var row in getItemList()) row.OnStopedList();
    }
}
