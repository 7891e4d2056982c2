namespace Game.Lobby;

/// <summary>Borrows the lobby's rider, mount and camera, and gives them back.</summary>
public sealed class FittingRoom : Component
{
    public static readonly Vec3 FarFromTheLand = new(900, 0, 0);

    private const float DegreesPerPixel = 0.6f;

    public Transform Dummy_Character, Dummy_Vehicle;
    /// <summary>From where each is seen.</summary>
    public Transform RiderCamera, MountCamera;

    private (Vec3, Quat, Rect, CameraClear)? cameraHome;
    private bool showsRider = true;

    private static Camera? Eye => MainSceneManager.CameraHandler?.MainCamera.OrNull();
    private static ModelManager Models => ModelManager.I;
    private Transform Stand => showsRider ? Dummy_Character : Dummy_Vehicle;

    /// <summary>Only the camera: the stands stay empty.</summary>
    public void Open()
    {
        if (Eye is var eye && eye)
        {
            cameraHome = (eye.Transform.Position, eye.Transform.Rotation, eye.Viewport, eye.Clear);
            eye.Clear = CameraClear.Colour;
        }
    }

    /// <summary>With the player's own rider and mount.</summary>
    public void Enter()
    {
        Open();
        Borrow(Models.MyCharacter, Dummy_Character);
        if (Models.MyCharacter is { } rider) Models.EnchantCheck(rider);
        Borrow(Models.MyVechicle, Dummy_Vehicle);
        ModelManagerUtil.MyModelSetActive(true);
        Models.MyVechicle?.shadowCtrler.OrNull()?.SetShadowType(ShadowManager.ShadowControlType.None);
        ShowFigure();
    }

    /// <summary>A rider who is not the lobby's stands in the room.</summary>
    public void Receive(SkeletalModel guest) => Place(guest, Dummy_Character);

    public static void Place(SkeletalModel guest, Transform stand)
    {
        Borrow(guest, stand);
        (guest.SkeletalSceneObject.IsActive, guest.IsFacingCameraEnable) = (true, false);
        guest.PlaySkillAnimation(SkeletalModel.Human.StandEntryAnimation);
    }

    /// <summary>The sound and the pose of putting a piece on, or taking it off.</summary>
    public static void React(SkeletalModel? rider, ItemMainCategory category, ItemSubCategory kind, bool isEquipped)
    {
        var (sound, pose) = category switch
        {
            ItemMainCategory.Weapon => ("Weapon", SkeletalModel.Human.Stand1_Animation),
            ItemMainCategory.Armor or ItemMainCategory.Costume => ("Armor", SkeletalModel.Human.Stand2_Animation),
            ItemMainCategory.Vehicle when kind != ItemSubCategory.Wolf => ("Vehicle", null),
            _ => (null, null),
        };
        if (sound is not null) SoundController.I.playOneShot("UI", $"UI_{sound}_{(isEquipped ? "Equip" : "Remove")}", 0);
        if (rider is null) return;
        rider.PlaySkillAnimation(SkeletalModel.Human.StandEntryAnimation);
        if (pose is not null) rider.PlayAnimationByTrigger(pose);
        rider.SkeletalSceneObject.Transform.LocalPosition = Vec3.Zero;
    }

    public void Show(bool rider)
    {
        if (rider == showsRider) return;
        showsRider = rider;
        ShowFigure();
    }

    public void Turn(float pixels) => Stand.LocalRotation = Quat.Axis(Vec3.Up, -pixels * DegreesPerPixel) * Stand.LocalRotation;

    /// <summary>Draws only the left of the window, with the figure in its middle, at this share of the width.</summary>
    public void Frame(float share)
    {
        var eye = Eye;
        if (cameraHome is null || eye == null) return;
        MainSceneManager.CameraHandler!.SetTransform(showsRider ? RiderCamera : MountCamera);
        // In a window that has just become narrower the place is still laid out for the old width, and may lie outside.
        if (share > 0) eye.Viewport = new(0, 0, share * 2, 1);
    }

    public void Leave()
    {
        if (cameraHome is not { } home) return;
        cameraHome = null;
        if (Eye is var eye && eye) (eye.Transform.Position, eye.Transform.Rotation, eye.Viewport, eye.Clear) = home;
        foreach (var figure in Dummy_Character.Children.Concat(Dummy_Vehicle.Children).ToArray())
            (figure.Owner.IsActive, figure.Parent) = (false, null);
    }

    private void ShowFigure()
    {
        (Dummy_Character.Owner.IsActive, Dummy_Vehicle.Owner.IsActive) = (showsRider, !showsRider);
        if (showsRider) Models.MyCharacter?.PlaySkillAnimation(SkeletalModel.Human.StandEntryAnimation);
        else Models.MyVechicle?.PlayAnimation(VehicleModel.Vehicle.IdleAnimation, 0);
    }

    private static void Borrow(FigureModel? model, Transform stand)
    {
        var figure = model?.SkeletalSceneObject;
        if (figure == null) return;
        figure.Transform.MoveUnder(stand, false);
        SkeletalModel.InitializeTransform(figure.Transform);
    }
}
