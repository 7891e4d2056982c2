using System.Security.Cryptography;
using System.Text;

namespace Rules;

/// <summary>Payloads as the servers expect them: AES-256 in ECB mode, padded by PKCS #7, the key being the bytes of its text.</summary>
public static class AES256Cipher
{
    public static byte[] EncryptAES(byte[] input, string key)
    {
        using var aes = WithKey(key);
        return aes.EncryptEcb(input, PaddingMode.PKCS7);
    }

    public static byte[] DecryptAES(byte[] input, string key)
    {
        using var aes = WithKey(key);
        return aes.DecryptEcb(input, PaddingMode.PKCS7);
    }

    private static Aes WithKey(string key)
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return aes;
    }
}
