namespace Game.Ui;

/// <summary>
/// The list of the lobby. However many entries there are, it has only the rows that fit and one line more; while it scrolls they are filled
/// again for other entries. The screen owns the data, and the list knows only indices. Most screens need <see cref="Fill"/> alone.
/// </summary>
public partial class UIDraggablePanel2 : ScrollView
{
    public delegate void ChangeIndexDelegate(UIListItem item, int index);
    public delegate void NoticeSetIndexHeadtoTail(int headIndex);
    public delegate void NoticeSetIndexTailtoHead(int tailIndex);

    /// <summary>A template of its own, or a hidden object of the screen.</summary>
    public SceneObject? TemplatePrefab;
    /// <summary>Shown while the list is filled with nothing.</summary>
    public SceneObject? Empty;
    /// <summary>Seconds between rows that appear one by one; 0: all at once. Such a list must be filled each time it is shown.</summary>
    public float IntervalDisplayItems;

    private readonly List<UIListItem> mList = [];
    private ChangeIndexDelegate? mCallback;
    private NoticeSetIndexHeadtoTail? mNotiHeadtoTail;
    private NoticeSetIndexTailtoHead? mNotiTailtoHead;
    private bool bRemoveAllItem;
    private StepRoutine? reveal;

    public int ItemCount { get; set; }
    /// <summary>The rows that exist, for entries that follow each other.</summary>
    public IReadOnlyList<UIListItem> ItemList => mList;
    public UIListItem? Head => mList.FirstOrDefault();
    public UIListItem? Tail => mList.LastOrDefault();

    /// <summary>Shows so many entries from the start, or the empty state.</summary>
    /// <param name="fill">Called for a row each time that it comes to show an entry, so it must not count or collect.</param>
    public void Fill<TRow>(int count, Action<TRow, int> fill) where TRow : class
    {
        Init(count, (item, index) => fill(item.Target.Require<TRow>(), index));
        ResetPosition();
    }

    /// <summary>The data has changed: fills the rows again and stays where the player has scrolled to.</summary>
    /// <param name="count">None: as many as before.</param>
    public void Refill(int? count = null)
    {
        if (mCallback is null) return;
        SetCount(count ?? ItemCount);
        MakeRows();
        Renumber(HeadFor(true));
    }

    /// <summary>Like <see cref="Fill"/>, for a list that the player may be reading: it stays where he has scrolled to.</summary>
    public void Renew<TRow>(int count, Action<TRow, int> fill) where TRow : class
    {
        if (mList.Count == 0) Fill(count, fill);
        else
        {
            mCallback = (item, index) => fill(item.Target.Require<TRow>(), index);
            Refill(count);
        }
    }

    public IEnumerable<TRow> Rows<TRow>() where TRow : class => mList.ConvertAll(item => item.Target.Require<TRow>());

    /// <param name="notiHtoT">Told when scrolling has numbered the rows from their head; the other one, from their tail.</param>
    /// <param name="removeAllItem">Else the row objects are used again.</param>
    public void Init(
        int count, ChangeIndexDelegate callback, NoticeSetIndexHeadtoTail? notiHtoT = null, NoticeSetIndexTailtoHead? notiTtoH = null,
        bool removeAllItem = true)
    {
        if (!this || TemplatePrefab == null) return;
        mCallback = callback;
        mNotiHeadtoTail = notiHtoT;
        mNotiTailtoHead = notiTtoH;
        isCentred = false;
        Panel.Settle();
        SetCount(count);
        bRemoveAllItem = removeAllItem || mList.Count == 0;
        if (bRemoveAllItem) RemoveAll();
        MakeRows();
        Renumber(0);
    }

    /// <summary>Makes an object that exists the only row.</summary>
    public void InitDynamicTemplatePrefab(SceneObject? row, ChangeIndexDelegate callback)
    {
        if (!this || row == null) return;
        mList.RemoveAll(item => item.Target == row);
        RemoveAll();
        (TemplatePrefab, mCallback) = (row, callback);
        row.Transform.MoveUnder(Transform, false);
        (row.Transform.LocalEuler, row.Transform.LocalScale, row.Layer) = (Vec3.Zero, Vec3.One, Owner.Layer);
        Panel.Settle();
        SetCount(1);
        Adopt(row);
        Renumber(0);
    }

    /// <summary>More or fewer entries to scroll through; the rows stay as they are.</summary>
    public void SetCount(int count)
    {
        (ItemCount, BoundsKnown) = (Math.Max(0, count), false);
        if (Empty) Empty.IsActive = ItemCount == 0;
        SpringBack(UpdateCurrentPosition);
    }

    public void RemoveAll()
    {
        while (Tail is { } last) Drop(last);
    }

    /// <summary>The entry of this row is gone, and the caller has lowered <see cref="ItemCount"/>: those after it move up.</summary>
    public void RemoveItem(UIListItem item)
    {
        if (!mList.Contains(item)) return;
        var head = Head!.Index;
        if (ItemCount < mMinShowCount) Drop(item);
        SetCount(ItemCount);
        Renumber(head);
    }

    protected override void OnCreated() =>
        Movement = Arrangement == EArrangement.Vertical ? ScrollMovement.Vertical : ScrollMovement.Horizontal;

    protected override void OnEnabled()
    {
        if (IntervalDisplayItems > 0) RemoveAll();
    }

    protected override void OnDestroyed()
    {
        if (Owner) RemoveAll();
    }

    private void MakeRows()
    {
        var count = Math.Min(ItemCount, mMinShowCount);
        while (mList.Count > count) Drop(Tail!);
        while (mList.Count < count) Adopt(TemplatePrefab!.Copy(Transform));
    }

    private void Adopt(SceneObject row)
    {
        row.IsActive = true;
        mList.Add(new UIListItem(row));
    }

    private void Drop(UIListItem item)
    {
        mList.Remove(item);
        if (item.Target) item.Target.DestroyNow();
    }

    private void TestShowListItem()
    {
        if (!bRemoveAllItem) return;
        bRemoveAllItem = false;
        if (IntervalDisplayItems <= 0 || !Owner.InScene) return;
        StopRoutine(reveal);
        reveal = StartRoutine(ShowOneByOne());
    }

    private IEnumerator ShowOneByOne()
    {
        foreach (var item in mList)
        {
            item.ScrollList.OrNull()?.SetActiveCollider(false);
            item.Target.IsActive = false;
        }
        // Scrolling may change the order of the rows meanwhile.
        while (mList.Find(item => !item.IsFaulty && !item.Target.IsActive) is { } next)
        {
            next.Target.IsActive = true;
            yield return Wait.Seconds(IntervalDisplayItems);
        }
        foreach (var item in mList) item.ScrollList.OrNull()?.SetActiveCollider(true);
    }
}
