using System.Diagnostics;

namespace Game.Developer;

/// <summary>What the program takes of the computer's memory.</summary>
public static class MemoryUtils
{
    public const float Megabyte = 1 << 20;

    public static int GetSystemMemory() => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / Megabyte);

    /// <summary>What is in use of the collected memory, after a whole collection.</summary>
    public static long GetGC_TotalMemory() => GC.GetTotalMemory(true);

    public static long GetProcessPrivateMemeory()
    {
        using var process = Process.GetCurrentProcess();
        return process.PrivateMemorySize64;
    }

    /// <summary>In use, and reserved.</summary>
    public static string GetUse() => $"{GC.GetTotalMemory(false) / Megabyte:F1}/{Environment.WorkingSet / Megabyte:F1} MB";
}
