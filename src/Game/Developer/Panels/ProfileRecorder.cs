using System.Globalization;

namespace Game.Developer;

/// <summary>Writes what each frame takes to files in the data folder, as lines for a table, so many frames to a file.</summary>
public sealed class ProfileRecorder
{
    private const int FramesOfAFile = 300;
    private const string Head = "frame,milliseconds,garbage in KB,memory in MB\n";

    private readonly List<string> lines = [];
    private string tag = "Profile";
    private int logFileCount;
    private long allocated;

    public bool IsOn { get; private set; }
    public string FileName => $"{tag}{logFileCount}.csv";

    /// <returns>False when one runs already.</returns>
    public bool StartRecord(string profileTag = "")
    {
        if (IsOn) return false;
        tag = profileTag == "" ? "Profile" : profileTag;
        logFileCount = 0;
        allocated = GC.GetTotalAllocatedBytes();
        IsOn = true;
        return true;
    }

    /// <summary>What has been counted since the last file was full is written too.</summary>
    public bool EndRecord()
    {
        if (!IsOn) return false;
        Write();
        return !(IsOn = false);
    }

    /// <summary>For every frame.</summary>
    public void Count()
    {
        if (!IsOn) return;
        var (before, now) = (allocated, GC.GetTotalAllocatedBytes());
        allocated = now;
        var inUse = GC.GetTotalMemory(false) / MemoryUtils.Megabyte;
        lines.Add(string.Create(CultureInfo.InvariantCulture,
            $"{Clock.Frame},{Clock.RealFrameTime * 1000:0.0},{(now - before) / 1024},{inUse:0.0}\n"));
        if (lines.Count < FramesOfAFile) return;
        Write();
        logFileCount++;
    }

    private void Write()
    {
        try
        {
            Files.WriteWhole(Path.Combine(Files.Data, FileName), Head + string.Concat(lines));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Warning, $"The frames were not written: {e.Message}");
        }
        lines.Clear();
    }
}
