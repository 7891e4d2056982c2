namespace Game.Battle;

/// <summary>The weak points of a large monster. Others have none, and do nothing.</summary>
public sealed partial class TheMonster
{
    private PlayerPveWeakPoint? pveWeakPointComp;

    /// <summary>After <see cref="Initialize"/>: their colliders get the last numbers.</summary>
    public void InitializeWeakPoint(l_Monster monster)
    {
        if (!pveWeakPointComp) return;
        pveWeakPointComp.OnInitialize(monster);
        AddCacheCollider(pveWeakPointComp.WeakPointDataInUse);
    }

    /// <summary>Nothing happens while one is open.</summary>
    public void SetWeakPoint(int partsIndex)
    {
        if (!pveWeakPointComp || pveWeakPointComp.AnyActiveWeakPointGO) return;
        pveWeakPointComp.CreateWeakPoint(partsIndex);
        TriggerBattleStateSound(StateSoundPlayer.STATE.State_Weak_Make);
    }

    public void ClearWeakPoint() => pveWeakPointComp.OrNull()?.ClearWeakPoint();

    public List<MonsterColliderWeakData>? FindPveWeakPointCollider(HitPoint part) => pveWeakPointComp.OrNull()?.FindPveWeakPointCollider(part);
    public List<MonsterColliderWeakData>? FindPveWeakPointCollider(int partsIndex) => pveWeakPointComp.OrNull()?.FindPveWeakPointCollider(partsIndex);
    public int GetWeakIndex(int partsIndex) => pveWeakPointComp.OrNull()?.GetWeakIndex(partsIndex) ?? -1;
    public HitPoint GetWeakHitPoint(int weakIndex) => pveWeakPointComp.OrNull()?.GetWeakHitPoint(weakIndex) ?? HitPoint.None;
}
