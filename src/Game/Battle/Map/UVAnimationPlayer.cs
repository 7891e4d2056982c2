namespace Game.Battle;

/// <summary>Lets the picture on a surface flow, as water does.</summary>
public sealed class UVAnimationPlayer : Component
{
    private static readonly int Picture = Names.Hash("_MainTex");

    /// <summary>Widths of the picture in a second.</summary>
    public Vec2 ScrollSpeed;

    private Material? surface;
    private double mPlayTime;

    protected override void OnEnabled()
    {
        surface = this.Get<Renderer>().OrNull()?.Material;
        mPlayTime = 0;
        if (surface) surface.SetOffset(Picture, Vec2.Zero);
        else IsOn = false;
    }

    protected override void OnFrame()
    {
        mPlayTime += Clock.FrameTime;
        surface!.SetOffset(Picture, new(Maths.Repeat(ScrollSpeed.X * mPlayTime, 1), Maths.Repeat(ScrollSpeed.Y * mPlayTime, 1)));
    }
}
