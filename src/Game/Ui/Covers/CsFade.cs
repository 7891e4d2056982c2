namespace Game.Ui;

/// <summary>Fades the surface of its object while time runs, and starts when its object does.</summary>
public abstract class CsFade : Component
{
    private static readonly int GlobalAlpha = Names.Hash("_GlobalAlpha");

    public float alphaAnimPlayTime = 1;

    private float curPlayTime;

    public void ResetFade() => curPlayTime = alphaAnimPlayTime;

    protected override void OnStarted() => ResetFade();

    protected override void OnFrame()
    {
        if (this.Get<MeshRenderer>() is var shape && shape && shape.Material is var surface && surface)
            surface.Set(GlobalAlpha, Alpha(curPlayTime / alphaAnimPlayTime));
        curPlayTime = Math.Max(0, curPlayTime - Clock.FrameTime);
    }

    /// <param name="left">Share of the time that is left.</param>
    protected abstract float Alpha(float left);
}

public sealed class CsFadeIn : CsFade
{
    protected override float Alpha(float left) => 1 - left;
}

public sealed class CsFadeOut : CsFade
{
    protected override float Alpha(float left) => left;
}
