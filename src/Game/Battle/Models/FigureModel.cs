namespace Game.Battle;

/// <summary>What riders and mounts have in common.</summary>
public abstract class FigureModel(SceneObject skeleton)
{
    public ModelShadowController? shadowCtrler;

    public SceneObject SkeletalSceneObject { get; } = skeleton;
    public PlayerCollider? GetPlayerCollider { get; } = skeleton.Get<PlayerCollider>();

    /// <summary>Null once the figure is gone.</summary>
    protected PlayerAnimationLobby? Lobby => SkeletalSceneObject.OrNull()?.Get<PlayerAnimationLobby>();

    /// <param name="endCallback">Called when the state ends.</param>
    public void PlayAnimation(string name, float fadeSeconds, Action? endCallback = null) =>
        Lobby.OrNull()?.PlayAnimation(name, endCallback, fadeSeconds);

    public void PlayAnimationDirect(string name, float fadeSeconds = 0) => Lobby.OrNull()?.PlayAnimationDirect(name, null, fadeSeconds);
    public void StopAnimation() => Lobby.OrNull()?.StopAnimation();
    public void ExitStateEvent(string name) => Lobby.OrNull()?.ExitStateEvent(name);
}
