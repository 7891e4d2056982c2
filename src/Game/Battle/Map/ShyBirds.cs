namespace Game.Battle;

/// <summary>A flock that sits, and rises when somebody shoots. Each shot keeps it in the air a while longer.</summary>
public sealed class ShyBirds : Component
{
    private const float WingBeat = 0.14f, Rising = 1.6f, Landing = 5;

    /// <summary>The same birds at the same places: at rest, and twice on the wing.</summary>
    public SceneObject Sitting, WingsUp, WingsDown;
    /// <summary>How high they fly, and how long after the last shot.</summary>
    public float Height = 9, Calm = 7;
    /// <summary>How long it takes them to notice: flocks don't all rise at once.</summary>
    public float Delay;
    /// <summary>Degrees in a second, around the middle of the land.</summary>
    public float Drift = 1.5f;

    private int heard;
    private float startled = float.MaxValue, lift;

    protected override void OnEnabled()
    {
        heard = ArrowManager.I.ShotsSoFar;
        Show();
    }

    protected override void OnFrame()
    {
        startled += Clock.FrameTime;
        if (heard != ArrowManager.I.ShotsSoFar)
        {
            heard = ArrowManager.I.ShotsSoFar;
            // Who is in the air already does not start again.
            startled = lift > 0 ? Delay : 0;
        }
        bool flies = startled >= Delay && startled < Delay + Calm;
        if (!flies && lift <= 0) return;
        lift = Maths.Clamp01(lift + Clock.FrameTime * (flies ? 1 / Rising : -1 / Landing));
        Transform.LocalPosition = Vec3.Up * (Height * lift * (2 - lift));
        Transform.LocalEuler += Vec3.Up * (Drift * lift * Clock.FrameTime);
        Show();
    }

    private void Show()
    {
        bool isUp = Clock.Now % (WingBeat * 2) < WingBeat;
        Sitting.IsActive = lift <= 0;
        WingsUp.IsActive = lift > 0 && isUp;
        WingsDown.IsActive = lift > 0 && !isUp;
    }
}
