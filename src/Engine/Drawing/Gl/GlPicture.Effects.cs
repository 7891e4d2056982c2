using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

internal sealed unsafe partial class GlPicture
{
    private readonly Dictionary<ShaderPart, GlProgram> effects = [];
    private GlTarget? copy, copyOfOtherSize, turned, plain;
    private (uint Id, Vec2 Size) depths;

    /// <summary>Changes what the camera has drawn. Blurring works at half size.</summary>
    private void Apply(ImageEffect effect, Camera camera, GlTarget? target, Rect area)
    {
        var (width, height) = ((int)area.Width, (int)area.Height);
        switch (effect)
        {
            case GreyEffect grey:
                Take(target, area, width, height);
                Give(ShaderPart.Grey, new Vector4(grey.Share, 0, 0, 0));
                break;
            case SepiaEffect:
                Take(target, area, width, height);
                Give(ShaderPart.Sepia, Vector4.One);
                break;
            case RadialBlurEffect radial:
                var centre = radial.Centre ? camera.ToViewport(radial.Centre.Position) : new Vec3(0.5f, 0.5f);
                Take(target, area, width / 2, height / 2);
                Give(ShaderPart.Radial, new Vector4(centre.X, centre.Y, radial.Density, 0));
                break;
            case BackgroundBlurEffect:
                Take(target, area, width / 2, height / 2);
                Soften(2);
                Give(ShaderPart.None, default);
                break;
            case SmoothEdgesEffect when isSparing && camera.Get<BackgroundBlurEffect>().OrNull()?.IsEnabled != true:
                Take(target, area, width, height);
                Give(ShaderPart.Edges, new Vector4(1f / width, 1f / height, 0, 0));
                break;
            case BloomEffect bloom:
                Take(target, area, width / 2, height / 2);
                Turn(ShaderPart.Bright, new Vector4(bloom.Threshold, bloom.Strength, 0, 0));
                Soften(3);
                // Its alpha is 0, so that it adds to what is there.
                Give(ShaderPart.None, default, true);
                break;
            case DepthOfFieldEffect { Aperture: > 0 } lens when !camera.Orthographic && !isSparing:
                Take(target, area, width / 2, height / 2);
                TakeDepths(target, area);
                Soften(1);
                // Depths run from 0 to 1 as 1 / distance does from near to far, and so does the blur.
                float span = lens.Distance * (1 / camera.Near - 1 / camera.Far);
                Give(ShaderPart.Focus, new Vector4(lens.Distance / camera.Near - 1, span, lens.Aperture, 0), true);
                break;
            case VignetteEffect vignette:
                Give(ShaderPart.Vignette, new Vector4(vignette.Strength, 0, 0, 0), true);
                break;
        }

        void Give(ShaderPart part, Vector4 amount, bool blends = false)
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, target?.Id ?? 0);
            gl.Viewport((int)area.X, (int)area.Y, (uint)width, (uint)height);
            Cover(copy, part, amount, blends);
        }
    }

    private void Soften(int rounds)
    {
        for (int round = 1; round <= rounds; round++)
        {
            Turn(ShaderPart.Blur, new Vector4(round / (float)copy!.Width, 0, 0, 0));
            Turn(ShaderPart.Blur, new Vector4(0, round / (float)copy.Height, 0, 0));
        }
    }

    /// <summary>Changes the copy of the picture.</summary>
    private void Turn(ShaderPart part, Vector4 amount)
    {
        turned = Sized(turned, copy!.Width, copy.Height, withDepth: false);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, turned.Id);
        gl.Viewport(0, 0, (uint)turned.Width, (uint)turned.Height);
        Cover(copy, part, amount);
        (copy, turned) = (turned, copy);
    }

    private void Take(GlTarget? from, Rect area, int width, int height)
    {
        (width, height) = (Math.Max(1, width), Math.Max(1, height));
        // Some effects of a frame work at half size, some at the whole: each size keeps its copy.
        if (copy?.Width != width) (copy, copyOfOtherSize) = (copyOfOtherSize, copy);
        copy = Sized(copy, width, height, withDepth: false);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Plain(from)?.Id ?? 0);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, copy.Id);
        gl.BlitFramebuffer((int)area.X, (int)area.Y, (int)area.Right, (int)area.Top, 0, 0, width, height, ClearBufferMask.ColorBufferBit,
            BlitFramebufferFilter.Linear);
    }

    /// <summary>Smoothed pictures can only be copied at their own size: this one at any.</summary>
    private GlTarget? Plain(GlTarget? from)
    {
        if (from is not { Samples: > 0 }) return from;
        plain = Sized(plain, from.Width, from.Height);
        Copy(from, plain, from.Width, from.Height);
        return plain;
    }

    /// <summary>After <see cref="Take"/>, for the shader's "depths".</summary>
    private void TakeDepths(GlTarget? from, Rect area)
    {
        if (from is { Samples: > 0 })
        {
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from.Id);
            gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, plain!.Id);
            gl.BlitFramebuffer(0, 0, from.Width, from.Height, 0, 0, from.Width, from.Height, ClearBufferMask.DepthBufferBit,
                BlitFramebufferFilter.Nearest);
            from = plain;
        }
        gl.ActiveTexture(TextureUnit.Texture0 + GlProgram.DepthUnit);
        if (depths.Size != area.Size)
        {
            gl.DeleteTexture(depths.Id);
            var (width, height) = ((int)area.Width, (int)area.Height);
            uint map = GlTarget.MakeTexture(gl, InternalFormat.DepthComponent24, PixelFormat.DepthComponent, PixelType.UnsignedInt,
                width, height);
            depths = (map, area.Size);
        }
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from?.Id ?? 0);
        gl.CopyTexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, (int)area.X, (int)area.Y, (uint)area.Width, (uint)area.Height);
        gl.ActiveTexture(TextureUnit.Texture0);
    }

    private void Cover(GlTarget? from, ShaderPart part, Vector4 amount, bool blends = false)
    {
        if (!effects.TryGetValue(part, out var program)) effects[part] = program = new GlProgram(gl, "Screen.vert", "Screen.frag", part);
        program.Use();
        program.Set("amount", amount);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, from?.Colour ?? 0);
        Switch(EnableCap.Blend, blends);
        Switch(EnableCap.DepthTest, false);
        Switch(EnableCap.CullFace, false);
        gl.DepthMask(false);
        gl.BindVertexArray(loose);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }
}
