using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws with OpenGL 3.3. First all cameras list what they see and everything made for this frame is uploaded at once; then each camera is
/// painted.
/// </summary>
internal sealed unsafe partial class GlPicture : IPicture
{
    private readonly GL gl;
    private readonly FrameData frame = new();
    private readonly List<DrawList> lists = [];
    private readonly List<Camera> cameras = [];
    private readonly GlBuffer vertices, triangles, bent, placements, block;
    private readonly uint loose;
    /// <summary>Points of a pixel that are looked at for smooth edges; some drivers have none to offer.</summary>
    private readonly uint samples;
    /// <summary>
    /// Smooth edges, depth of field and the softest shadows would cost the processor's own renderer most of its time: it draws them in
    /// captured pictures only.
    /// </summary>
    private bool isSparing;
    /// <summary>None while the window itself is drawn on.</summary>
    private GlTarget? canvas;
    private ScreenOverlay? overlay;

    public GlPicture(Func<string, nint> function)
    {
        gl = GL.GetApi(function);
        CheckVersion();
        Renderer = gl.GetStringS(StringName.Renderer);
        isSparing = Renderer.Contains("llvmpipe", StringComparison.Ordinal);
        samples = gl.GetInteger(GLEnum.MaxSamples) >= 4 ? 4u : 0;
        vertices = new(gl, BufferTargetARB.ArrayBuffer);
        triangles = new(gl, BufferTargetARB.ElementArrayBuffer);
        bent = new(gl, BufferTargetARB.ArrayBuffer);
        placements = new(gl, BufferTargetARB.ArrayBuffer);
        block = new(gl, BufferTargetARB.UniformBuffer);
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, block.Id);
        loose = MakeLoose();
        shadowMap = MakeShadowMap();
        shadows = new DrawList(frame);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthFunc(DepthFunction.Lequal);
        // What stands in the world already needs no placement.
        gl.VertexAttrib4(4, 1f, 0f, 0f, 0f);
        gl.VertexAttrib4(5, 0f, 1f, 0f, 0f);
        gl.VertexAttrib4(6, 0f, 0f, 1f, 0f);
    }

    public string Renderer { get; }

    public void DrawFrame(World world)
    {
        GlHandle.FreeLeft(gl);
        GlTexture.FreeUnseen(gl);
        (overlay ??= new ScreenOverlay()).Collect(world);
        List(world);
        Upload();
        PaintShadows();
        foreach (var list in Listed)
        {
            if (list.Camera.Target is not { IsDead: false } texture) continue;
            uint colour = GlTexture.Bind(gl, texture);
            if (texture.Canvas is not GlTarget target)
                texture.Canvas = target = new GlTarget(gl, texture.Width, texture.Height, colour: colour);
            Paint(list, target, target.Width, target.Height);
        }
        var (width, height) = (Window.Width, Window.Height);
        var surface = world.Window.Surface;
        if (isSparing && surface == (width, height))
        {
            canvas?.Release();
            canvas = null;
        }
        else canvas = Sized(canvas, width, height, samples: isSparing ? 0 : samples);
        foreach (var list in Listed)
            if (!list.Camera.Target) Paint(list, canvas, width, height);
        if (canvas != null) Copy(surface == (width, height) ? canvas : Plain(canvas)!, null, surface.Width, surface.Height);
    }

    public byte[] Capture()
    {
        var (width, height) = (Window.Width, Window.Height);
        var large = new GlTarget(gl, width * 2, height * 2);
        var small = new GlTarget(gl, width, height, withDepth: false);
        var wasSparing = isSparing;
        (World.Current.Interface.Density, isSparing) = (2, false);
        List(World.Current);
        Upload();
        foreach (var list in Listed)
            if (!list.Camera.Target) Paint(list, large, large.Width, large.Height);
        (World.Current.Interface.Density, isSparing) = (1, wasSparing);
        Copy(large, small, width, height);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, small.Id);
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var row = new byte[width * 4];
        for (int y = 0; y < height; y++)
        {
            fixed (byte* first = row) gl.ReadPixels(0, height - 1 - y, (uint)width, 1, PixelFormat.Rgba, PixelType.UnsignedByte, first);
            Marshal.Copy(row, 0, bitmap.GetPixels() + y * bitmap.RowBytes, row.Length);
        }
        large.Release();
        small.Release();
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    public void Dispose() => gl.Dispose();

    /// <summary>Some systems give an older one instead of none.</summary>
    private void CheckVersion()
    {
        int major = 0, minor = 0;
        gl.GetInteger(GLEnum.MajorVersion, &major);
        gl.GetInteger(GLEnum.MinorVersion, &minor);
        if ((major, minor).CompareTo((3, 3)) < 0)
            throw new EngineException(
                $"OpenGL 3.3 is missing (there is {gl.GetStringS(StringName.Version)}): please install a newer graphics driver");
    }

    /// <summary>Lets every camera say what it sees.</summary>
    private void List(World world)
    {
        frame.Begin();
        cameras.Clear();
        foreach (var camera in world.Drawing.Cameras)
            if (!Curtain.Hides(camera)) cameras.Add(camera);
        Sorting.By(cameras, static (a, b) => a.Depth.CompareTo(b.Depth));
        if (!overlay!.IsEmpty) cameras.Add(overlay.Camera);
        while (lists.Count < cameras.Count) lists.Add(new DrawList(frame));
        // One that is left over would hold what its camera saw, up to the whole scene.
        lists.RemoveRange(cameras.Count, lists.Count - cameras.Count);
        for (int i = 0; i < cameras.Count; i++)
        {
            lists[i].Begin(cameras[i]);
            if (cameras[i].Clear == CameraClear.Sky && Scenes.Active.Surroundings.Sky is { IsDead: false } sky) AddSky(lists[i], sky);
            if (cameras[i] == overlay.Camera) overlay.AddTo(lists[i]);
            else if (cameras[i].CullMask != 0) See(world, lists[i]);
            lists[i].Sort();
        }
        ListShadows(world);
    }

    private static void See(World world, DrawList list)
    {
        var camera = list.Camera;
        foreach (var renderer in world.Drawing.Renderers)
            if (IsSeen(renderer, camera) && list.Frustum.Sees(renderer.Bounds)) renderer.Draw(list);
        foreach (var blob in world.Drawing.Blobs)
            if (IsSeen(blob, camera)) blob.Draw(list);
        world.Interface.Draw(list);
    }

    /// <summary>What is marked for removal is still in the lists, but no longer seen.</summary>
    private static bool IsSeen(Component part, Camera camera) =>
        part && part.Owner.IsSeen && (camera.CullMask >> part.Owner.Layer & 1) != 0 && InterfaceWork.IsFor(camera, part.Owner);

    /// <summary>One triangle just before the far end, larger than the view.</summary>
    private static void AddSky(DrawList list, Material sky)
    {
        float far = list.Camera.Far * 0.999f;
        list.Add([Corner(0, 0), Corner(0, 2), Corner(2, 0)], [0, 1, 2], sky);

        Vertex Corner(float x, float y) => new() { Position = list.Camera.FromViewport(new Vec3(x, y, far)), Colour = uint.MaxValue };
    }

    private ReadOnlySpan<DrawList> Listed => CollectionsMarshal.AsSpan(lists)[..cameras.Count];

    private void Upload()
    {
        gl.BindVertexArray(loose);
        vertices.Fill(frame.Vertices);
        triangles.Fill(frame.Triangles);
        bent.Fill(frame.Bent);
        placements.Fill(frame.Placements);
    }

    /// <summary>How vertices of the frame are read.</summary>
    private uint MakeLoose()
    {
        uint array = gl.GenVertexArray();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices.Id);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, triangles.Id);
        GlMesh.Floats(gl, 0, 3, Vertex.Size, 0);
        GlMesh.Floats(gl, 2, 2, Vertex.Size, Vertex.UvAt);
        GlMesh.Colours(gl, Vertex.Size, Vertex.ColourAt);
        return array;
    }

    /// <summary>The same target again, or a new one when the size has changed.</summary>
    private GlTarget Sized(GlTarget? target, int width, int height, bool withDepth = true, uint samples = 0)
    {
        // Some systems give a window that is put away no size at all.
        (width, height) = (Math.Max(width, 1), Math.Max(height, 1));
        if (target != null && target.Width == width && target.Height == height) return target;
        target?.Release();
        return new GlTarget(gl, width, height, withDepth, samples);
    }

    private void Copy(GlTarget from, GlTarget? to, int width, int height)
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from.Id);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to?.Id ?? 0);
        gl.BlitFramebuffer(0, 0, from.Width, from.Height, 0, 0, width, height, ClearBufferMask.ColorBufferBit,
            BlitFramebufferFilter.Linear);
    }
}
