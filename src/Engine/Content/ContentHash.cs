using System.Buffers.Binary;
using System.Globalization;
using System.Security.Cryptography;

namespace Engine;

/// <summary>128 bits, written as 32 hexadecimal digits.</summary>
public readonly record struct ContentHash(UInt128 Value)
{
    public bool IsValid => Value != 0;
    /// <summary>The hash of a bundle's bytes.</summary>
    public static ContentHash Of(byte[] bytes) => new(BinaryPrimitives.ReadUInt128BigEndian(MD5.HashData(bytes)));
    /// <summary>Anything but 32 digits gives a hash that is not valid.</summary>
    public static ContentHash Parse(string digits) =>
        digits.Length == 32 && UInt128.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value)
            ? new(value)
            : default;
    public override string ToString() => Value.ToString("x32");
}
