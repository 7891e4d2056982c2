namespace Game.Lobby;

/// <summary>Four riders on their mounts side by side, far below the land, seen in one picture of the interface.</summary>
public sealed class PartyStand : Component
{
    public Camera Eye;
    public Transform[] Places = [];

    private readonly List<(SkeletalModel Rider, VehicleModel? Mount)> figures = [];

    private static ModelManager Models => ModelManager.I;

    /// <summary>Drawn at twice the size, which smooths the edges.</summary>
    public void ShowIn(Picture picture) => picture.Texture = Eye.Target = new(2 * (int)picture.Size.X, 2 * (int)picture.Size.Y);

    /// <summary>False for a rider of whom no figure can be made.</summary>
    public bool Put(int place, BodyType build, PlayerLook? look)
    {
        if (look is null || SystemResourcePath.GetHumanSkeletonPrefix(build) == "") return false;
        var rider = Models.CreateHumanModel(new NetLookInfo((int)build, look));
        var mount = Models.CreateVechicleModel(rider, look.VehicleLook);
        figures.Add((rider, mount));
        rider.IsFacingCameraEnable = false;
        Stand(rider, Places[place]);
        if (mount is not null)
        {
            Stand(mount, Places[place]);
            mount.SkeletalSceneObject.Get<VehicleRunEffect>().OrNull()?.EnableRunEffect(false);
            mount.Link(rider);
            mount.PlayAnimation(VehicleModel.Vehicle.IdleAnimation, 0);
        }
        rider.PlaySkillAnimation(mount is null ? SkeletalModel.Human.StandEntryAnimation : SkeletalModel.Human.IdleAnimation);
        return true;
    }

    public void Clear()
    {
        foreach (var (rider, mount) in figures)
        {
            if (mount is not null && mount.SkeletalSceneObject) mount.Unlink();
            Models.FreeModel(rider);
            Models.FreeModel(mount);
        }
        figures.Clear();
    }

    protected override void OnDestroyed()
    {
        if (ModelManager.isAlive()) Clear();
    }

    private static void Stand(FigureModel model, Transform place)
    {
        var figure = model.SkeletalSceneObject;
        figure.Transform.MoveUnder(place, false);
        SkeletalModel.InitializeTransform(figure.Transform);
        figure.IsActive = true;
        ModelManagerUtil.ChangeAnim(figure, GameStateManager.GameState.GOTO_LOBBY);
        model.shadowCtrler.OrNull()?.SetShadowType(ShadowManager.ShadowControlType.None);
    }
}
