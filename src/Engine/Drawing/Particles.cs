namespace Engine;

/// <summary>A source of short-lived specks. Counted by time, so that effects end without a picture too.</summary>
public partial class Particles : Renderer
{
    public bool PlayOnShow = true, Loop;
    public float Duration = 1, Speed = 1, StartDelay, StartSize = 0.2f;
    /// <summary>False only when emission has ended and no speck lives.</summary>
    public bool IsPlaying => throw new NotImplementedException();
    public override Box Bounds => throw new NotImplementedException();
    public void Play(bool withChildren = true) => throw new NotImplementedException();
    /// <summary>Ends emission; the living finish.</summary>
    public void Stop(bool withChildren = true) => throw new NotImplementedException();
    public void Clear(bool withChildren = true) => throw new NotImplementedException();
    internal override void Draw(DrawList list) => throw new NotImplementedException();
}
