namespace Engine;

public class Texture : Asset
{
    public int Width => throw new NotImplementedException();
    public int Height => throw new NotImplementedException();
    /// <summary>From PNG or JPEG; none when the bytes are no picture.</summary>
    public static Texture? From(byte[] picture) => throw new NotImplementedException();
    /// <summary>Rows from below.</summary>
    public static Texture From(int width, int height, Colour[] colours) => throw new NotImplementedException();
}

public sealed class RenderTexture(int width, int height) : Texture
{
    public int PixelWidth => width;
    public int PixelHeight => height;
}

public sealed class Shader : Asset
{
    public static Shader? Find(string name) => throw new NotImplementedException();
}

/// <summary>A surface: a shader with its properties, by the hash of their names (<see cref="Names.Hash"/>).</summary>
public sealed partial class Material : Asset
{
    public Material(Shader shader) => throw new NotImplementedException();
    public Material(Material other) => throw new NotImplementedException();
    public Shader Shader { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    /// <summary>2000 solid, 3000 and above transparent, from back to front within one queue.</summary>
    public int Queue { get; set; }
    public Texture? MainTexture { get => Picture(Names.Hash("_MainTex")); set => Set(Names.Hash("_MainTex"), value); }
    public bool Has(int id) => throw new NotImplementedException();
    public float Number(int id) => throw new NotImplementedException();
    public Colour Colour(int id) => throw new NotImplementedException();
    public Vec4 Vector(int id) => throw new NotImplementedException();
    public Texture? Picture(int id) => throw new NotImplementedException();
    public Vec2 Offset(int id) => throw new NotImplementedException();
    public void Set(int id, float value) => throw new NotImplementedException();
    public void Set(int id, Colour value) => throw new NotImplementedException();
    public void Set(int id, Vec4 value) => throw new NotImplementedException();
    public void Set(int id, Texture? value) => throw new NotImplementedException();
    public void SetOffset(int id, Vec2 value) => throw new NotImplementedException();
    public void SetMatrix(int id, Vec4[] rows) => throw new NotImplementedException();
}
