namespace Game.Battle;

/// <summary>Tells a beginner which buttons aim and shoot. Each line goes when he has shown that he knows.</summary>
public sealed class ControlHints : Component
{
    private const int LastBeginnerLevel = 2, ShotsToLearn = 2;
    private const float AimingToLearn = 1.5f, FadeSeconds = 0.4f;

    public Widget Aim, Draw;
    /// <summary>What the second line says, by the weapon.</summary>
    public SceneObject ForBow, ForCrossbow;

    private float aimed;

    protected override void OnCreated() => Aim.Alpha = Draw.Alpha = 0;

    protected override void OnFrame()
    {
        var pad = BattleUIManager.I.ArrowLoader;
        (ForBow.IsActive, ForCrossbow.IsActive) = (pad is not UIArrowLoaderCrossBow, pad is UIArrowLoaderCrossBow);
        if (Input.Button(1)) aimed += Clock.FrameTime;
        var isFighting = GameStateManager.I.NowState == GameStateManager.GameState.BATTLE;
        var isBeginner = isFighting && Cache.Room.Me is { playerLevel: <= LastBeginnerLevel };
        Fade(Aim, isBeginner && aimed < AimingToLearn);
        Fade(Draw, isBeginner && pad && pad.ShootTimes.Count < ShotsToLearn);
    }

    private static void Fade(Widget line, bool isShown) =>
        line.Alpha = Maths.Clamp01(line.Alpha + (isShown ? 1 : -1) * Clock.FrameTime / FadeSeconds);
}
