using Events;

namespace Game.Core;

/// <summary>
/// The one application object, from the first frame to the last. Its frame hook runs before all others and sets the order of a frame.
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

    /// <summary>None before the title has ended.</summary>
    public SoundController? AudioController { get; private set; }

    /// <summary>Runs in a later frame, one action a frame.</summary>
    public static void SendOrPostCallback(Action action) => m_postActions.Enqueue(action);

    public static void SetTargetFrame(int frameRate) => Window.FrameRate = frameRate;

    /// <summary>For failures that leave no way back: the message's only button ends the program.</summary>
    public static void ExitGame(int errorCode)
    {
        SoundController.I.StopAllSound(false);
        LoadingViewerUtil.ShowMessage(StartText.ServerFailure.Text().With(errorCode), Window.Quit);
    }

    /// <summary>Whatever the last one played ends with it.</summary>
    public void InitAudioController()
    {
        ReleaseAudioController();
        AudioController = SoundController.I;
    }

    public void ReleaseAudioController()
    {
        // At once: the next one comes in the same frame, and would take over banks that go with it.
        if (AudioController) AudioController.Owner.DestroyNow();
        AudioController = null;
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
        LobbyFacialAnimController.I.Init();
        Owner.GetOrAdd<LocalPushController>();
    }

    protected override void OnFrame()
    {
        // The program is ending: the services that a frame needs are gone.
        if (!ExistInstance()) return;
        var frameTime = Clock.FrameTime;
        RunPosted();
        if (ReplayManager.isAlive()) ReplayManager.I.Update();
        NetOrin2.Update();
        TimeScheduler.I.Run(frameTime);
        WorldUpdate(frameTime);
        if (Input.Went(Key.Escape) && !DropDown.CloseOpened() && UIManager.BaseScene is var root && root) root.HearBack();
        EventManager.I.Update();
    }

    protected override void OnPaused(bool away)
    {
        EvtApplicationPause?.Invoke(away);
        if (!away) AskServerAgain();
    }

    protected override void OnQuit()
    {
        AchievementUtil.ReportBeforeQuit();
        EventManager.Destory();
        AuthRpcHelper.Leave(static _ => TeamRpcHelper.PlayerLeaveRaidRoom());
        base.OnQuit();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (isAwakeDestroy) return;
        m_postActions.Clear();
        ChannelSdkInterface.Instance.SubmitGameData(ChannelExtraGameData.TYPE_EXIT_GAME);
        AnalyticsUtil.ClearUser();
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

    /// <summary>A line may have died while the window was away: any call finds that out.</summary>
    private static void AskServerAgain()
    {
        // A fight asks for the lobby at its end, and must not be held up for it before.
        if (BattleSceneManager.Manager) return;
        if (TeamRoomPopup.IsAlive) TeamRoomPopup.Refresh(isWaitedFor: true);
        else if (AuthRpcHelper.IsJoin && Rpc.I.Offers<AttendanceRpc.Client>())
            LobbyRequest.WithView.WithPopup().Send<DateTime>(Rpc.I.AttendanceRpc.CheckTime);
    }
}
