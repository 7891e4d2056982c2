namespace Game.Ui;

/// <summary>
/// A grid of empty places below a plain scroll view, for objects that the caller has made: those about the view stand in the places, the
/// others wait hidden. Screens take <see cref="UIDraggablePanel2"/>.
/// </summary>
public class InfinityScView : Component
{
    [Filled] private int mCellHeight = 100, mCellWidth = 100, mMaxPerLine = 1;

    /// <summary>Of n places, entry k stands in place k mod n.</summary>
    private readonly List<Transform> mTransList = [];
    private List<SceneObject> mItemList = [];
    private ScrollView mScroll;
    private Transform? mTempItemPlace;
    private Vec2 view, gap;
    /// <summary>The first entry that has a place.</summary>
    private int first;

    public bool IsInit { get; private set; }

    private bool IsVertical => mScroll.Movement == ScrollMovement.Vertical;
    private Vec2 Step => gap + new Vec2(mCellWidth, mCellHeight);

    /// <summary>The gaps are what the cells leave of the view.</summary>
    public void InitSetting(int cellHeight, int cellWidth, int maxPerLine)
    {
        (mCellHeight, mCellWidth, mMaxPerLine) = (cellHeight, cellWidth, maxPerLine);
        Initialize();
    }

    /// <summary>Once; it does nothing outside a scroll view.</summary>
    public void Initialize()
    {
        var scroll = this.Above<ScrollView>(true);
        if (IsInit || scroll == null) return;
        (mScroll, IsInit) = (scroll, true);
        mScroll.Panel.Settle();
        mScroll.Panel.ClipMoved += OnMove;
        var corners = mScroll.Panel.Corners;
        view = Transform.ToLocal(corners[2]) - Transform.ToLocal(corners[0]);
        var (columns, rows) = IsVertical ? (mMaxPerLine, (int)(view.Y / mCellHeight)) : ((int)(view.X / mCellWidth), mMaxPerLine);
        gap = new Vec2(GapOf(view.X - mCellWidth * columns, columns), GapOf(view.Y - mCellHeight * rows, rows));
        mTempItemPlace = MakeHidden("TempPlace", mScroll.Transform);
        for (var i = 0; i < 2 * columns * rows; i++) mTransList.Add(MakeHidden($"{i}", Transform));
        Refresh();

        static float GapOf(float spare, int cells) => (spare <= 1 ? -spare : spare) / (cells + 1);
    }

    /// <summary>Shows these from the start; the list stays the caller's.</summary>
    public void ItemUpdate(List<SceneObject> objects)
    {
        Initialize();
        if (!IsInit) return;
        (mItemList, first) = (objects, 0);
        foreach (var entry in objects) Put(entry.Transform, mTempItemPlace!);
        Refresh();
        mScroll.ResetPosition();
    }

    public void AddItem(SceneObject entry)
    {
        Initialize();
        if (!IsInit) return;
        mItemList.Add(entry);
        Put(entry.Transform, mTempItemPlace!);
        Refresh();
    }

    /// <summary>Gives each place its entry again.</summary>
    public void Refresh()
    {
        for (var entry = first; entry < first + mTransList.Count; entry++)
        {
            var place = mTransList[entry % mTransList.Count];
            var wanted = mItemList.ElementAtOrDefault(entry).OrNull()?.Transform;
            foreach (var other in place.Children.Where(child => child != wanted)) Put(other, mTempItemPlace!);
            if (wanted) Put(wanted, place);
            (place.LocalPosition, place.Owner.IsActive) = (PlaceOf(entry), wanted != null);
        }
        if (IsInit) mScroll.BoundsKnown = false;
    }

    /// <summary>Keeps half a view of places on either side of what is seen.</summary>
    public void UpdatePosition()
    {
        if (!IsInit) return;
        var corners = mScroll.Panel.Corners;
        var centre = Transform.ToLocal((corners[0] + corners[2]) / 2);
        var linesGone = IsVertical ? (PlaceOf(0).Y - centre.Y - view.Y) / Step.Y : (centre.X - PlaceOf(0).X - view.X) / Step.X;
        var wanted = Math.Max(0, Math.Min((int)MathF.Ceiling(linesGone) * mMaxPerLine, mItemList.Count - mTransList.Count));
        if (wanted == first) return;
        first = wanted;
        Refresh();
    }

    /// <summary>Destroys the objects that have no place.</summary>
    public void DestoryTempPlaceItem()
    {
        foreach (var waiting in mTempItemPlace.OrNull()?.Children ?? []) waiting.Owner.DestroyNow();
    }

    public static void InitTransform(Transform t) => (t.LocalPosition, t.LocalEuler, t.LocalScale) = (Vec3.Zero, Vec3.Zero, Vec3.One);

    protected override void OnStarted() => Initialize();

    protected override void OnDestroyed()
    {
        if (mScroll) mScroll.Panel.ClipMoved -= OnMove;
    }

    private void OnMove(Panel panel) => UpdatePosition();

    private Vec3 PlaceOf(int entry)
    {
        var (line, inLine) = Math.DivRem(entry, mMaxPerLine);
        var (column, row) = IsVertical ? (inLine, line) : (line, inLine);
        return new Vec3(Step.X * column - view.X / 2 + mCellWidth / 2 + gap.X, view.Y / 2 - gap.Y - mCellHeight / 2 - Step.Y * row);
    }

    private static void Put(Transform entry, Transform below)
    {
        entry.MoveUnder(below, false);
        InitTransform(entry);
    }

    private static Transform MakeHidden(string name, Transform parent)
    {
        var made = new SceneObject(name) { IsActive = false };
        made.Transform.MoveUnder(parent, false);
        return made.Transform;
    }
}
