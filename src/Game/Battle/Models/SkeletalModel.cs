namespace Game.Battle;

/// <summary>A rider's figure: a skeleton with a part in each place.</summary>
public sealed partial class SkeletalModel : FigureModel
{
    /// <summary>The layer of the legs, which battle alone uses.</summary>
    private const int BottomLayer = 3;

    public long accountId, playeridx;
    /// <summary>The weapon in his hand.</summary>
    public CharacterPartsData? bowPartsInfo;
    public VehicleModel? vehicleModel;

    private readonly StateAnimator? animator;
    private FacingCamera facingCamera;
    private PlayerAnimationBow? bowani;
    private PlayerLinkPoint? playerLinkPoint;

    public SkeletalModel(SceneObject skeleton, BodyType bodyType) : base(skeleton)
    {
        ModelBodyType = bodyType;
        facingCamera = skeleton.GetOrAdd<FacingCamera>();
        animator = skeleton.Get<StateAnimator>();
        LiftBottomLayer();
        GetCostume = skeleton.Require<PlayerCostume>();
    }

    public BodyType ModelBodyType { get; }
    /// <summary>What it shows.</summary>
    public NetLookInfo Costume { get; set; } = new();
    public ItemSubCategory WeaponKind => l_Weapon.Find(Costume.weapon)?.SubCategory ?? 0;
    public PlayerCostume GetCostume { get; }
    public PlayerLinkPoint? GetPlayerLinkPoint =>
        playerLinkPoint ? playerLinkPoint : playerLinkPoint = SkeletalSceneObject.Get<PlayerLinkPoint>();
    /// <summary>The chest part's material, by whose name its torn picture is found.</summary>
    public string BodyPartName { get; private set; } = "";

    public PartsAttachment Arms => GetCostume.ArmsPoint;
    public PartsAttachment Body => GetCostume.BodyPoint;
    public PartsAttachment Face => GetCostume.FacePoint;
    /// <summary>Hair and helmet share one place.</summary>
    public PartsAttachment Hair => GetCostume.HeadPoint;
    public PartsAttachment Helmet => GetCostume.HeadPoint;
    public PartsAttachment Boots => GetCostume.LegsPoint;
    public PartsAttachment Bow => GetCostume.BowPoint;
    public PartsAttachment CrossbowL => GetCostume.CrossbowLPoint;
    public PartsAttachment CrossbowR => GetCostume.CrossbowRPoint;

    /// <summary>None before he held a weapon.</summary>
    public AnimationWeaponType GetBowAniWeapontype => bowani ? bowani.WeaponType : AnimationWeaponType.None;

    public bool IsFacingCameraEnable { get => facingCamera && facingCamera.IsOn; set => facingCamera.IsOn = value; }

    public static void InitializeTransform(Transform transform) =>
        (transform.LocalPosition, transform.LocalRotation, transform.LocalScale) = (Vec3.Zero, Quat.None, Vec3.One);

    /// <summary>Puts a part into the place that it is made for.</summary>
    /// <exception cref="Orin2ClientException">A face on a skeleton that cannot move it.</exception>
    public void Attach(CharacterPartsData part)
    {
        switch (part.PartsType)
        {
            case CharacterPartsType.HEAD or CharacterPartsType.FULLFACE_HELMET:
                Face.PartSkinnedMeshRenderEnable(part.PartsType == CharacterPartsType.HEAD);
                Hair.Attach(part);
                Hair.PartSkinnedMeshRenderEnable(true);
                break;
            case CharacterPartsType.BODY:
                SetBodyPartName(part.material.Name);
                Body.Attach(part);
                break;
            case CharacterPartsType.ARMS: Arms.Attach(part); break;
            case CharacterPartsType.LEGS: Boots.Attach(part); break;
            case CharacterPartsType.FACE: AttachFace(part); break;
            case CharacterPartsType.BOW or CharacterPartsType.CROBOW or CharacterPartsType.CROBOW_HAND or CharacterPartsType.CROBOW_REPEAT:
                bowani = SkeletalSceneObject.Require<PlayerAnimationBow>();
                bowani.SetWeaponType(part, Bow, CrossbowL, CrossbowR, true);
                bowPartsInfo = part;
                break;
        }
    }

    /// <summary>Outside battle a crossbow lies in the other hand.</summary>
    public void SetLobbyAnimation() => ShowWeapon(true);
    public void SetBattleAnimation() => ShowWeapon(false);

    /// <summary>Shows the places of another kind of weapon than the one he holds.</summary>
    public void SetLobbySkillEquipSet(AnimationWeaponType type, bool isLobby) =>
        SkeletalSceneObject.Require<PlayerAnimationBow>().SetVisibleBow(type, isLobby, Bow, CrossbowL, CrossbowR);

    public void SetBodyPartName(string name) => BodyPartName = name;

    public void SetAnimationWeaponType(AnimationWeaponType type)
    {
        if (bowani) bowani.SetWeaponType(type, false);
    }

    /// <summary>Turns to whoever looks.</summary>
    public void SetFacingCamera()
    {
        if (!SkeletalSceneObject) return;
        facingCamera = SkeletalSceneObject.GetOrAdd<FacingCamera>();
        facingCamera.Init();
    }

    private void AttachFace(CharacterPartsData part)
    {
        Face.Attach(part);
        var facial = SkeletalSceneObject.Get<PlayerAnimationFacial>().OrNull()
                     ?? throw new Orin2ClientException(Orin2ClientErrorCode.None, "No PlayerAnimationFacial component");
        facial.FaceAnimationComp = Face.Child("FACE").OrNull()?.Below<ClipPlayer>();
        facial.OnSetFaceAnimationComp();
    }

    private void ShowWeapon(bool isLobby)
    {
        if (!bowani) return;
        // A training stage lent him another kind.
        if (isLobby && l_Weapon.Find(Costume.weapon) is { } own) bowani.SetWeaponType(own.SubCategory.ToAnimationWeaponType(), false);
        bowani.SetVisibleBow(bowani.WeaponType, isLobby, Bow, CrossbowL, CrossbowR);
    }

    private void LiftBottomLayer()
    {
        if (animator) animator.SetLayerWeight(BottomLayer, 0);
    }
}
