using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

internal sealed unsafe partial class GlPicture
{
    /// <summary>Outlines and sky come after all solid things of the world, so that little of them is drawn in vain.</summary>
    private const int AfterSolid = 2500;
    private const float WidestOutline = 110;

    private readonly Dictionary<(ShaderKind, ShaderPart), GlProgram> programs = [];
    private readonly Texture white = Texture.From(1, 1, [Colour.White]);

    private void Paint(DrawList list, GlTarget? target, int width, int height)
    {
        var camera = list.Camera;
        var view = camera.Viewport;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target?.Id ?? 0);
        var (x, y) = (Maths.Round(view.X * width), Maths.Round(view.Y * height));
        var (wide, high) = (Maths.Round(view.Right * width) - x, Maths.Round(view.Top * height) - y);
        if (wide <= 0 || high <= 0) return;
        var (w, h) = ((uint)wide, (uint)high);
        gl.Viewport(x, y, w, h);
        gl.Scissor(x, y, w, h);
        var surroundings = Scenes.Active.Surroundings;
        Clear(camera, camera.Clear == CameraClear.Sky && surroundings.Sky);
        SetFrame(camera, surroundings, h);

        var batches = list.Batches;
        int solid = 0;
        while (solid < batches.Length && batches[solid].Queue < AfterSolid) Draw(batches[solid++]);
        for (int i = 0; i < solid; i++) DrawOutline(batches[i]);
        for (int i = solid; i < batches.Length; i++)
        {
            Draw(batches[i]);
            if (!batches[i].Material.Shader.Blends) DrawOutline(batches[i]);
        }
        foreach (var effect in camera.Owner.Components)
            if (effect is ImageEffect { IsEnabled: true, IsDead: false } image) Apply(image, camera, target, new Rect(x, y, w, h));
    }

    private void Clear(Camera camera, bool skyFollows)
    {
        if (camera.Clear == CameraClear.Nothing) return;
        gl.Enable(EnableCap.ScissorTest);
        gl.DepthMask(true);
        var c = camera.ClearColour;
        gl.ClearColor(c.R * c.A, c.G * c.A, c.B * c.A, c.A);
        bool colours = camera.Clear != CameraClear.Depth && !skyFollows;
        gl.Clear((colours ? ClearBufferMask.ColorBufferBit : 0) | ClearBufferMask.DepthBufferBit);
        gl.Disable(EnableCap.ScissorTest);
    }

    private void SetFrame(Camera camera, Surroundings surroundings, uint height)
    {
        var sun = Sun;
        var facts = new FrameBlock
        {
            View = camera.Projection,
            Shadow = shadowPlace,
            Eye = FrameBlock.Of(camera.Transform.Position, 0),
            Light = FrameBlock.Of(sun ? -sun.Transform.Forward : Vec3.Up, 0),
            LightColour = sun ? FrameBlock.Of(sun.Colour * sun.Strength, 1) : default,
            Ambient = FrameBlock.Of(surroundings.Ambient, 1),
            FogColour = FrameBlock.Of(surroundings.FogColour, surroundings.HasFog ? 1 : 0),
            FogRange = new Vector4(surroundings.FogStart, 1 / MathF.Max(0.01f, surroundings.FogEnd - surroundings.FogStart),
                height / 2f / (camera.Orthographic ? camera.Half : MathF.Tan(camera.FieldOfView * Maths.Radians / 2)),
                WidestOutline * height / 720),
        };
        block.Fill<FrameBlock>([facts]);
    }

    private void Draw(in DrawBatch batch)
    {
        var material = batch.Material;
        var shader = material.Shader;
        var parts = PartsOf(material);
        if (batch.TakesShadow && hasShadows && shader.Kind == ShaderKind.Surface)
            parts |= isSparing ? ShaderPart.Shadowed | ShaderPart.Sparing : ShaderPart.Shadowed;
        if (batch.Round is not null && shader.Kind == ShaderKind.Surface) parts |= ShaderPart.Pressed;
        var program = ProgramOf(shader.Kind, parts);
        program.Use();
        program.Set(material, white);
        if (shader.Kind == ShaderKind.Surface && batch.Round is { } round)
        {
            program.Set("roundX", FrameBlock.Of(round.X, 0));
            program.Set("roundY", FrameBlock.Of(round.Y, 0));
            program.Set("roundZ", FrameBlock.Of(round.Z, 0));
        }
        bool blends = shader.Blends || material.Number(MaterialProperty.GlobalAlpha) < 1;
        Switch(EnableCap.Blend, blends);
        Switch(EnableCap.DepthTest, !shader.SeenThrough);
        Switch(EnableCap.CullFace, shader.Kind == ShaderKind.Surface);
        gl.DepthMask(!shader.Blends);
        gl.CullFace(TriangleFace.Back);
        Send(batch);
    }

    /// <summary>The model once more, a little larger, and only what of it faces away.</summary>
    private void DrawOutline(in DrawBatch batch)
    {
        if (batch.Mesh is null || batch.Material.Shader.Kind != ShaderKind.Surface || batch.Material.Number(MaterialProperty.Outline) <= 0)
            return;
        var program = ProgramOf(ShaderKind.Surface, ShaderPart.Outline);
        program.Use();
        program.Set(batch.Material, white);
        program.Set("size", batch.Size);
        Switch(EnableCap.Blend, false);
        Switch(EnableCap.DepthTest, true);
        Switch(EnableCap.CullFace, true);
        gl.DepthMask(true);
        gl.CullFace(TriangleFace.Front);
        Send(batch);
    }

    /// <summary>
    /// Binds the batch's points and draws them. Triangles are seen from where their corners run clockwise; a mirrored mesh turns that
    /// round.
    /// </summary>
    private void Send(in DrawBatch batch)
    {
        gl.FrontFace(batch.IsMirrored ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
        if (batch.Mesh is null)
        {
            gl.BindVertexArray(loose);
        }
        else if (batch.FirstPoint >= 0)
        {
            gl.BindVertexArray(GlMesh.Of(gl, batch.Mesh).Bent);
            gl.BindBuffer(BufferTargetARB.ArrayBuffer, bent.Id);
            GlMesh.Floats(gl, 0, 3, BentPoint.Size, batch.FirstPoint * BentPoint.Size);
            GlMesh.Floats(gl, 1, 3, BentPoint.Size, batch.FirstPoint * BentPoint.Size + BentPoint.NormalAt);
        }
        else
        {
            gl.BindVertexArray(GlMesh.Of(gl, batch.Mesh).Still);
            gl.BindBuffer(BufferTargetARB.ArrayBuffer, placements.Id);
            for (uint row = 0; row < 3; row++)
            {
                GlMesh.Floats(gl, 4 + row, 4, Placement.Size, batch.FirstInstance * Placement.Size + (int)row * 16);
                gl.VertexAttribDivisor(4 + row, 1);
            }
            gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)batch.Indices, DrawElementsType.UnsignedInt,
                (void*)(batch.FirstIndex * 4), (uint)batch.Instances);
            return;
        }
        gl.DrawElements(PrimitiveType.Triangles, (uint)batch.Indices, DrawElementsType.UnsignedInt, (void*)(batch.FirstIndex * 4));
    }

    private void Switch(EnableCap what, bool on)
    {
        if (on) gl.Enable(what);
        else gl.Disable(what);
    }

    private GlProgram ProgramOf(ShaderKind kind, ShaderPart parts)
    {
        if (programs.TryGetValue((kind, parts), out var program)) return program;
        string fragment = parts == ShaderPart.Outline ? "Outline.frag" : $"{kind}.frag";
        return programs[(kind, parts)] = new GlProgram(gl, "Mesh.vert", fragment, parts);
    }

    /// <summary>What the material uses of the shader, by the properties that have an effect.</summary>
    private static ShaderPart PartsOf(Material m)
    {
        var parts = ShaderPart.None;
        if (m.Shader.Kind == ShaderKind.Sky) return parts;
        With(ShaderPart.Textured, m.Picture(MaterialProperty.MainTex) is not null);
        With(ShaderPart.Masked, m.Picture(MaterialProperty.AlphaMap) is not null);
        if (m.Shader.Kind == ShaderKind.Interface)
            return m.Vector(InterfaceShader.View) is { Z: 0, W: 0 } ? parts : parts | ShaderPart.Cut;
        With(ShaderPart.Scrolled, m.Offset(MaterialProperty.MainTex) != Vec2.Zero);
        With(ShaderPart.Glows, m.Shader.Glows);
        if (m.Shader.Kind == ShaderKind.Flat) return parts;
        With(ShaderPart.Rimmed, m.Number(MaterialProperty.RimPower) > 0);
        With(ShaderPart.Phased, m.Number(MaterialProperty.TimeRate) > 0);
        With(ShaderPart.Glowing, m.Colour(MaterialProperty.GlowColour) is { R: > 0 } or { G: > 0 } or { B: > 0 });
        With(ShaderPart.Shining, m.Colour(MaterialProperty.Shininess) is { R: > 0 } or { G: > 0 } or { B: > 0 });
        With(ShaderPart.Shine_Map, m.Picture(MaterialProperty.SpecMap) is not null);
        With(ShaderPart.Burning, m.Number(MaterialProperty.SliceAmount) > 0);
        With(ShaderPart.Shaken, m.Number(MaterialProperty.ShakeScale) != 0);
        return parts;

        void With(ShaderPart part, bool wanted)
        {
            if (wanted) parts |= part;
        }
    }
}
