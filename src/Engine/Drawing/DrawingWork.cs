namespace Engine;

/// <summary>What can be seen and what lights it, in the order in which it came into the scenes.</summary>
internal sealed class DrawingWork
{
    public readonly List<Camera> Cameras = [];
    public readonly List<Renderer> Renderers = [];
    public readonly List<Light> Lights = [];
    public readonly List<BlobShadow> Blobs = [];
    public readonly List<Curtain> Curtains = [];
    /// <summary>Of developers, for one frame.</summary>
    public readonly List<(Vec3 From, Vec3 To, Colour Colour)> Lines = [];
    /// <summary>The windows of the overlay as last drawn, in pixels, y up: what lies below them is not touched.</summary>
    public readonly List<Rect> Covers = [];
}
