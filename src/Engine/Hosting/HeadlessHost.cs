namespace Engine;

/// <summary>
/// The real loop without window, sound or drawing, in a temporary data folder, as fast as it can: each frame is 1/30 s in all clocks.
/// Every logged error fails the test unless it was announced with <see cref="Expect"/>.
/// </summary>
public sealed partial class HeadlessHost : IDisposable
{
    private const int OutsidePatience = 60 * 30;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("archery-");
    private readonly NoWindow window = new();
    private readonly World world;
    private readonly ConcurrentQueue<LogEntry> faults = new();
    private readonly List<string> expected = [];

    /// <param name="content">Folder of the built content; without one there is none.</param>
    /// <param name="scene">Loaded before the first frame that a test runs.</param>
    public HeadlessHost(string? content = null, string? scene = null, int seed = 1, DateTime? localTime = null)
    {
        var start = localTime ?? new DateTime(2026, 6, 1, 12, 0, 0);
        var folders = new Folders(folder.CreateSubdirectory("data").FullName, folder.CreateSubdirectory("cache").FullName,
            content ?? folder.CreateSubdirectory("package").FullName);
        world = new(window, window, new SteppedTime(start, start), folders, seed);
        world.Log.Record = Note;
        try
        {
            if (content != null)
                world.Content.OpenBuiltIn(content);
            if (scene != null)
            {
                var load = Scenes.Load(scene);
                Until(() => load.IsDone, $"scene {scene}");
            }
        }
        catch
        {
            Close(); // or every later test would find a world that still runs
            throw;
        }
    }

    /// <summary>The program was told to end.</summary>
    public bool HasQuit => world.HasQuit;

    public void Run(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            world.RunFrame();
            RaiseFault();
        }
    }

    /// <summary>Moves date and time of day on, without the frames in between.</summary>
    public void SkipTo(DateTime local) => ((SteppedTime)world.Clock.Source).Skipped += local - Clock.Local;

    /// <summary>The computer sleeps between two frames.</summary>
    public void Sleep(float seconds)
    {
        ((SteppedTime)world.Clock.Source).Sleep(seconds);
        Run();
    }

    /// <summary>The game has stood open for whole days, in which nothing happened.</summary>
    public void StayOpen(int days)
    {
        var units = GameClock.Second * 24 * 60 * 60 * days;
        ((SteppedTime)world.Clock.Source).GrowOlder(units);
        world.Clock.GrowOlder(units);
        Run();
    }

    /// <summary>Runs until the test holds; fails with what it last saw.</summary>
    public void Until(Func<bool> test, string what, float seconds = 10)
    {
        // A busy computer delays answers from outside: frames that wait for one do not count.
        for (int left = (int)(seconds * 30), patience = OutsidePatience; !test(); left--)
        {
            if (world.Side.IsAwaiting && patience-- > 0)
                left++;
            if (left <= 0)
            {
                var seen = world.Scenes.AllRoots().Where(t => t.Owner.IsSeen).Select(t => t.Owner.Name);
                throw new EngineException($"{what} did not come within {seconds} s; in the scene: {string.Join(", ", seen)}");
            }
            Run();
        }
    }

    /// <summary>"A/B": the first active object A anywhere, then its child B. Fails when there is none.</summary>
    public SceneObject Find(string path) => Reach.Find(path);

    /// <summary>An error with this text in it may be logged once without failing the test.</summary>
    public void Expect(string text)
    {
        lock (expected)
            expected.Add(text);
    }

    public LifeCount Census()
    {
        var objects = new List<Transform>();
        foreach (var root in world.Scenes.AllRoots())
            root.Owner.AllBelow(objects, true);
        return new(objects.Count, objects.Sum(t => t.Owner.Components.Length), world.Routines.Count, world.Routines.Parked);
    }

    /// <summary>Fails for an error that was logged after the last frame.</summary>
    public void Dispose()
    {
        try
        {
            RaiseFault();
        }
        finally
        {
            Close();
        }
    }

    /// <summary>With the first one: the others mostly follow from it.</summary>
    private void RaiseFault()
    {
        if (!faults.TryDequeue(out var fault))
            return;
        faults.Clear();
        throw new EngineException($"Frame {world.Clock.Frame} logged {fault.Kind}: {fault.Text}\n{fault.Stack}");
    }

    private void Close()
    {
        if (World.Existing != world)
            return;
        world.Dispose();
        faults.Clear();
        folder.Delete(true);
    }

    private void Note(LogEntry entry)
    {
        if (entry.Kind is LogKind.Warning or LogKind.Message)
            return;
        lock (expected)
            if (expected.FindIndex(entry.Text.Contains) is var place and >= 0)
                expected.RemoveAt(place);
            else
                faults.Enqueue(entry);
    }
}

/// <summary>A second visit to a screen must leave the same counts as the first.</summary>
public readonly record struct LifeCount(int Objects, int Components, int Routines, int Parked);
