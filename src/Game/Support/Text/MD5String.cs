using System.Security.Cryptography;
using System.Text;

namespace Game.Support;

/// <summary>The digest that addresses of notice pages carry, in capital letters. It protects nothing.</summary>
public static class MD5String
{
    public static string GetHashString(byte[] bytes) => Convert.ToHexString(MD5.HashData(bytes));
    public static string GetHashString(string text) => GetHashString(Encoding.UTF8.GetBytes(text));
}
