namespace Game.Support;

/// <summary>Sends a failure of this client to the collector, if one is configured. Nobody waits for it.</summary>
public static class HttpLoggingUtil
{
    private const int LongestFirst = 512, LongestSecond = 1024;

    public static void ReportClientLog(string category, long accountId, string msg1, string msg2)
    {
        if (ServerAddresses.I.Log == "" || IsSocketNoise(category, msg1, msg2)) return;
        Http.I.DoGet($"{AppConfig.CLIENT_LOGGING_URL}{Query(category, accountId, msg1, msg2)}");
    }

    internal static string Query(string category, long accountId, string msg1, string msg2) =>
        $"{Escape(category)}?uid={accountId}&bid={AppConfig.CNST_APP_BUNDLE_ID}&ver={Escape(PatchManager.Version)}"
        + $"&svr={(OptionInfo.isAlive() ? Escape(OptionInfo.I.Server) : "none")}"
        + $"&m1={Escape(Cut(msg1, LongestFirst))}&m2={Escape(Cut(msg2, LongestSecond))}";

    /// <summary>Lines break all the time; a broken one is no fault of the client.</summary>
    private static bool IsSocketNoise(string category, string msg1, string msg2) =>
        category == "Exception"
        && (msg1.StartsWith("IOException: BeginWrite failure", StringComparison.Ordinal)
            || ((msg1.StartsWith("ObjectDisposed", StringComparison.Ordinal) || msg1.StartsWith("IOException", StringComparison.Ordinal))
                && msg2.StartsWith("System.Net.Sockets.", StringComparison.Ordinal)));

    /// <summary>A text that is too long loses one letter more than it must: the collector counts an end mark.</summary>
    private static string Cut(string text, int longest) => text.Length > longest ? text[..(longest - 1)] : text;

    private static string Escape(string text) => Uri.EscapeDataString(text);
}
