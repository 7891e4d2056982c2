namespace Engine;

/// <summary>
/// An occluder: says that its widget lets nothing through. While that fills the window at full strength, the scene behind it is not drawn.
/// </summary>
public sealed class Curtain : Component
{
    /// <summary>Pixels by which an edge may miss that of the window through rounding.</summary>
    private const float Slack = 0.5f;

    /// <summary>Nothing that this camera draws would be seen.</summary>
    internal static bool Hides(Camera camera)
    {
        var drawing = World.Current.Drawing;
        if (drawing.Curtains.Count == 0 || camera.Target || camera.Above<InterfaceRoot>(true) is not null) return false;
        World.Current.Interface.Build();
        foreach (var curtain in drawing.Curtains)
            foreach (var front in drawing.Cameras)
                if (curtain && front && front.Depth > camera.Depth && curtain.FillsWindowThrough(front)) return true;
        return false;
    }

    internal override void Register() => World.Current.Drawing.Curtains.Add(this);
    internal override void Unregister() => World.Current.Drawing.Curtains.Remove(this);

    private bool FillsWindowThrough(Camera camera)
    {
        if (this.Get<Widget>() is not { IsEnabled: true, FinalAlpha: >= 1, Surface: not null } widget) return false;
        if (camera.Target || (camera.CullMask >> Owner.Layer & 1) == 0 || !InterfaceWork.IsFor(camera, Owner)) return false;
        var corners = widget.Corners;
        var (low, high) = (camera.ToScreen(corners[0]), camera.ToScreen(corners[2]));
        return low.X <= Slack && low.Y <= Slack && high.X >= Window.Width - Slack && high.Y >= Window.Height - Slack;
    }
}
