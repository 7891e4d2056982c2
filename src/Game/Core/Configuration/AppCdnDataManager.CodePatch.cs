using System.Security.Cryptography;

namespace Game.Core;

public sealed partial class AppCdnDataManager
{
    private const string PatchFile = "game.patch.bytes", PatchKey = "patchkey";
    private const int SignatureLength = 64;

    /// <summary>Corrects the game's code by the file at that path, until the program ends. A desktop has nothing that could.</summary>
    internal static Action<string>? CodeLoader { get; set; }

    public static string GetPatchFolderPath() => Path.Combine(Files.Data, "Patch", "Fix");

    /// <summary>Fetches corrections of the game's code.</summary>
    private static IEnumerator GetPatchFile(string patchVersion)
    {
        var download = new Download($"{AppConfig.GameInfoAddress}/{AppConfig.TargetOs}/{patchVersion}/{PatchFile}");
        yield return download;
        if (download.Error is null) TakePatch(download.Bytes, BuiltIn.Load<TextFile>(PatchKey).OrNull()?.Text);
    }

    /// <summary>The signature is checked before anything is kept, so that no other file is ever taken for a patch.</summary>
    internal static void TakePatch(byte[] patch, string? publicKey)
    {
        if (!IsGenuine(patch, publicKey))
        {
            EngineLog.Write(LogKind.Warning, "The content server's code patch is not signed by the makers of the game and was refused");
            return;
        }
        if (CodeLoader is null)
        {
            EngineLog.Write(LogKind.Warning, "The content server has a code patch, but this build cannot load any");
            return;
        }
        var path = Path.Combine(GetPatchFolderPath(), PatchFile);
        try
        {
            Files.WriteWhole(path, patch);
            CodeLoader(path);
        }
        catch (Exception e)
        {
            EngineLog.Write(e, "the code patch");
        }
    }

    /// <summary>The last bytes are the signature of all others. Without a key nothing is genuine.</summary>
    private static bool IsGenuine(byte[] patch, string? publicKey)
    {
        if (publicKey is null || patch.Length <= SignatureLength) return false;
        using var key = ECDsa.Create();
        key.ImportFromPem(publicKey);
        return key.VerifyData(patch.AsSpan(..^SignatureLength), patch.AsSpan(^SignatureLength..), HashAlgorithmName.SHA256);
    }
}
