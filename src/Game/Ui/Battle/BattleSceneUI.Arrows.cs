namespace Game.Ui;

/// <summary>The arrows to what is out of sight, and the gauge of a skill that can be broken off.</summary>
public partial class BattleSceneUI
{
    private readonly ExclusiveRoutine pinging = new();

    private List<TheBasePlayer> enemyList = [];
    private IReadOnlyList<TheSummon> summonList = [];

    /// <summary>Where the arrow is in its swing between a rider and his decoy; it begins with either.</summary>
    private float interpT;
    /// <summary>In raids only.</summary>
    private SmartPingPool? mSmartPingPool;

    public UITargetDir? TargetDir { get; private set; }
    public UITargetDir? WeakNavigation { get; private set; }
    public UITargetDir? SkillCancleNavigation { get; private set; }
    public UITargetDir? SmartPingNavigation { get; private set; }
    public UISkillCancle? SkillCancleUI { get; private set; }

    public void EnemyListSetting() => enemyList = PlayerManager.I.GetEnemyList();

    public void SummonListSetting() => (summonList, interpT) = (PlayerManager.I.GetSumonList(), EngineRandom.Range(0, 2) * MathF.PI);

    /// <summary>Once a frame.</summary>
    public void Refresh(float frameTime)
    {
        if (!MainCamera.ExistInstance() || MainCamera.I.camera is var eye && !eye) return;
        foreach (var arrow in (ReadOnlySpan<UITargetDir?>)[WeakNavigation, SkillCancleNavigation, SmartPingNavigation])
            if (arrow && arrow.Owner.IsActive) arrow.NavigationArrowEnable(!arrow.CalcTargetInViewPort(eye));
        if (TargetDir == null || enemyList.Count == 0) return;
        if (summonList.Count > 0 && SummonUtil.IsSummonCloneStarted(summonList[0].PLAYERID))
        {
            var (rider, decoy) = (enemyList[0].Creature!, summonList[0].Creature!);
            TargetDir.targetCreature = MathF.Sin(interpT += 10 * frameTime) > 0 ? rider : decoy;
            TargetDir.NavigationArrowEnable(!rider.IsRender() || !decoy.IsRender());
            return;
        }
        TargetDir.targetCreature = enemyList[0].Creature;
        var isLost = BattleTutorial.I.IsAimingAtTargets ? !TargetDir.CalcTargetInViewPort(eye)
            // A giant's horns stand so high that his middle leaves the picture while one aims at them.
            : !CrosshairsPosition.I.IsEnemyTargeted && !enemyList.Exists(enemy => enemy.Creature is var body && body && body.IsRender());
        TargetDir.NavigationArrowEnable(isLost);
        BattleTutorial.I.NavigationArrowOn?.Invoke(isLost);
    }

    /// <summary>The arrow that leads to the opponent leads to a practice target instead; with none, to him again.</summary>
    public void PointAtTarget(Transform? target) => TargetDir.OrNull()?.SetTargetTransform(target);

    /// <summary>None: nothing to point at any more.</summary>
    public void SetWeakTransform(Transform? target) => Point(WeakNavigation, target);
    public void SetSkillCancleTransform(Transform? target) => Point(SkillCancleNavigation, target);

    public void SetSmartPingTransform(Transform? target)
    {
        Point(SmartPingNavigation, target);
        if (target && mSmartPingPool) mSmartPingPool.Ping(target);
    }

    /// <summary>A later ping takes over, with all of its own time.</summary>
    public void ShowSmartPing(Transform? target, float seconds)
    {
        SetSmartPingTransform(target);
        pinging.Start(this, HideLater());

        IEnumerator HideLater()
        {
            yield return Wait.Seconds(seconds);
            SetSmartPingTransform(null);
        }
    }

    /// <summary>The pieces of a part fly from where it broke to its place in the status.</summary>
    public void FlyBrokenPart(Vec3 place)
    {
        if (partsBreakGroup == null) return;
        var start = UICam!.FromScreen(MainCamera.I.camera.ToScreen(place)) with { Z = 0 };
        PartsBreakEffect.I.StartBezier(start, partsBreakGroup.partsBreakStatusGroup.Position, DamageUIRoot.I.EffectTrans);
    }

    /// <summary>A monster begins a skill that hits can break off.</summary>
    public void SkillCancle_On(int hitCount, float skillTime)
    {
        if (SkillCancleUI && IsAlive()) SkillCancleUI.On(hitCount, skillTime);
    }

    public void SkillCancle_Off()
    {
        if (SkillCancleUI) SkillCancleUI.OFf();
    }

    /// <param name="playerId">Whose hit it was.</param>
    public void SkillCancle_Update(int hitCount, long playerId)
    {
        if (SkillCancleUI && IsAlive()) SkillCancleUI.UpdateSkillCancleInfo(hitCount, Cache.Room.GetPlayer(playerId)?.playerName ?? "");
    }

    /// <summary>Who has fallen sees no gauge.</summary>
    private bool IsAlive()
    {
        if (PlayerManager.I.RepPlayer is not { NowHP: < 1 }) return true;
        SkillCancle_Off();
        return false;
    }

    private void InitSmartPingTransform()
    {
        mSmartPingPool = new SceneObject("SmartPingPool").Add<SmartPingPool>();
        mSmartPingPool.Transform.MoveUnder(Transform, false);
        mSmartPingPool.InitObject();
    }

    private static void Point(UITargetDir? arrow, Transform? target)
    {
        if (arrow == null) return;
        arrow.Owner.IsActive = target;
        arrow.SetTargetTransform(target);
    }
}
