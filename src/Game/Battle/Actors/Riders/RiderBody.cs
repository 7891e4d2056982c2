namespace Game.Battle;

/// <summary>What every rider on the field does alike, whoever he stands for: he nocks, shoots and shows what is done to him.</summary>
public sealed class RiderBody
{
    /// <summary>Ends the names of the effects that fit a rider.</summary>
    public static readonly string Suffix = WorkaroundUtil.GetEffectPostfix(TheBasePlayer.PlayerType.PLAYER);

    private readonly TheCharacter character;
    private readonly long playerId;
    private readonly ArrowInstaller arrowInstaller;
    /// <summary>Kept, since a shot may end after the battle's room is forgotten.</summary>
    private readonly string? plainArrow;

    public RiderBody(TheCharacter creature, c_BattlePlayer battlePlayer)
    {
        (character, playerId, Category) = (creature, battlePlayer.playerId, battlePlayer.Weapon!.weaponCategory);
        var root = creature.Transform;
        Spine = new HumanSpineTransformCache(root).CachedTransform.OrNull() ?? root;
        Weapon = CommonUtility.FindChildObjectByName(root, "Dummy_Bow").OrNull() ?? Spine;
        arrowInstaller = ArrowUtil.InitNonHudArrowInstaller(playerId, creature, Model.ModelBodyType, Category);
        plainArrow = ArrowOf(0);
        creature.EnableRunEffect(true);
        creature.UseRandomIdlePlay();
        if (creature.ViewPointTransform) return;
        BattleLog.LogError("No ViewPointTransform");
        UIManager.I.ShowLabelOnlyPopup("Error", "No ViewPointTransform", E_BUTTONSTYLE.BUTTON_SYSTEM, E_LABELSTYLE.LABEL_ONLY);
    }

    public ItemSubCategory Category { get; }
    public AnimationWeaponType WeaponType => Category.ToAnimationWeaponType();
    public SkeletalModel Model => character.MySkeletalModel!;
    public Transform Spine { get; }

    /// <summary>In his bow hand: arrows leave from here.</summary>
    public Transform Weapon { get; }

    private Transform ShootingHand =>
        (character.RiderInstance!.Require<StateAnimator>().Number(AnimationConstants.stringHash_CrossBowShootHand) != 0
            ? character.LinkPointCbArrowL : character.LinkPointCbArrow)!.Transform;

    /// <exception cref="Orin2ClientException">He has no such skill.</exception>
    public void Cast(int skillId)
    {
        var skill = Cache.Room.BattlePlayerSkillList!.Find(row => row.playerId == playerId && row.skillId == skillId)
            ?? throw new Orin2ClientException($"Player {playerId} has no skill {skillId}");
        arrowInstaller.InstallSkillArrows(ArrowOf(skill.slotId));
        character.TriggerCast();
    }

    public void LoadDefaultArrow() => arrowInstaller.InstallSkillArrows(plainArrow);

    public void Fire(c_BattleFiredSkill firedSkill, ArrowTargetInfo target, ShooterType shooterType)
    {
        // An ally's pair is seen from near: each bolt leaves the hand that shoots.
        var weapon = shooterType == ShooterType.HumanAlly && Category == ItemSubCategory.HandCrossbow ? ShootingHand : Weapon;
        character.TriggerFire(false);
        var shooter = ProjectileUtil.CreateShooterInfoFromTransform(character.Transform, weapon, Vec3.Up, shooterType);
        ArrowManager.I.CreateArrowToFire(Category, shooter, target, firedSkill, null);
    }

    /// <summary>A blow has broken off his draw.</summary>
    public void CancelSkill()
    {
        character.TriggerSkillCancel();
        EffectUtil.ShowCastingEffect(false, Weapon);
    }

    /// <param name="fromSpine">Where he was struck, along the world's axes.</param>
    public void ShowHit(c_BattleFiredSkill hit, Vec3 fromSpine = default, long instanceId = 0) =>
        EffectUtil.ShowRemoteHitEffect(hit, Spine, Spine, fromSpine, Suffix, instanceId);

    public void ShowSpecialOption(string effectName, int specialOptionId, long ownerId, long skillInstanceId) =>
        SpOptEffectUtility.I.PlayEffect(effectName, specialOptionId, ownerId, character.Transform, Spine, skillInstanceId);

    /// <summary>The dust of a spurred mount, as long as the buff lasts.</summary>
    public void ShowSpur(SkillStatus status, long instanceId)
    {
        if (status is SkillStatus.Start or SkillStatus.End or SkillStatus.Remove)
            EffectUtil.ShowSpurEffect(status == SkillStatus.Start, character.RiderInstance!, instanceId);
    }

    /// <summary>Shows the spot that his broken shield has laid open, if it has.</summary>
    public void ShowWeakPoint()
    {
        if (PvpPartsUtil.TryGetActiveWeakPoint(playerId) is { } point) character.SetPvpWeakPoint(point.Index);
    }

    private string? ArrowOf(int slotId) => ProjectileUtil.GetArrowAssetNameFromSlotId(Category, playerId, slotId);
}
