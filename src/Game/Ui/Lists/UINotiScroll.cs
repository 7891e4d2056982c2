namespace Game.Ui;

/// <summary>
/// A ticker in a clipping panel: each entry comes in from beyond the edge and pushes the oldest one out, whose row is used again.
/// Hidden, it rests, and goes on where it was.
/// </summary>
public sealed class UINotiScroll : Component
{
    public enum ScrollMovement { Vertical, Horizontal }

    public ScrollMovement Movement;
    /// <summary>After the last entry the first one comes again, if they are too many for the window.</summary>
    public bool Loop;
    public bool FillFromTop;
    public int CellWidth, CellHeight;
    /// <summary>Units a second.</summary>
    public float MovingSpeed = 400;
    public SceneObject TemplatePrefab;

    /// <summary>The oldest first.</summary>
    private readonly List<UIListItem> mItemList = [];
    private Action<UIListItem, int>? mCallback;
    /// <summary>The next entry, how many there are, and how many wait for their turn.</summary>
    private int mCount, mCountSaving, waiting;
    private float wayLeft;

    private bool IsHorizontal => Movement == ScrollMovement.Horizontal;
    private Vec3 Axis => IsHorizontal ? new(1, 0, 0) : new(0, 1, 0);
    private Rect View => this.Require<Panel>().Clip!.Value;
    private float Length => IsHorizontal ? View.Size.X : View.Size.Y;
    private int Cell => IsHorizontal ? CellWidth : CellHeight;
    private int RowsInView => (int)(Length / Cell);

    /// <param name="fill">Shows the entry of that index in a row.</param>
    public void Init(Action<UIListItem, int> fill, int count)
    {
        foreach (var row in mItemList) row.Target.DestroyNow();
        mItemList.Clear();
        var first = Math.Min(count, RowsInView);
        mCallback = fill;
        mCount = 0;
        mCountSaving = count;
        waiting = count - first;
        wayLeft = 0;
        for (var i = 0; i < first; i++) ShowNext((FillFromTop ? RowsInView : first) - 1 - i);
        if (waiting > 0) AddWaiting();
    }

    /// <summary>There is one more entry.</summary>
    public void Add()
    {
        if (!this) return;
        waiting++;
        if (wayLeft <= 0) AddWaiting();
    }

    protected override void OnFrame()
    {
        if (wayLeft <= 0) return;
        var step = Math.Min(wayLeft, Clock.FrameTime * MovingSpeed);
        foreach (var row in mItemList) row.Target.Transform.LocalPosition += Axis * step;
        if ((wayLeft -= step) > 0) return;
        if (waiting == 0 && Loop) (mCount, waiting) = (0, mCountSaving);
        if (waiting > 0) AddWaiting();
    }

    private void AddWaiting()
    {
        waiting--;
        var freeCell = FillFromTop ? RowsInView - 1 - mItemList.Count : -mItemList.Count;
        ShowNext(Math.Max(freeCell, -1));
        if (freeCell < 0) wayLeft = Cell;
    }

    /// <param name="cell">Counted from the edge where entries come in; -1 lies beyond it.</param>
    private void ShowNext(int cell)
    {
        var row = mItemList.Count > RowsInView ? mItemList[0] : new(TemplatePrefab.Copy(Transform));
        mItemList.Remove(row);
        mItemList.Add(row);
        row.SetIndex(mCount);
        row.Fill(() => mCallback?.Invoke(row, mCount));
        mCountSaving = Math.Max(mCountSaving, ++mCount);
        var place = row.Target.Transform;
        place.LocalPosition = new Vec3(View.Centre.X, View.Centre.Y, place.LocalPosition.Z) + Axis * ((cell + 0.5f) * Cell - Length / 2);
    }
}
