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

    /// <summary>Moves the opening's lower left corner to where the player sees that point of the interface.</summary>
    public void SetUIPos(Vec3 position)
    {
        var seen = UIManager.BaseScene!.UICam!.ToViewport(position);
        ClipRect = mClipRect with { X = seen.X * Size.X, Y = seen.Y * Size.Y };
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
