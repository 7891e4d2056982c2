namespace Game.Ui;

/// <summary>Covers the screen, except for one rectangle.</summary>
public sealed class UIMaskTexture : Picture
{
    [Filled] private Rect mClipRect = new(0, 0, 600, 400);

    /// <summary>What stays open, in the widget's own units.</summary>
    public Rect ClipRect
    {
        get => mClipRect;
        set
        {
            mClipRect = value;
            Change();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Size = new(1280, 720);
    }

    protected override void OnUpdated()
    {
        if (Material is var material && !material) return;
        var (size, hole) = (Size, mClipRect);
        material.Set(ShaderPropertyIDs._ClipRange, new Vec4(hole.X / size.X, hole.Y / size.Y, 1 / size.X, 1 / size.Y));
        material.Set(ShaderPropertyIDs._ClipArgs, new Vec4(Ratio(size.X, hole.Width), Ratio(size.Y, hole.Height), 0, 0));
    }

    private static float Ratio(double whole, double part) => (float)Math.Round(whole / part, 2);
}
