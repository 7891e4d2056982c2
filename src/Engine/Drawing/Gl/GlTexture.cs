/*
 * Keeps a GL texture for a Texture in its Backing, made by Bind at first use. The constructor
 * chooses format and upload by kind: one channel for a glyph sheet, empty storage for a render
 * texture, a whole chain of mipmaps for others. Bind notes the frame in seenIn; FreeUnseen
 * compares it with the clock for what is listed in larges, and clears Backing so that the next
 * Bind builds the texture anew. Uploads go to whichever texture is bound, so binding has to come
 * first.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The graphics card's copy of a texture.</summary>
internal sealed unsafe class GlTexture : GlHandle
{
    /// <summary>Pixels of a picture that is given up after so many frames out of sight, as is each that a camera draws.</summary>
    private const int Large = 1_000_000, Patience = 100;

    /// <summary>
    /// Weak, so that being listed does not keep a texture alive. The list is shared by all
    /// contexts, which is why FreeUnseen compares Gl.
    /// </summary>
    private static readonly List<WeakReference<Texture>> larges = [];

    private readonly uint id;
    private int seenIn;

    private GlTexture(GL gl, Texture texture) : base(gl)
    {
        id = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, id);
        var wrap = texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge;
        Set(TextureParameterName.TextureWrapS, wrap);
        Set(TextureParameterName.TextureWrapT, wrap);
        Set(TextureParameterName.TextureMagFilter, GLEnum.Linear);
        switch (texture)
        {
            case GlyphSheet sheet:
                // Null reserves storage without filling it; the rows arrive through Upload when
                // Bind finds them changed.
                gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.R8, (uint)sheet.Side, (uint)sheet.Side, 0, PixelFormat.Red,
                    PixelType.UnsignedByte, null);
                Set(TextureParameterName.TextureMinFilter, GLEnum.Linear);
                Set(TextureParameterName.TextureWrapS, GLEnum.ClampToEdge);
                Set(TextureParameterName.TextureWrapT, GLEnum.ClampToEdge);
                // Every channel reads the red one, so a coverage of 128 is sampled as about 0.5 in
                // colour and alpha alike.
                Set(TextureParameterName.TextureSwizzleR, GLEnum.Red);
                Set(TextureParameterName.TextureSwizzleG, GLEnum.Red);
                Set(TextureParameterName.TextureSwizzleB, GLEnum.Red);
                Set(TextureParameterName.TextureSwizzleA, GLEnum.Red);
                break;
            case RenderTexture:
                Set(TextureParameterName.TextureMinFilter, GLEnum.Linear);
                gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0,
                    PixelFormat.Rgba, PixelType.UnsignedByte, null);
                larges.Add(new(texture));
                break;
            default:
                // This filter needs every level down to 1 x 1, which UploadLevels supplies; with
                // one missing the texture would be incomplete.
                Set(TextureParameterName.TextureMinFilter, GLEnum.LinearMipmapNearest);
                UploadLevels(texture);
                // 1024 x 1024 is 1,048,576 pixels and gets listed; 1024 x 512 is not, so
                // FreeUnseen never considers it.
                if (texture.Width * texture.Height >= Large) larges.Add(new(texture));
                break;
        }

        void Set(TextureParameterName name, GLEnum value) => gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
    }

    /// <summary>Binds the texture to the active unit, with whatever changed since the last time.</summary>
    public static uint Bind(GL gl, Texture texture)
    {
        // A texture's number means nothing in another context, so a Backing from a different GL is
        // replaced too.
        if (texture.Backing is not GlTexture own || own.Gl != gl) texture.Backing = own = new GlTexture(gl, texture);
        own.seenIn = Clock.Frame;
        gl.BindTexture(TextureTarget.Texture2D, own.id);
        if (texture is GlyphSheet sheet && sheet.TakeChangedRows(out int from, out int to)) own.Upload(sheet, from, to);
        return own.id;
    }

    /// <summary>Some templates hold the picture of a loading screen all the time. Whoever shows it again has it decoded anew.</summary>
    public static void FreeUnseen(GL gl)
    {
        // Backwards, so that RemoveAt shifts only entries already visited.
        for (int i = larges.Count - 1; i >= 0; i--)
        {
            if (larges[i].TryGetTarget(out var texture) && texture.Backing is GlTexture own && own.Gl == gl)
            {
                // Last bound in frame 500, a texture is kept through frame 599 and released in
                // frame 600. This is the one case in which an entry stays listed.
                if (Clock.Frame - own.seenIn < Patience) continue;
                // Cleared so that the next Bind makes a new texture, which lists itself again,
                // instead of binding a deleted one.
                texture.Backing = null;
                own.Release();
                if (texture is RenderTexture { Canvas: GlTarget canvas } drawn)
                {
                    drawn.Canvas = null;
                    canvas.Release();
                }
            }
            larges.RemoveAt(i);
        }
    }

    protected override void Free() => Gl.DeleteTexture(id);

    /// <summary>
    /// The pixels pass through memory that the collector does not know: many pictures are first seen in the middle of a fight.
    /// </summary>
    private void UploadLevels(Texture texture)
    {
        int length = texture.Width * texture.Height * 4;
        var memory = NativeMemory.Alloc((nuint)length);
        try
        {
            var pixels = new Span<byte>(memory, length);
            texture.CopyPixels(pixels);
            // Halve writes each smaller level over the start of this buffer, so it must be a copy
            // of the pixels. GL has read them by the time each upload returns, so the memory can
            // be freed afterwards.
            UploadLevels(pixels, texture.Width, texture.Height);
        }
        finally
        {
            NativeMemory.Free(memory);
        }
    }

    private void UploadLevels(Span<byte> pixels, int width, int height)
    {
        for (int level = 0; ; level++)
        {
            fixed (byte* first = pixels)
                Gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba,
                    PixelType.UnsignedByte, first);
            // The longer side decides when to stop: 8 x 2 goes on to 4 x 1, 2 x 1 and 1 x 1, four
            // levels in all.
            if (width <= 1 && height <= 1) return;
            (width, height) = Mipmaps.Halve(pixels, width, height);
        }
    }

    private void Upload(GlyphSheet sheet, int from, int to)
    {
        // By default GL expects each row to start at a multiple of 4 bytes. These rows are packed,
        // one byte a pixel, and would be skewed if Side were no such multiple.
        Gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        // The row at to is not included: from 3 to 5 with a side of 512 starts at byte 1536 and
        // sends two rows.
        fixed (byte* first = &sheet.Coverage[from * sheet.Side])
            Gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, from, (uint)sheet.Side, (uint)(to - from), PixelFormat.Red,
                PixelType.UnsignedByte, first);
        // The setting belongs to the context, not the texture, so GL's default is put back for
        // other uploads.
        Gl.PixelStore(PixelStoreParameter.UnpackAlignment, 4);
    }
}
