namespace Game.Lobby;

/// <summary>
/// Shows what has happened while the player was away, one popup after another, each time the main screen has fetched its new marks.
/// The chain breaks off when he leaves that screen or the lobby is lost.
/// </summary>
public sealed class LobbyPopupController
{
    /// <summary>The steps in their order.</summary>
    public enum eLobbyPopup
    {
        Attandance, ArenaSeason, NationalAthlete, TimeBox, RivalRankingResult, RivalRankingStart, Quest, OpenGuild, GuestChecking,
        EventPopup = 10, NoticePopup,
    }

    public const int Layer_HUD = 8, Layer_Ignore = 2;

    /// <summary>Runs once, when the chain ends.</summary>
    public Action? OnEndCallback;

    public static bool isPlaying { get; set; }
    /// <summary>A chain has ended since the program was started.</summary>
    public static bool HaveAlreadyDone { get; private set; }
    public LobbyPopupState? popupState { get; private set; }

    /// <summary>The main screen, while it is the one in front.</summary>
    public static LobbyMainForm? MainForm => UIManager.BaseScene.OrNull()?.GetActiveForm<LobbyMainForm>();
    /// <summary>It is, and no other screen is on its way: then a popup would not open, and its news would be lost.</summary>
    public static bool IsAtHome => MainForm && !UIManager.BaseScene!.IsLoadingUI;

    private static bool IsConnected => NetOrin2.NevlinController.LobbyConnected;

    /// <summary>Waits for the main screen, and makes it deaf until the chain begins.</summary>
    public IEnumerator ReadyToShowLobbyPopup(Action? onEnd, Action? onIgnoring)
    {
        isPlaying = false;
        while (MainForm == null) yield return null;
        OnEndCallback = IsConnected ? onEnd : null;
        // A lobby that answers at once has begun the chain already, and nothing would make the screen hear again.
        if (isPlaying) yield break;
        if (IsConnected)
        {
            StartIgnore();
            onIgnoring?.Invoke();
        }
        else EndIgnore();
    }

    public void BeginToShowLobbyPopup()
    {
        if (isPlaying) return;
        if (TutorialManager.I.IsPlaying)
        {
            EndCompulsion();
            return;
        }
        StartIgnore();
        isPlaying = true;
        ChangeState(eLobbyPopup.Attandance);
    }

    public void ChangeState(eLobbyPopup step)
    {
        if (!isPlaying || !IsAtHome || !IsConnected)
        {
            EndCompulsion();
            return;
        }
        popupState = step switch
        {
            eLobbyPopup.Attandance => new AttendanceState(this),
            eLobbyPopup.ArenaSeason => new ArenaSeasonState(this),
            eLobbyPopup.NationalAthlete => new LobbyPopupState_NationalAthlete(this),
            eLobbyPopup.TimeBox => new TimeBoxState(this),
            eLobbyPopup.RivalRankingResult => new RivalRankingResultPopupState(this),
            eLobbyPopup.RivalRankingStart => new RivalRankingStartPopupState(this),
            eLobbyPopup.Quest => new QuestState(this),
            eLobbyPopup.OpenGuild => new OpenGuildState(this),
            eLobbyPopup.GuestChecking => new GuestLoginState(this),
            eLobbyPopup.EventPopup => new EventPopupState(this),
            _ => null,
        };
        popupState?.Run();
    }

    public void End()
    {
        (isPlaying, HaveAlreadyDone, popupState) = (false, true, null);
        BaseDialog.RunOnce(ref OnEndCallback);
    }

    public void EndCompulsion()
    {
        EndIgnore();
        End();
    }

    /// <summary>The main screen and the top bar hear no touch until <see cref="EndIgnore"/>.</summary>
    public static void StartIgnore() => Ignore(MainForm, UIManager.BaseScene.OrNull()?.topHud);

    /// <summary>For a main screen that is still being made, whose bar is not the one in use yet.</summary>
    public static void StartLobbyIgnore() => Ignore(MainForm, (UIManager.BaseScene as LobbySceneUI).OrNull()?.HudOfLobby);

    /// <summary>Also reaches a main screen that stands behind a popup.</summary>
    public static void EndIgnore()
    {
        var root = UIManager.BaseScene.OrNull();
        ChangeLayers(Layer_HUD, Live<LobbyMainForm>.Instance, root.OrNull()?.topHud, (root as LobbySceneUI).OrNull()?.HudOfLobby);
    }

    public static void CloseCurrentPopup()
    {
        if (UIManager.BaseScene is var root && root && root.IsBasePopup()) root.currentForm!.OnClose();
    }

    private static void Ignore(params Component?[] parts)
    {
        UIManager.BaseScene.OrNull()?.UIEventCam.OrNull()?.EventMask = ~(1u << Layer_Ignore);
        ChangeLayers(Layer_Ignore, parts);
    }

    private static void ChangeLayers(int layer, params Component?[] parts)
    {
        foreach (var part in parts)
            foreach (var below in part ? part.AllBelow<Transform>(true) : [])
                below.Owner.Layer = layer;
    }
}
