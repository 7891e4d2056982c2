namespace Engine;

/// <summary>
/// Everything that lives in one run of the engine: scenes, clock, routines. A host makes one and runs its frames;
/// the static faces (<see cref="Engine.Clock"/>, <see cref="Engine.Scenes"/>, ...) speak to <see cref="Current"/>.
/// </summary>
internal sealed partial class World : IDisposable
{
    public readonly GameClock Clock;
    public readonly Random Random;
    public readonly LifeWork Life;
    public readonly RoutineWork Routines;
    public readonly SceneWork Scenes;
    public readonly SideWork Side;
    public readonly LogWork Log = new();
    public readonly PhysicsWork Physics = new();
    public readonly InputWork Input = new();
    public readonly InterfaceWork Interface = new();
    public readonly SoundWork Sound = new();
    public readonly OpenContent Content = new();
    public readonly DrawingWork Drawing = new();
    public readonly Dictionary<string, InstancePool> Pools = [];
    public readonly LentLists<SceneObject> Changed = new();
    /// <summary>
    /// Grows whenever an object or component in a loaded scene comes, goes, is switched, moves to another parent or place: as long as it
    /// stands, whoever keeps a list made from the tree may go on using it.
    /// </summary>
    public int TreeVersion;
    /// <summary>None in the headless host.</summary>
    public IPicture? Picture;
    /// <summary>For measurements: hears after each frame in a window how many seconds its work took.</summary>
    public Action<double>? Worked;

    /// <summary>Becomes the current one. There is one at a time.</summary>
    public World(IWindow window, IInputSource source, TimeSource time, Folders folders, int seed)
    {
        if (Existing != null)
            throw new EngineException("Another host is still running: dispose it first");
        Existing = this;
        (Window, this.source, Folders) = (window, source, folders);
        Preferences = new(Path.Combine(folders.Data, "preferences.txt"));
        Clock = new(time);
        Random = new(seed);
        Side = new(this);
        Life = new(this);
        Routines = new(this);
        Scenes = new(this);
    }

    public static World? Existing { get; private set; }
    /// <summary>For calls that need a world.</summary>
    public static World Current => Existing ?? throw new EngineException("No host is running");

    /// <summary>One turn of the game loop: the order of a frame, the same in a window and headless.</summary>
    public void RunFrame()
    {
        // 1 intake
        Clock.BeginFrame();
        TakeInput();
        Log.HandOver();
        Side.HandOver();
        TellWindowChanges();
        // Who was told that the program ends is not called again.
        if (HasQuit)
        {
            Life.Remove();
            return;
        }
        Scenes.TakePlace();

        // 2 starts
        Life.Start();

        // 3 fixed steps
        while (Clock.NextStep())
        {
            Life.FixedStep();
            Routines.Run(Wait.Moment.FixedStep);
        }

        // 4 frame hooks
        Life.Start();
        Life.Frame();

        // 5 routines
        Routines.Run(Wait.Moment.Step);
        Routines.CallDue();

        // 6 animation
        Life.Animate();

        // 7 late hooks
        Life.Start();
        Life.LateFrame();

        // 8 layout
        Life.Start();
        Interface.Place();
        Sound.Frame();

        // 9 picture
        Picture?.DrawFrame(this);

        // 10 frame end
        Routines.Run(Wait.Moment.FrameEnd);

        // 11 removal
        Life.Remove();
    }

    public void Dispose()
    {
        Scenes.Clear();
        Existing = null;
    }
}
