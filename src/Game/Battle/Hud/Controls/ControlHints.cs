namespace Game.Battle;

/// <summary>Tells a beginner which buttons aim and draw. Each line goes when he has shown that he knows.</summary>
public sealed class ControlHints : Component
{
    private const int LastBeginnerLevel = 2, ShotsToLearn = 2;
    private const float AimingToLearn = 1.5f, FadeSeconds = 0.4f;

    public Widget Aim, Draw;

    private float aimed;
    private int shots;
    private bool wasPulling;

    protected override void OnCreated() => Aim.Alpha = Draw.Alpha = 0;

    protected override void OnFrame()
    {
        var isPulling = BattleUIManager.I.IsPulling;
        if (wasPulling && !isPulling) shots++;
        wasPulling = isPulling;
        if (Input.Button(1)) aimed += Clock.FrameTime;
        var isBeginner = Cache.Room.Me is { playerLevel: <= LastBeginnerLevel } && GameStateManager.I.NowState == GameStateManager.GameState.BATTLE;
        Fade(Aim, isBeginner && aimed < AimingToLearn);
        Fade(Draw, isBeginner && shots < ShotsToLearn);
    }

    private static void Fade(Widget line, bool isShown) => line.Alpha = Maths.Clamp01(line.Alpha + (isShown ? 1 : -1) * Clock.FrameTime / FadeSeconds);
}
