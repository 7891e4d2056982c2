namespace Game.Lobby;

/// <summary>Borrows one model at a time and shows it in a picture of the interface.</summary>
public sealed class PreviewCam : ComponentSingleton<PreviewCam>
{
    private const int Pixels = 512;

    private SceneObject rootObj = null!;
    private Camera cam = null!;
    private Transform ActivePoint = null!;
    private Placement? modelHome, characterHome;

    public SceneObject? PrevieModel => modelHome?.Of.OrNull()?.Owner;

    public void ChangeRt() => cam.Target = new(Pixels, Pixels);

    public void RTTextureLink(Picture? picture)
    {
        if (picture == null) return;
        ChangeRt();
        picture.Texture = cam.Target;
    }

    public void PreviewModelLink(SceneObject? model)
    {
        if (model == null || model == PrevieModel) return;
        PreviewModelUnLink();
        rootObj.IsActive = true;
        modelHome = new(model.Transform);
        model.Transform.MoveUnder(ActivePoint, false);
        SkeletalModel.InitializeTransform(model.Transform);
    }

    public void PreviewModelUnLink()
    {
        modelHome?.Restore();
        (modelHome, rootObj.IsActive) = (null, false);
    }

    /// <summary>The player's rider on his mount.</summary>
    public void PlayerPreviewLink()
    {
        if (characterHome is not null || ModelManager.I is not { MyCharacter: { } rider, MyVechicle: { } mount }) return;
        characterHome = new(rider.SkeletalSceneObject.Transform);
        mount.Link(rider);
        PreviewModelLink(mount.SkeletalSceneObject);
        Play(SkeletalModel.Human.IdleAnimation);
    }

    public void PlayerPreviewUnLink()
    {
        if (characterHome is null) return;
        PreviewModelUnLink();
        ModelManager.I.MyVechicle!.Unlink();
        characterHome.Restore();
        characterHome = null;
        Play(SkeletalModel.Human.StandEntryAnimation);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (isAwakeDestroy) return;
        rootObj = SceneObjectAllocator.AllocatePool("PreviewCamera", SystemResourcePath.NewUIAssetBundle, null)!;
        rootObj.Transform.Parent = Transform;
        (cam, ActivePoint) = (rootObj.Below<Camera>()!, BaseForm.GetChildObj(rootObj, "PreviewPoint")!.Transform);
        ChangeRt();
        rootObj.IsActive = false;
    }

    private static void Play(string ridersState)
    {
        ModelManager.I.MyVechicle!.SkeletalSceneObject.Require<PlayerAnimationLobby>()
            .PlayAnimation(VehicleModel.Vehicle.IdleAnimation, null, 0);
        ModelManager.I.MyCharacter!.PlaySkillAnimation(ridersState);
    }

    /// <summary>Where something stood before it was borrowed.</summary>
    private sealed record Placement(Transform Of)
    {
        private readonly Transform? parent = Of.Parent;
        private readonly (Vec3, Quat, Vec3) local = (Of.LocalPosition, Of.LocalRotation, Of.LocalScale);

        public void Restore()
        {
            if (!Of) return;
            Of.MoveUnder(parent.OrNull(), false);
            (Of.LocalPosition, Of.LocalRotation, Of.LocalScale) = local;
        }
    }
}
