using Events;

/// <summary>
/// The one application object, from the first frame to the last. Its frame hook runs before all others and sets the order of a frame.
/// The partial methods are the turns of other areas, each written where that area stands.
/// </summary>
[FrameFirst]
public sealed partial class GameManager : PersistentComponentSingleton<GameManager>
{
    private const int targetFrameRate = 30;

    private static readonly Queue<Action> m_postActions = [];

    private readonly List<ChangeSceneStateDelegate> evtChangeSceneState = [];

    public delegate void ChangeSceneStateDelegate(SceneType scene);

    /// <summary>The window was minimised (true) or restored (false).</summary>
    public static event Action<bool>? EvtApplicationPause;

    /// <summary>Hears which scene comes next. Adding the same handler twice changes nothing.</summary>
    public event ChangeSceneStateDelegate EvtChangeSceneState
    {
        add
        {
            if (!evtChangeSceneState.Contains(value)) evtChangeSceneState.Add(value);
        }
        remove => evtChangeSceneState.Remove(value);
    }

    /// <summary>Size of the window at the start, before any setting changed it.</summary>
    public Vec2 OriScreenSize { get; private set; }

    /// <summary>Players sign in as guests, without an account anywhere else.</summary>
    [Filled] private bool onlyGuest = true;
    public bool OnlyGuest => onlyGuest;

    /// <summary>Runs in a later frame, one action a frame.</summary>
    public static void SendOrPostCallback(Action action) => m_postActions.Enqueue(action);

    public static void SetTargetFrame(int frameRate)
    {
        if (Window.FrameRate == frameRate) return;
        Window.VSync = false;
        Window.FrameRate = frameRate;
    }

    public void FireSceneChangeEvent(SceneType scene)
    {
        foreach (var handler in evtChangeSceneState.ToArray()) handler(scene);
    }

    public void OnUnhandledException(string log, string stackTrace)
    {
        if (curScene) curScene.OnUnhandledException(log, stackTrace);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (isAwakeDestroy) return;
        NetOrin2.UiNewDirty();
        Window.KeepAwake = true;
        SetTargetFrame(targetFrameRate);
        OriScreenSize = new(Window.Width, Window.Height);
        EventManager.MakeInstance();
        BeginFaces();
        BeginPushNotices();
    }

    protected override void OnFrame()
    {
        // The program is ending: the services that a frame needs are gone.
        if (!ExistInstance()) return;
        var frameTime = Clock.FrameTime;
        RunPosted();
        FeedReplay();
        PumpNetwork();
        TimeScheduler.I.Run(frameTime);
        WorldUpdate(frameTime);
        if (Input.Went(Key.Escape)) GoBack();
        EventManager.I.Update();
    }

    protected override void OnPaused(bool away)
    {
        EvtApplicationPause?.Invoke(away);
        if (!away) AskServerAgain();
    }

    protected override void OnQuit()
    {
        EventManager.Destory();
        LeaveServer();
        base.OnQuit();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (isAwakeDestroy) return;
        m_postActions.Clear();
        EndServices();
    }

    private static void RunPosted()
    {
        if (!m_postActions.TryDequeue(out var action)) return;
        try
        {
            action();
        }
        catch (Exception e)
        {
            EngineLog.Write(e, "a posted action");
        }
    }

    partial void BeginFaces();
    partial void BeginPushNotices();
    partial void FeedReplay();
    partial void PumpNetwork();
    /// <summary>The key Escape was pressed.</summary>
    partial void GoBack();
    /// <summary>The player is back at the window: what the server knows may have changed.</summary>
    partial void AskServerAgain();
    partial void LeaveServer();
    partial void EndServices();
}
