namespace Game.Battle;

/// <summary>Everything that flies or sticks in a battle.</summary>
public sealed class ArrowManager : Singleton<ArrowManager>
{
    private readonly List<ArrowCreated> listShotArrowObj = [];
    private readonly ArrowFactory arrowFactory = new ArrowFactoryToFire();

    /// <summary>Never starts anew, so that an id names an arrow across battles.</summary>
    private int uniqLocalArrowId;

    /// <summary>It grows with each arrow and each thing thrown, whoever shot it.</summary>
    public int ShotsSoFar => uniqLocalArrowId;

    /// <summary>Arrows keep their share of the way when shooter and target move; else they fly on from where they are.</summary>
    public bool DynamicPathUpdateOn { get; set; } = true;

    /// <summary>Those of the battle that runs now.</summary>
    private static ArrowFlyingPathHoming FlyingPath => ArrowSettings.I.Require<ArrowFlyingPathHoming>();

    /// <param name="loadedArrow">The arrow on the weapon, from where this one starts.</param>
    /// <returns>None when the template cannot fly.</returns>
    public SceneObject? CreateArrowToFire(ItemSubCategory weaponCategory, ArrowShooterInfo shooterInfo, ArrowTargetInfo targetInfo,
        c_BattleFiredSkill firedSkill, Transform? loadedArrow)
    {
        var path = FlyingPath.Begin(AttackerOf(firedSkill));
        var assetName = ResourceOf(firedSkill).GetProjectileAssetName(weaponCategory);
        var place = arrowFactory.Spawn(assetName);
        if (!place) return null;
        place.MoveUnder(MoveField.I.Transform, true);
        var arrow = place.Owner.GetOrAdd<CommonArrow>();
        if (!arrow.trailControl)
        {
            arrowFactory.Despawn(place);
            return null;
        }

        var trail = arrow.trailControl.Transform;
        trail.Owner.IsActive = true;
        trail.MoveUnder(BattleField.I.Agent.Transform, false);
        (trail.LocalPosition, trail.LocalRotation) = (Vec3.Zero, Quat.None);
        arrow.trailControl.Init();

        if (loadedArrow) (place.Position, place.Rotation) = (loadedArrow.Position, loadedArrow.Rotation);
        else (place.Position, place.LocalRotation) = (shooterInfo.ShooterObject.Transform.Position + shooterInfo.LocalOriginPos, Quat.None);

        arrow.Init(++uniqLocalArrowId, shooterInfo, targetInfo, firedSkill, path);
        listShotArrowObj.Add(new(arrow, false));
        arrow.Flying = true;
        if (arrow.soundPlayer) arrow.soundPlayer.Play();
        else playEffectSound(place.Owner, assetName);
        arrow.UpdateArrowTransform();
        return place.Owner;
    }

    /// <summary>Throws a copy of what the monster holds.</summary>
    public SceneObject CreateMonsterShootObject(ArrowShooterInfo shooterInfo, ArrowTargetInfo targetInfo, c_BattleFiredSkill firedSkill,
        ProjectileEffectData projectile)
    {
        var held = shooterInfo.ShooterObject;
        var thrown = held.Copy();
        thrown.Transform.Position = held.Transform.Position;
        thrown.Transform.MoveUnder(MoveField.I.Transform, true);
        thrown.Transform.LookAt(
            targetInfo.HitPointResult.IsMissed() ? targetInfo.MissedAimPosition : targetInfo.CharColliderTransform!.Position);
        thrown.IsActive = true;

        var arrow = thrown.GetOrAdd<CommonArrow>();
        if (!arrow.OriginTransform) arrow.OriginTransform = thrown.Transform;
        arrow.Init(++uniqLocalArrowId, shooterInfo, targetInfo, firedSkill, FlyingPath.Begin(BattleAttackerType.Monster));
        listShotArrowObj.Add(new(arrow, true));
        arrow.ShowDelayWithProjectileData(projectile.ShowDelayTime, projectile.MoveDelayTime, projectile.Velocity, projectile.SpeedUpRate);
        return thrown;
    }

