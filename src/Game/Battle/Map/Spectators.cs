namespace Game.Battle;

/// <summary>The people around an arena, in a few groups below this one. They leap and call when an arrow strikes.</summary>
public sealed class Spectators : Component
{
    private const string Bank = "BGM_PVP";
    private const float Length = 1.5f, LeapsASecond = 2.2f;
    /// <summary>Groups do not leap as one.</summary>
    private const float Apart = 0.37f;

    /// <summary>An event of the arenas' music.</summary>
    public string Cheer = "";
    /// <summary>Of their leaps.</summary>
    public float Height = 0.5f;

    private float since = Length;

    public void CheerHit()
    {
        since = 0;
        SoundController.I.playOneShot(Bank, Cheer, 0);
    }

    protected override void OnFrame()
    {
        if (since >= Length) return;
        since = MathF.Min(since + Clock.FrameTime, Length);
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            var leap = MathF.Abs(MathF.Sin((since * LeapsASecond + i * Apart) * MathF.PI));
            // Who was late lands late, but nobody stays in the air.
            Transform.ChildAt(i).LocalPosition = Vec3.Up * (Height * leap * (1 - since / Length));
        }
    }
}
