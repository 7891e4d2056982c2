namespace Game.Developer;

/// <summary>One window of the <see cref="DeveloperRoom"/>. It costs nothing while it is closed.</summary>
public abstract class DeveloperPanel
{
    private Rect place;

    /// <summary>Two words at most: it also stands beside the panel's key.</summary>
    public abstract string Title { get; }
    public bool IsOpen { get; private set; }
    public Rect Place => place;

    protected virtual float Width => 330;

    public void Show(bool isShown, Vec2 at)
    {
        if (isShown == IsOpen) return;
        IsOpen = isShown;
        if (place.Width == 0) place = new(at.X, at.Y, Width, 0);
        if (isShown) OnOpened();
        else OnClosed();
    }

    /// <summary>As high as its rows were in the last frame.</summary>
    public void Draw(Overlay overlay) => place = overlay.Window(GetHashCode(), place, Title, () =>
    {
        var page = new Page(overlay, place.Width, place.Height);
        Fill(page);
        place.Height = page.Height;
    }) with
    { Height = place.Height };

    /// <summary>In every frame while it is open.</summary>
    public virtual void Work() { }

    protected abstract void Fill(Page page);
    protected virtual void OnOpened() { }
    protected virtual void OnClosed() { }
}
