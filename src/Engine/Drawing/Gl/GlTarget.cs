/*
 * Builds a framebuffer with a colour attachment and, if asked, a depth buffer, and deletes them
 * again in Free. The constructor decides once how colour is stored: in a multisampled renderbuffer
 * when samples is above zero, else in a texture, made here or lent by the caller. Free reads that
 * decision back from Samples and ownsColour, so the two places must change together. Check judges
 * whatever framebuffer is bound, and a new target is still bound when its constructor returns.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A render target: a picture off the screen, with depth where something is to be drawn into it.</summary>
internal sealed unsafe class GlTarget : GlHandle
{
    /// <summary>
    /// Zero when made without depth. GL never gives out 0 as a name, so Free can take it as the
    /// sign that there is nothing to delete.
    /// </summary>
    private readonly uint depth;
    private readonly bool ownsColour;

    /// <summary>
    /// Colour names a renderbuffer when Samples is above zero and a texture otherwise; the two
    /// cannot be bound in each other's place.
    /// </summary>
    public readonly uint Id, Colour;
    public readonly int Width, Height;

    /// <summary>
    /// With <paramref name="samples"/> it cannot be read as a texture, only copied. A given <paramref name="colour"/> texture stays its
    /// owner's.
    /// </summary>
    public GlTarget(GL gl, int width, int height, bool withDepth = true, uint samples = 0, uint colour = 0) : base(gl)
    {
        (Width, Height, ownsColour) = (width, height, colour == 0);
        Id = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        if (samples > 0)
        {
            Colour = Store(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        }
        else
        {
            Colour = colour == 0 ? MakeTexture(gl, InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte, width, height) : colour;
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0,
                TextureTarget.Texture2D, Colour, 0);
        }
        if (withDepth) depth = Store(InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);
        Samples = samples;
        Check(gl, width, height);

        uint Store(InternalFormat format, FramebufferAttachment place)
        {
            uint buffer = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
            // Zero samples gives plain storage, so this call also serves the depth of an ordinary
            // target. Colour and depth must have the same count, or the framebuffer is incomplete.
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples, format, (uint)width, (uint)height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
            return buffer;
        }
    }

    public uint Samples { get; }

    public static uint MakeTexture(GL gl, InternalFormat format, PixelFormat layout, PixelType type, int width, int height)
    {
        uint id = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, id);
        gl.TexImage2D(TextureTarget.Texture2D, 0, format, (uint)width, (uint)height, 0, layout, type, null);
        // GL's default filter expects mipmaps. With level 0 alone the texture would then be
        // incomplete and could not be sampled properly.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        return id;
    }

    /// <exception cref="EngineException">The bound one cannot be drawn on. Unsaid, that would be a black window.</exception>
    public static void Check(GL gl, int width, int height)
    {
        var status = (FramebufferStatus)gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer);
        if (status != FramebufferStatus.Complete)
            throw new EngineException($"The graphics card cannot draw a picture of {width} x {height} pixels ({status}): "
                + "please install a newer graphics driver, or play in a smaller window");
    }

    protected override void Free()
    {
        Gl.DeleteFramebuffer(Id);
        if (depth != 0) Gl.DeleteRenderbuffer(depth);
        if (!ownsColour) return;
        // Renderbuffers and textures are numbered separately, so the wrong call could delete an
        // unrelated object that has the same number.
        if (Samples > 0) Gl.DeleteRenderbuffer(Colour);
        else Gl.DeleteTexture(Colour);
    }
}
