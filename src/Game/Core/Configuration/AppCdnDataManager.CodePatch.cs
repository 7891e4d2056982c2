using System.Security.Cryptography;

namespace Game.Core;

public sealed partial class AppCdnDataManager
{
    private const string PatchFile = "game.patch.bytes", PatchKey = "patchkey";
    private const int SignatureLength = 64;

    /// <summary>
    /// Fetches corrections of the game's code. This build has nothing that could load them, and says so; the signature is checked before
    /// anything is kept, so that no other file is ever taken for one.
    /// </summary>
    private static IEnumerator GetPatchFile(string patchVersion)
    {
        var download = new Download($"{AppConfig.GameInfoAddress}/{AppConfig.TargetOs}/{patchVersion}/{PatchFile}");
        yield return download;
        if (download.Error is not null) yield break;
        EngineLog.Write(LogKind.Warning, IsGenuine(download.Bytes, BuiltIn.Load<TextFile>(PatchKey).OrNull()?.Text)
            ? "The content server has a code patch, but this build cannot load any"
            : "The content server's code patch is not signed by the makers of the game and was refused");
    }

    /// <summary>The last bytes are the signature of all others. Without a key nothing is genuine.</summary>
    internal static bool IsGenuine(byte[] patch, string? publicKey)
    {
        if (publicKey is null || patch.Length <= SignatureLength) return false;
        using var key = ECDsa.Create();
        key.ImportFromPem(publicKey);
        return key.VerifyData(patch.AsSpan(..^SignatureLength), patch.AsSpan(^SignatureLength..), HashAlgorithmName.SHA256);
    }
}
