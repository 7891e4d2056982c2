namespace Game.Battle;

/// <summary>
/// The spots of a large monster that open for a while and hurt more. Each belongs to a breakable part, counted from 1; its collider is
/// a child of the object that is shown.
/// </summary>
public sealed class PlayerPveWeakPoint : Component
{
    private const string Effect = "FX_Weak";

    public MonsterColliderWeakData[] weakPointData = [];

    private readonly List<SceneObject> shown = [];
    private readonly List<MarkEffect?> effects = [];

    /// <summary>Empty before <see cref="OnInitialize"/> and after the battle.</summary>
    public List<MonsterColliderWeakData> WeakPointDataInUse { get; } = [];

    public SceneObject? AnyActiveWeakPointGO => shown.FirstOrDefault();

    /// <summary>Also settles which part carries this battle's drawn weak point.</summary>
    public void OnInitialize(l_Monster monster)
    {
        WeakPointDataInUse.Clear();
        WeakPointDataInUse.AddRange(weakPointData.Where(point => point.Use));
        MarkEffect.Preload(Effect, this);
        Cache.Room.RandomPveWeakInpartsPoint = monster.PartsWeakInUse.ElementAtOrDefault(Cache.Room.RandomPveWeakPoint);
    }

    /// <summary>Shows those of one part in place of whatever was shown.</summary>
    public void CreateWeakPoint(int partsIndex)
    {
        ClearWeakPoint();
        foreach (var point in FindPveWeakPointCollider(partsIndex))
        {
            shown.Add(ObjectOf(point));
            shown[^1].IsActive = true;
            effects.Add(MarkEffect.Show(Effect, this, point.Collider));
        }
    }

    public void ClearWeakPoint()
    {
        foreach (var point in shown) point.IsActive = false;
        shown.Clear();
        foreach (var effect in effects) effect.OrNull()?.Hide();
        effects.Clear();
    }

    public List<MonsterColliderWeakData> FindPveWeakPointCollider(HitPoint partsPoint) =>
        WeakPointDataInUse.FindAll(point => point.ConnectedPartsType == partsPoint);

    public List<MonsterColliderWeakData> FindPveWeakPointCollider(int partsIndex) => FindPveWeakPointCollider(PartOf(partsIndex));

    /// <summary>-1 for a part without one.</summary>
    public int GetWeakIndex(int partsIndex) => WeakPointDataInUse.FindIndex(point => point.ConnectedPartsType == PartOf(partsIndex));

    public HitPoint GetWeakHitPoint(int weakIndex) => WeakPointDataInUse.ElementAtOrDefault(weakIndex)?.ConnectedPartsType ?? HitPoint.None;

    /// <param name="weakcollider">The object of a collider.</param>
    public bool IsActiveWeakPoint(SceneObject weakcollider) =>
        weakcollider.Transform.Parent is var parent && parent && shown.Contains(parent.Owner);

    protected override void OnCreated()
    {
        BattleAllEvent.EvtBattleEnd += WeakPointDataInUse.Clear;
        foreach (var point in weakPointData) ObjectOf(point).IsActive = false;
    }

    protected override void OnDestroyed() => BattleAllEvent.EvtBattleEnd -= WeakPointDataInUse.Clear;

    private static SceneObject ObjectOf(MonsterColliderWeakData point) => point.Collider.Transform.Parent!.Owner;

    private static HitPoint PartOf(int partsIndex) => PartsUtil.GetDestroyPartHitPointByIndex(partsIndex);
}
