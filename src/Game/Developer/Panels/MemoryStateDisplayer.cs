/*
 * Measures the process about once a second against the first measurement after opening, and lists
 * loaded content on request. Work feeds the recorder and refreshes the numbers; Fill shows them,
 * switches the recorder and calls Look. OnClosed drops the starting value and the list and ends a
 * recording.
 */
namespace Game.Developer;

/// <summary>What memory the game takes, how it has grown since the panel was opened, and which content takes most of it.</summary>
public sealed class MemoryStateDisplayer : DeveloperPanel
{
    private const float UpdateInterval = 1;
    private const int Rows = 12;

    private readonly ProfileRecorder recorder = new();
    private Func<MemoryUsageProfiler.UsageInfo?, MemoryUsageProfiler.UsageInfo>? kind;
    private MemoryUsageProfiler.UsageInfo? usage;
    private long used;
    /// <summary>
    /// Lets the very first Work measure at once.
    /// </summary>
    private double lastUpdateTime = double.NegativeInfinity;
    /// <summary>
    /// In megabytes; an atStart of 0 means that the start is still to be measured.
    /// </summary>
    private float current, atStart;

    public override string Title => "Memory";
    protected override float Width => 420;

    public override void Work()
    {
        // Stands before the interval check, because the recorder needs each frame and not one in a
        // second.
        recorder.Count();
        if (Clock.RealNow - lastUpdateTime < UpdateInterval) return;
        lastUpdateTime = Clock.RealNow;
        current = MemoryUtils.GetProcessPrivateMemeory() / MemoryUtils.Megabyte;
        if (atStart != 0) return;
        (atStart, used) = (current, GC.GetGCMemoryInfo().HeapSizeBytes);
    }

    protected override void OnClosed()
    {
        (atStart, usage) = (0, null);
        recorder.EndRecord();
    }

    protected override void Fill(Page page)
    {
        page.Value("Computer", $"{MemoryUtils.GetSystemMemory()} MB");
        page.Value("Private", $"{current:F0} MB");
        // From 400 to 460 MB shows +60 and is lit; growth of 50 or less is not.
        page.Value("Since opened", $"{current - atStart:+0;-0;0} MB", current - atStart > 50 ? Page.Strong : null);
        page.Value("Still in use", $"{used / MemoryUtils.Megabyte:F1} MB after the last collection");
        if (page.Button("Collect now")) used = MemoryUtils.GetGC_TotalMemory();
        var isRecording = page.Toggle($"Write each frame to {recorder.FileName}", recorder.IsOn);
        // Starts only on the change to on; EndRecord does nothing when no recording runs, so it
        // may be called on each draw.
        if (isRecording && !recorder.IsOn) recorder.StartRecord();
        else if (!isRecording) recorder.EndRecord();

        page.Head("Loaded content");
        var pressed = page.Buttons("Pictures", "Meshes", "Movements");
        if (pressed >= 0) Look(pressed switch
        {
            0 => MemoryUsageProfiler.Profile<Texture>,
            1 => MemoryUsageProfiler.Profile<Mesh>,
            _ => MemoryUsageProfiler.Profile<Clip>,
        });
        if (usage is null) return;
        page.Value($"{usage.Count} things", $"{usage.Size / 1024:N0} KB, {usage.NewNames.Count} new");
        foreach (var (name, size) in usage.Largest.Take(Rows))
            page.Value($"{size / 1024:N0} KB", name, usage.NewNames.Contains(name) ? Page.Right : null);
    }

    /// <summary>New is what the last look at the same kind did not find.</summary>
    public void Look(Func<MemoryUsageProfiler.UsageInfo?, MemoryUsageProfiler.UsageInfo> profile)
    {
        // Methods are compared, not delegates, since a press may bring a new delegate for the same
        // kind. Another kind, or the first look after opening, passes null, and then nothing
        // counts as new.
        usage = profile(kind?.Method == profile.Method ? usage : null);
        kind = profile;
    }
}
