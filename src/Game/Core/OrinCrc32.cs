using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Game.Core;

/// <summary>CRC-32 as zip and PNG use it.</summary>
public sealed class OrinCrc32 : HashAlgorithm
{
    public const uint DefaultPolynomial = 0xEDB88320;
    public const uint DefaultSeed = uint.MaxValue;

    private static readonly uint[] mDefaultTable = MakeTable(DefaultPolynomial);

    private readonly uint[] mTable;
    private readonly uint mSeed;
    private uint mHash;

    public OrinCrc32() : this(DefaultPolynomial, DefaultSeed) { }

    public OrinCrc32(uint polynomial, uint seed)
    {
        (mTable, mSeed) = (InitializeTable(polynomial), seed);
        Initialize();
    }

    public override int HashSize => 32;

    public static uint Compute(byte[] buffer) => Compute(DefaultSeed, buffer);

    /// <summary>Goes on from the checksum of an earlier part when the seed is that checksum's complement.</summary>
    public static uint Compute(uint seed, byte[] buffer) => Compute(DefaultPolynomial, seed, buffer);

    public static uint Compute(uint polynomial, uint seed, byte[] buffer) => ~CalculateHash(InitializeTable(polynomial), seed, buffer);

    public static uint Compute(string path) => Compute(File.ReadAllBytes(path));

    public override void Initialize() => mHash = mSeed;

    protected override void HashCore(byte[] array, int start, int size) => HashCore(array.AsSpan(start, size));
    protected override void HashCore(ReadOnlySpan<byte> source) => mHash = CalculateHash(mTable, mHash, source);

    /// <summary>The highest byte first.</summary>
    protected override byte[] HashFinal()
    {
        var bytes = new byte[4];
        BinaryPrimitives.WriteUInt32BigEndian(bytes, ~mHash);
        return bytes;
    }

    private static uint[] InitializeTable(uint polynomial) => polynomial == DefaultPolynomial ? mDefaultTable : MakeTable(polynomial);

    private static uint[] MakeTable(uint polynomial)
    {
        var table = new uint[256];
        for (uint n = 0; n < table.Length; n++)
        {
            var c = n;
            for (var bit = 0; bit < 8; bit++) c = (c & 1) != 0 ? c >> 1 ^ polynomial : c >> 1;
            table[n] = c;
        }
        return table;
    }

    private static uint CalculateHash(uint[] table, uint register, ReadOnlySpan<byte> bytes)
    {
        foreach (var b in bytes) register = table[(byte)(register ^ b)] ^ register >> 8;
        return register;
    }
}
