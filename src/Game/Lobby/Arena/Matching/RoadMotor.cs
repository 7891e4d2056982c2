namespace Game.Lobby;

/// <summary>Moves three pieces of road along x without end: the one that has passed goes to the back.</summary>
public sealed class RoadMotor : Component
{
    private const int Pieces = 3;

    /// <summary>The foremost first.</summary>
    public Transform[] obj = [];
    [Filled] public float speed;
    /// <summary>The length of one piece.</summary>
    [Filled] public float size;

    private float start;

    protected override void OnStarted() => start = obj[0].LocalPosition.X;

    protected override void OnFrame()
    {
        foreach (var piece in obj) piece.LocalPosition += new Vec3(speed * Clock.FrameTime, 0, 0);
        if (obj[0].LocalPosition.X < start + size) return;
        obj[0].LocalPosition -= new Vec3(Pieces * size, 0, 0);
        obj = [.. obj[1..], obj[0]];
    }
}
