using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

internal sealed unsafe partial class GlPicture
{
    private const int ShadowSide = 1024;
    private const float SmallestShade = 3, LargestShade = 30;

    private readonly uint shadowMap;
    private readonly DrawList shadows;
    private GlProgram? depthOnly;
    private uint shadowFrame;
    private Matrix4x4 shadowView, shadowPlace;
    private bool hasShadows;

    private static Light? Sun => World.Current.Drawing.Lights.FirstOrDefault();

    private uint MakeShadowMap()
    {
        uint map = GlTarget.MakeTexture(gl, InternalFormat.DepthComponent16, PixelFormat.DepthComponent,
            PixelType.UnsignedShort, ShadowSide, ShadowSide);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToBorder);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToBorder);
        var far = stackalloc float[4] { 1, 1, 1, 1 };
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureBorderColor, far);
        shadowFrame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, shadowFrame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, map, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
        GlTarget.Check(gl, ShadowSide, ShadowSide);
        return map;
    }

    /// <summary>
    /// One map serves the frame. It lies around the bent models that the main view shows, or around what is straight ahead when there are
    /// none.
    /// </summary>
    private void ListShadows(World world)
    {
        hasShadows = false;
        var sun = Sun;
        var camera = cameras.Find(c => c.IsMain && !c.Orthographic) ?? cameras.Find(c => !c.Orthographic && !c.Target);
        if (camera is null || !sun || sun.Shadows == ShadowKind.None) return;
        if (Middle(world, camera) is not { } middle) return;
        hasShadows = true;

        float radius = Math.Clamp(MathF.Ceiling(middle.Size.Length / 2 + 1), SmallestShade, LargestShade);
        var centre = middle.Centre;
        var (right, up, forward) = (sun.Transform.Right, sun.Transform.Up, sun.Transform.Forward);
        // The map moves by whole points, else the edges of all shadows would swim.
        float point = 2 * radius / ShadowSide;
        centre += right * (Snap(Vec3.Dot(centre, right)) - Vec3.Dot(centre, right))
            + up * (Snap(Vec3.Dot(centre, up)) - Vec3.Dot(centre, up));
        float depth = radius * 3;
        shadowView = Camera.Projected(centre, right / radius, up / radius, forward, 1 / depth, 0, false);
        shadowPlace = shadowView * Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0.5f);

        shadows.Begin(camera, shadowView);
        foreach (var renderer in world.Drawing.Renderers)
            if (renderer.CastsShadow && renderer.SharedMaterial is { Shader.Blends: false } && IsSeen(renderer, camera)
                && shadows.Frustum.Sees(renderer.Bounds))
                renderer.Draw(shadows);
        shadows.Sort();

        float Snap(float f) => MathF.Floor(f / point) * point;
    }

    private static Box? Middle(World world, Camera camera)
    {
        var frustum = new Frustum(camera.Projection);
        Box? all = null;
        foreach (var renderer in world.Drawing.Renderers)
        {
            if (renderer is not SkinnedRenderer { CastsShadow: true } || !IsSeen(renderer, camera)) continue;
            var bounds = renderer.Bounds;
            if (frustum.Sees(bounds)) all = all is { } before ? before.With(bounds) : bounds;
        }
        return all ?? new Box(camera.Transform.Position + camera.Transform.Forward * (LargestShade * 0.8f), Vec3.One * LargestShade);
    }

    private void PaintShadows()
    {
        if (!hasShadows) return;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, shadowFrame);
        gl.Viewport(0, 0, ShadowSide, ShadowSide);
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        Switch(EnableCap.DepthTest, true);
        Switch(EnableCap.Blend, false);
        Switch(EnableCap.CullFace, false);
        Switch(EnableCap.PolygonOffsetFill, true);
        gl.PolygonOffset(3, 12);
        block.Fill<FrameBlock>([new FrameBlock { View = shadowView }]);
        var program = depthOnly ??= new GlProgram(gl, "Mesh.vert", "Depth.frag", ShaderPart.None);
        program.Use();
        foreach (ref readonly var batch in shadows.Batches) Send(batch);
        Switch(EnableCap.PolygonOffsetFill, false);
        gl.ActiveTexture(TextureUnit.Texture0 + GlProgram.ShadowUnit);
        gl.BindTexture(TextureTarget.Texture2D, shadowMap);
        gl.ActiveTexture(TextureUnit.Texture0);
    }
}
