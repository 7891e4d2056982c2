namespace Game.Lobby;

using static SkeletalModel.Human;

/// <summary>What the main screen's rider, mount, flag and land do when they are touched, and now and then by themselves.</summary>
public sealed class LobbyMainAction : Component
{
    private const float FxSeconds = 10, Drag = 3;

    private static readonly string[] Poses = [Stand1_Animation, Stand2_Animation, Stand3_Animation, Stand4_Animation];
    private static readonly string[] Posing = ["Stand1", "Stand1_RCBow", "Stand1_HCBow", "Stand2", "Stand2_RCBow", "Stand2_HCBow"];
    private static readonly string[] MountReactions = ["Equip", "Idle1"];

    public SceneObject lobbyFx;

    /// <summary>Seconds between two poses that nobody asked for.</summary>
    [Filled] private float changeAnimTime = 30;
    /// <summary>Degrees a step, for a pointer that is a window's width from where it pressed.</summary>
    [Filled] private float slideAngle = 20;

    private BaseForm? mRoot;
    private Transform? model;
    private bool bFxStart, mPressed;
    private float elasedTime = 28.5f, pressedAt, yAngle;

    private static float PointerShare => Math.Clamp(Input.Pointer.X / Window.Width, 0, 1);

    public void Init(BaseForm mainScreen) => mRoot = mainScreen;

    /// <summary>While he is held, the rider turns towards the pointer's side, the faster the farther it is.</summary>
    public void OnSelectCapture() =>
        (mPressed, model, pressedAt) = (true, ModelManager.I.MyCharacter?.SkeletalSceneObject.Transform, PointerShare);

    public void OnSelectRelease() => mPressed = false;

    public void OnSelectCharacter()
    {
        if (ModelManager.I.MyCharacter is { } rider && !IsAny(rider.GetCurrentLobbyAnimatorInfo(), Posing))
            rider.PlayAnimationByTrigger(Poses[EngineRandom.Range(0, Poses.Length)]);
    }

    public void OnSelectVehicle()
    {
        var mount = ModelManager.I.MyVechicle?.SkeletalSceneObject.Get<PlayerAnimationLobby>();
        if (mount && !IsAny(mount.GetCurrentLobbyAnimatorStateInfo(), MountReactions))
            mount.PlayAnimation(MountReactions[EngineRandom.Range(0, MountReactions.Length)], null, 0);
    }

    public void OnSelectBackGround()
    {
        if (bFxStart) return;
        lobbyFx.IsActive = bFxStart = true;
        CallLater(StopEffect, FxSeconds);
    }

    public void StopEffect() => lobbyFx.IsActive = bFxStart = false;

    /// <summary>The root opens it: this object goes with the main screen.</summary>
    public void OnSelectFlag()
    {
        if (mRoot && Cache.Me.LOBBYINITCOMPLETE && !TutorialManager.I.IsPlaying)
            mRoot.Root!.ShowFormTypeToAsync(EFormType.ArenaInfoForm, null);
    }

    protected override void OnFixedStep()
    {
        if ((elasedTime += Clock.FrameTime) > changeAnimTime)
        {
            OnSelectCharacter();
            elasedTime = 0;
        }
        if (!mPressed || model == null) return;
        yAngle += (pressedAt - PointerShare) * (1 - Drag * Clock.FrameTime) * slideAngle;
        model.LocalEuler = new(0, yAngle, 0);
    }

    private static bool IsAny(AnimatorState state, string[] names) => names.Any(state.Is);
}
