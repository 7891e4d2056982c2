using System.Numerics;
using System.Text;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// What a surface needs of its shader. Each variant is compiled when it is first drawn, so that nobody pays for what he does not show.
/// </summary>
[Flags]
internal enum ShaderPart
{
    None = 0, Textured = 1, Masked = 2, Shadowed = 4, Rimmed = 8, Phased = 16, Glowing = 32, Shining = 64, Shine_Map = 128,
    Burning = 256, Shaken = 512, Scrolled = 1024, Glows = 2048, Outline = 4096, Grey = 8192, Sepia = 16384, Radial = 32768,
    Blur = 65536, Bright = 131072, Pressed = 262144, Focus = 524288, Vignette = 1048576, Cut = 2097152, Sparing = 4194304,
    Edges = 8388608,
}

/// <summary>A compiled shader with the names of what it reads.</summary>
internal sealed class GlProgram
{
    public const int DepthUnit = 6, ShadowUnit = 7;
    private static readonly Dictionary<string, byte[]> Sources = [];
    private readonly GL gl;
    private readonly uint id;
    private readonly List<(int Location, int Property, UniformType Type, int Unit)> uniforms = [];
    private readonly Dictionary<string, int> locations = [];
    private (Material? Material, int Version) last;

    public GlProgram(GL gl, string vertex, string fragment, ShaderPart parts)
    {
        this.gl = gl;
        string head = "#version 330 core\n" + string.Concat(Enum.GetValues<ShaderPart>().Where(p => p != 0 && parts.HasFlag(p))
            .Select(p => $"#define {p.ToString().ToUpperInvariant()}\n"));
        id = gl.CreateProgram();
        foreach (var (type, file) in ((ShaderType, string)[])[(ShaderType.VertexShader, vertex), (ShaderType.FragmentShader, fragment)])
        {
            uint shader = gl.CreateShader(type);
            SetSource(shader, Encoding.UTF8.GetBytes(head), Source("Frame.glsl"), Source(file));
            gl.CompileShader(shader);
            if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
                throw new EngineException($"{file} ({parts}): {gl.GetShaderInfoLog(shader)}");
            gl.AttachShader(id, shader);
            gl.DeleteShader(shader);
        }
        gl.LinkProgram(id);
        if (gl.GetProgram(id, ProgramPropertyARB.LinkStatus) == 0)
            throw new EngineException($"{fragment} ({parts}): {gl.GetProgramInfoLog(id)}");
        gl.UseProgram(id);
        uint block = gl.GetUniformBlockIndex(id, "Frame");
        if (block != uint.MaxValue) gl.UniformBlockBinding(id, block, 0);
        ReadUniforms();
    }

    public void Use() => gl.UseProgram(id);

    /// <summary>Hands over all properties that the shader reads, unless they are there already. The program must be in use.</summary>
    public void Set(Material material, Texture white)
    {
        bool same = ReferenceEquals(last.Material, material) && last.Version == material.Version;
        last = (material, material.Version);
        foreach (var (location, property, type, unit) in uniforms)
        {
            if (type == UniformType.Sampler2D)
            {
                gl.ActiveTexture(TextureUnit.Texture0 + unit);
                GlTexture.Bind(gl, material.Picture(property) ?? white);
                continue;
            }
            if (same) continue;
            var v = material.Vector(property);
            if (type == UniformType.Float) gl.Uniform1(location, v.X);
            else if (type == UniformType.FloatVec2)
                gl.Uniform2(location, material.Offset(MaterialProperty.MainTex).X, material.Offset(MaterialProperty.MainTex).Y);
            else gl.Uniform4(location, v.X, v.Y, v.Z, v.W);
        }
    }

    public void Set(string name, Vector4 value) => gl.Uniform4(LocationOf(name), value);
    public void Set(string name, float value) => gl.Uniform1(LocationOf(name), value);

    private int LocationOf(string name) =>
        locations.TryGetValue(name, out int location) ? location : locations[name] = gl.GetUniformLocation(id, name);

    private void ReadUniforms()
    {
        int unit = 0;
        for (uint i = 0; i < gl.GetProgram(id, ProgramPropertyARB.ActiveUniforms); i++)
        {
            string name = gl.GetActiveUniform(id, i, out _, out UniformType type);
            int location = gl.GetUniformLocation(id, name);
            if (location < 0) continue;
            if (type == UniformType.Sampler2DShadow) gl.Uniform1(location, ShadowUnit);
            else if (name == "depths") gl.Uniform1(location, DepthUnit);
            else if (type == UniformType.Sampler2D) gl.Uniform1(location, unit);
            if (name[0] == '_') uniforms.Add((location, Names.Hash(name), type, type == UniformType.Sampler2D ? unit++ : -1));
        }
    }

    private unsafe void SetSource(uint shader, byte[] head, byte[] shared, byte[] own)
    {
        fixed (byte* first = head, second = shared, third = own)
        {
            var texts = stackalloc byte*[] { first, second, third };
            var lengths = stackalloc int[] { head.Length, shared.Length, own.Length };
            gl.ShaderSource(shader, 3, texts, lengths);
        }
    }

    private static byte[] Source(string file)
    {
        if (Sources.TryGetValue(file, out var text)) return text;
        using var stream = typeof(GlProgram).Assembly.GetManifestResourceStream(file)!;
        stream.ReadExactly(text = new byte[stream.Length]);
        return Sources[file] = text;
    }
}
