namespace Game.Battle;

/// <summary>
/// The decoy of an opposing rider: it waits unseen from the battle's beginning, and while it is out it draws and shoots with him.
/// Its arrows count nothing, and neither do those that strike it.
/// </summary>
public sealed class TheSummonHumanEnemy : TheSummon
{
    /// <summary>Added to the id of a buff or shot, since effects of one id would be shared with the rider himself.</summary>
    private const int OwnSpur = 99999, OwnBuff = 1000;

    private static readonly Vec3 OutOfReach = new(0, -100, 0);

    private readonly TheCharacter character;
    private readonly RiderBody body;

    /// <summary>It does not hear of the end of a buff that outlasts it.</summary>
    private readonly Dictionary<long, (int BuffId, bool IsSpur)> shownBuffs = [];

    /// <summary>Those that show: a face under a closed helmet and the weapons that he does not hold stay off.</summary>
    private readonly Renderer[] renderers;

    public TheSummonHumanEnemy(TheCharacter creature, c_BattlePlayer battlePlayer) : base(battlePlayer)
    {
        Creature = character = creature;
        (Transform, Type) = (creature.Transform, PlayerType.PLAYER);
        // Before an arrow is nocked: that one goes back to its pool, and may fly for somebody else.
        renderers = Array.FindAll(creature.AllBelow<Renderer>(), renderer => renderer.IsOn);
        body = new(creature, battlePlayer);
        creature.SetStateEndCallback(AnimationConstants.stringHash_Shoot, body.LoadDefaultArrow);
        BattleField.I.AddPlayer(Transform, false);
        SceneObjectAllocator.InitializeTransform(Transform, false);
        CommonUtility.ChangeLayersRecursively(Transform, Layers.SummonClone);
        creature.EnableTargetSpineAngle(true);
        creature.TriggerBattleIdle();
        Show(false);
    }

    public override void OnBattleEntry() => character.SetWeaponType(body.WeaponType);

    public override void OnBattleEnd() => SetRendererEnable(false);

    public override void OnSummonStart()
    {
        Show(true);
        character.EnableBottomLayer(true);
        character.StartLoopSound();
        ShowDividing(Transform);
        if (MySummoner!.Shield == 0) PvpPartsUtil.ReplaceParts(body.Model);
        UpdatePvpWeakPoint();
        AimUtil.AddEnemyLayerMaskBySummonClone();
    }

    public override void OnSummonEnd()
    {
        // The smoke stays with the rider's side of the field: the body itself is put away.
        ShowDividing(Transform.Parent!, Transform.Position - Transform.Parent!.Position);
        foreach (var (id, (buffId, isSpur)) in shownBuffs)
            ShowBuff(new() { skillInstanceId = id, buffId = buffId, status = SkillStatus.End }, isSpur);
        shownBuffs.Clear();
        character.StopLoopSound();
        character.ClearPvpWeakPoint();
        AimUtil.ResetEnemyLayerMask();
        Show(false);
    }

    public override void OnCast(long sourceId, List<long> listTargetId, int skillId, float castingTime, string AnimGroupName,
        Action? onTimeOut) => body.Cast(skillId);

    public override void OnFire(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetInfo, Action<bool>? onReadyToCast) =>
        body.Fire(firedSkill, targetInfo, ShooterType.SummonClone);

    public override void OnHitSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId, ColorVal4? hitcolor,
        bool isBlock, Vec3 hitdir) => SetRendererEnable(false);

    /// <summary>In a survival the trick lasts until the server has decided the shot.</summary>
    public override void OnHitSyncMissed(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo)
    {
        if (targetinfo.IsSummonClone) SummonUtil.ApplySummonParameters(SkillStatus.End, PLAYERID);
    }

    public override void OnHitBuff(long sourceId, c_BattleFiredBuff firedBuff, ArrowTargetInfo? targetInfo,
        List<SkillFunction> listSkillFunc)
    {
        // The puff of its own buff at every tick would give it away.
        if (firedBuff.status == SkillStatus.Doing && listSkillFunc.Contains(SkillFunction.MirrorImageItemEffect)) return;
        var isSpur = listSkillFunc.Contains(SkillFunction.SpurItemEffect);
        shownBuffs[firedBuff.skillInstanceId] = (firedBuff.buffId, isSpur);
        ShowBuff(firedBuff, isSpur);
        TakeArrowRain(sourceId, firedBuff);
    }

    public override void OnHitItem(c_BattleFiredSkill firedSkill)
    {
        body.ShowHit(firedSkill, instanceId: firedSkill.skillInstanceId);
        UpdateHP(firedSkill);
        if (firedSkill.isPvpSkillCancel) body.CancelSkill();
    }

    public override void SpecialOptionEffect(string effectName, int specialOptionID, long playerID, long skillInstanceID) =>
        body.ShowSpecialOption(effectName, specialOptionID, playerID, skillInstanceID + OwnBuff);

    /// <summary>Its figures go with it.</summary>
    public void Destroy()
    {
        if (!character) return;
        ModelManager.I.ModelContainer.Remove(body.Model.SkeletalSceneObject);
        ModelManager.I.ListVehicleModel.Remove(body.Model.vehicleModel!);
        character.Owner.Destroy();
    }

    private void ShowBuff(c_BattleFiredBuff buff, bool isSpur)
    {
        if (isSpur) body.ShowSpur(buff.status, buff.skillInstanceId + OwnSpur);
        else EffectUtil.ShowCloneBuffEffect(buff, body.Spine, RiderBody.Suffix, buff.skillInstanceId + OwnBuff);
    }

    private void Show(bool isShown)
    {
        SetRendererEnable(isShown);
        Transform.LocalPosition = isShown ? Vec3.Zero : OutOfReach;
    }

    private void SetRendererEnable(bool isOn)
    {
        foreach (var renderer in renderers)
            if (renderer) renderer.IsOn = isOn;
    }

    /// <summary>On the very spot where the rider has his.</summary>
    private void UpdatePvpWeakPoint()
    {
        body.ShowWeakPoint();
        var (index, offset, normal) = ((TheCharacter)MySummoner!.Creature!).GetActiveWeakPointPos();
        if (character.FindColliderByIndex(index, HitPoint.Body) is var zone && zone)
            character.SetActiveWeakPointPos(zone.Transform, offset, normal);
    }
}