    /// <summary>The server has decided a shot that still flies by the client's own reckoning.</summary>
    public void RefreshFiredSkill(c_BattleFiredSkill firedSkill)
    {
        foreach (var (arrow, _) in listShotArrowObj)
        {
            if (!arrow || arrow.FiredSkill?.skillInstanceId != firedSkill.skillInstanceId) continue;
            arrow.FiredSkill = firedSkill;
            arrow.TargetInfo!.FiredSkillList.Upsert(firedSkill, row => row.skillInstanceId == firedSkill.skillInstanceId);
        }
    }

    public void SetRendererActive(int arrowId, bool active) => Find(arrowId)?.arrowCommon.Below<Renderer>().OrNull()?.IsOn = active;

    /// <param name="players">Forget that it stuck in them.</param>
    public void DestroyArrow(int arrowId, List<TheBasePlayer> players)
    {
        if (Find(arrowId) is { } found && listShotArrowObj.Remove(found)) PutAway(found);
        foreach (var player in players) player.OnDestroyArrow(arrowId);
    }

    public void ResetOnBattleEnd()
    {
        foreach (var shot in listShotArrowObj) PutAway(shot);
        listShotArrowObj.Clear();
    }

    /// <summary>How fast arrows fly at the monsters of this battle.</summary>
    public void SetFlyingPath(int baseSpeed, int addSpeed) => FlyingPath.SetSpeed(baseSpeed, addSpeed);

    /// <summary>Gives a missing shot a point that moves with the one it was meant for; none for a hit.</summary>
    public static Transform? TryToCreateMissedAimObject(ArrowTargetInfo targetInfo)
    {
        if (!targetInfo.HitPointResult.IsMissed()) return null;
        var aim = new SceneObject("MissedAimObject").Transform;
        aim.Position = targetInfo.MissedAimPosition;
        aim.MoveUnder(targetInfo.TargetPlayer.Transform, true);
        return aim;
    }

    public static void playEffectSound(SceneObject arrow, string effectName)
    {
        var sound = arrow.GetOrAdd<EffectSoundPlayer>();
        sound.SetSoundInfo(effectName, false, true);
        sound.Play();
    }

    private static l_ArrowResource ResourceOf(c_BattleFiredSkill firedSkill)
    {
        if (l_ArrowResource.Find(firedSkill.skillId) is { } row) return row;
        BattleLog.LogError("l_ArrowResource Not Found. Use the first l_ArrowResource. skill Id:{0}", firedSkill.CastedSkill?.skillId);
        return l_ArrowResource.List[0];
    }

    /// <exception cref="Orin2ClientException">No arrow flies in a battle of this kind.</exception>
    private static BattleAttackerType AttackerOf(c_BattleFiredSkill firedSkill) => Cache.Status.CurrentBattleMode switch
    {
        BattleMode.PvP or BattleMode.Survival when Cache.Room.IsMe(firedSkill.sourceId) => BattleAttackerType.PvPHumanIShoot,
        BattleMode.PvP or BattleMode.Survival => BattleAttackerType.PvPHumanEnemyShoot,
        BattleMode.BType => BattleAttackerType.PvEHumanToBtype,
        BattleMode.CType => BattleAttackerType.PvEHumanToCtype,
        BattleMode.DType => BattleAttackerType.PvEHumanToDtype,
        var other => throw new Orin2ClientException($"Can't find SetFlyingPathTypeByBattleAttacker for battlemode={other}"),
    };

    private ArrowCreated? Find(int arrowId) => listShotArrowObj.Find(shot => shot.arrowCommon && shot.arrowCommon.Id == arrowId);

    /// <summary>What stuck in someone who is gone went with him.</summary>
    private void PutAway(ArrowCreated shot)
    {
        if (!shot.arrowCommon) return;
        shot.arrowCommon.ResetData();
        if (shot.FromMonster) SceneObjectAllocator.DestroyModel(shot.arrowCommon.Owner);
        else arrowFactory.Despawn(shot.arrowCommon.Transform);
    }
}

public sealed record ArrowCreated(CommonArrow arrowCommon, bool FromMonster);
