namespace Game.Battle;

/// <summary>What a smart bow sends, as text.</summary>
public static class SmartBowCommon
{
    public static string BytesToHexString(byte[] bytes, string separator) =>
        string.Join(separator, bytes.Select(static one => $"{one:X2}"));

    /// <summary>A last digit without its other half is left out.</summary>
    public static byte[] HexStringToBytes(string text) => Convert.FromHexString(text.AsSpan(0, text.Length / 2 * 2));
}
