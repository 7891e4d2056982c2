namespace Game.Lobby;

/// <summary>Lets the player's rider blink while he is in the lobby.</summary>
public sealed class LobbyFacialAnimController : PersistentComponentSingleton<LobbyFacialAnimController>
{
    private bool enableBlink;
    private double prevActionTime;

    public void Init() => GameManager.I.EvtChangeSceneState += OnChangeGameState;

    public void EnableBlink(bool isOn) => enableBlink = isOn;

    public void OnChangeGameState(SceneType scene) => (enableBlink, prevActionTime) = (scene == SceneType.LobbyNew, Clock.Now);

    protected override void OnFrame()
    {
        if (!enableBlink || !ModelManager.isAlive()) return;
        var face = ModelManager.I.MyCharacter?.SkeletalSceneObject.OrNull()?.Get<PlayerAnimationFacial>();
        if (face == null || Clock.Since(prevActionTime) <= face.BlinkIntervalSec || face.IsPlaying()) return;
        face.PlayAnimationByName("Blink");
        prevActionTime = Clock.Now;
    }
}
