namespace Game.Battle;

/// <summary>The weak points of a large monster, and the mark that breaks off its skills. Others have none, and do nothing.</summary>
public sealed partial class TheMonster
{
    private PlayerPveWeakPoint? pveWeakPointComp;
    private PlayerPveSkillCancelPoint? pveSkillCancelComp;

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

    public List<MonsterColliderWeakData>? FindPveWeakPointCollider(HitPoint part) =>
        pveWeakPointComp.OrNull()?.FindPveWeakPointCollider(part);

    public List<MonsterColliderWeakData>? FindPveWeakPointCollider(int partsIndex) =>
        pveWeakPointComp.OrNull()?.FindPveWeakPointCollider(partsIndex);

    public int GetWeakIndex(int partsIndex) => pveWeakPointComp.OrNull()?.GetWeakIndex(partsIndex) ?? -1;
    public HitPoint GetWeakHitPoint(int weakIndex) => pveWeakPointComp.OrNull()?.GetWeakHitPoint(weakIndex) ?? HitPoint.None;

    public void ShowSkillCancelPoint(int skillId)
    {
        if (!pveSkillCancelComp) return;
        pveSkillCancelComp.CreateSkillCancelPoint(skillId);
        TriggerBattleStateSound(StateSoundPlayer.STATE.State_SkillCancel_Make);
    }

    public void ClearSkillCancelPoint()
    {
        pveSkillCancelComp.OrNull()?.AttachPoint();
        pveSkillCancelComp.OrNull()?.ClearSkillCancelPoint();
    }

    /// <summary>Until it is cleared, the mark keeps its place beside the body.</summary>
    public void DetachSkillCancelPoint() => pveSkillCancelComp.OrNull()?.DetachPoint(CachedTransform);

    public Collider? GetPveSkillCancelPointCollider() => pveSkillCancelComp.OrNull()?.GetPveSkillCancelPointCollider();

    /// <summary>Before the body: the mark's collider gets the first number.</summary>
    private void BindPoints(Transform boss)
    {
        (pveWeakPointComp, pveSkillCancelComp) = (boss.Get<PlayerPveWeakPoint>(), boss.Get<PlayerPveSkillCancelPoint>());
        if (pveSkillCancelComp.OrNull()?.SkillCancelPointData is { } mark) AddCacheCollider(mark);
        pveSkillCancelComp.OrNull()?.PreLoadFx();
    }
}
