namespace Game.Net;

/// <summary>The version with which the client signs in: program, calls, hours from universal time, code.</summary>
public static class RpcVersion
{
    public const int Version = 17;
    /// <summary>Recordings of battles that this client can play, and makes.</summary>
    public const int ReplayMinVer = 3, ReplayCurVer = 3;
    /// <summary>The same for the opponents of practice matches.</summary>
    public const int PracticeMinVer = 1, PracticeCurVer = 1;

    /// <summary>"1.4.2.17:-5:a1b2"; half hours are cut off.</summary>
    public static string MakeVersion(string version) => $"{version}.{Version}:{(int)Offset.TotalHours}:{AppConfig.CodeVersion}";

    // Both clocks started at the same instant and run by one timer; a minute's rounding takes away what passes between two readings.
    private static TimeSpan Offset => TimeSpan.FromMinutes(Math.Round((Clock.Local - Clock.Utc).TotalMinutes));
}
