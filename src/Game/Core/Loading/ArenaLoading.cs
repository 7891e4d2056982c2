namespace Game.Core;

/// <summary>The picture behind a duel's loading, and at its end the player's run before it.</summary>
public sealed class ArenaLoading : Component
{
    /// <summary>Length of the run in seconds, and how far the picture moves away meanwhile.</summary>
    public float PlayTime = 1, BackDistance = 30;

    /// <summary>When the rider goes back to where he was taken from, as a share of the run.</summary>
    private const float ReturnAt = 0.9f;
    /// <summary>The veil before the picture comes late and fast.</summary>
    private const int additiveSpeed = 5;

    [Filled] private Renderer BackGround;
    [Filled] private SceneObject PlayerAnim;
    [Filled] private Renderer? glow;
    [Filled] private Renderer alphaAnimPlane;
    [Filled] private Transform Model;
    [Filled] private Transform start;
    [Filled] private Transform end;
    [Filled] private DrawCustomSetting.DirectionLightInfo lightInfo = new();

    /// <summary>The player's rider and mount while they are borrowed, and where they came from.</summary>
    private TheCharacter? character;
    private Transform? prevCharacterParent;
    private Vec3 backStartPosition;
    private float periodTime, elaspedTime;
    private bool bStart;

    public void SetImage(Texture? picture) => BackGround.Material!.Set(ShaderPropertyIDs._MainTex, picture);

    public void PlayLoadingAnim(float delayTime)
    {
        (bStart, elaspedTime, periodTime) = (true, 0, delayTime);
        backStartPosition = BackGround.Transform.LocalPosition;
        PlayerAnim.IsActive = true;
        SetCharacter();
        MapEngine.I.SetLightSetting(lightInfo);
        SoundController.I.playOneShot("SoundBox", "Animation_LoadingHorse", 0);
    }

    protected override void OnCreated()
    {
        PlayerAnim.IsActive = false;
        if (glow) glow.IsOn = false;
    }

    protected override void OnFrame()
    {
        if (!bStart) return;
        elaspedTime += Clock.FrameTime;
        var share = Math.Min(1, elaspedTime / periodTime);
        BackGround.Transform.LocalPosition = backStartPosition - new Vec3(0, 0, BackDistance * share);
        var plane = alphaAnimPlane.Material!;
        plane.Set(ShaderPropertyIDs._TintColor, plane.Colour(ShaderPropertyIDs._TintColor) with { A = MathF.Pow(share, additiveSpeed) });
        Model.Position = Vec3.Lerp(start.Position, end.Position, share);
        if (share > ReturnAt) UnlinkCharacter();
    }

    /// <summary>A screen that is closed early takes nobody with it.</summary>
    protected override void OnDisabled() => UnlinkCharacter();

    private void SetCharacter()
    {
        var (rider, mount) = (ModelManager.I.MyCharacter!, ModelManager.I.MyVechicle!);
        var feet = mount.SkeletalSceneObject.Transform;
        (feet.LocalPosition, feet.LocalRotation) = (Vec3.Zero, Quat.None);
        character = PlayerManager.I.MyPlayerCharacter!.Character;
        prevCharacterParent = character.Transform.Parent;
        character.Transform.MoveUnder(Model, false);
        character.Owner.IsActive = true;
        rider.IsFacingCameraEnable = false;
        rider.PlayAnimationDirect(SkeletalModel.Human.RidingAnimation);
        character.EnableBottomLayer(false);
        mount.PlayAnimation(VehicleModel.Vehicle.IdleAnimation, 0);
        mount.PlayAnimation(VehicleModel.Vehicle.RunAnimation, 0.1f);
        Model.Position = start.Position;
    }

    private void UnlinkCharacter()
    {
        if (character == null) return;
        if (MapEngine.ExistInstance()) MapEngine.I.SetResetLightSetting();
        character.Transform.MoveUnder(prevCharacterParent.OrNull(), false);
        character.EnableBottomLayer(true);
        character.Owner.IsActive = false;
        character = null;
    }
}
