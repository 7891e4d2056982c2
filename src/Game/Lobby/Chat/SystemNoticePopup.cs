namespace Game.Lobby;

using static SYSTEM_MESSAGE;

/// <summary>What the operator tells everybody, on a band at the top of the lobby or a battle. Notices wait for their turn.</summary>
public sealed class SystemNoticePopup : BaseDialog
{
    public const float s_noticeLifeTime = 10;

    private const int MostWaiting = 8, LongestNotice = 240, MostLines = 3;
    private static readonly Colour m_normalTextColor = new(137 / 255f, 212 / 255f, 226 / 255f);

    public Label m_uiMessage;
    public Sprite Sign;
    /// <summary>Slides it in, and backwards out.</summary>
    public PositionTween m_showTween;

    private readonly List<(bool IsEmergency, string Text)> waiting = [];
    /// <summary>Real time at which the notice leaves, or at which it has left.</summary>
    private double due;
    private bool m_showState;

    public override EPopUpType Type => EPopUpType.SystemNoticePopup;

    /// <summary>Does nothing for another code, or with too few values.</summary>
    public static void ShowNotice(bool isEmergency, SYSTEM_MESSAGE code, List<string> values)
    {
        object[]? places = (code, values) switch
        {
            (UrgentCheckMessage or RegularCheckMessage, [var from, var length, ..]) => [from, length],
            (UpdateInformMessage or RaidOpenInformMessage, _) => [],
            (HottimeExpPreMessage or HottimeGoldPreMessage, [var from, var to, var bonus, ..]) => [from, to, bonus],
            (HottimeExpMessage or HottimeGoldMessage, [var bonus, var until, ..]) => [until, bonus],
            _ => null,
        };
        if (places is not null) ShowNotice(isEmergency, LocalSwitch.GetLocalSystemMassage(code).SafeFormat(places));
    }

    /// <summary>It goes into the chat as well.</summary>
    public static void ShowNotice(bool isEmergency, string? text)
    {
        if (string.IsNullOrWhiteSpace(text)) return;
        text = ForeignText.Page(text, MostLines, LongestNotice);
        ChattingManager.I.OnReceiveSystemChatMessage(text);
        GetSysNoticePopup().OrNull()?.Queue(isEmergency, text);
    }

    public override void OnBack() { }

    protected override void OnCreated() => Live<SystemNoticePopup>.Set(this);

    protected override void OnFrame()
    {
        if (Clock.RealNow < due) return;
        if (m_showState) Hide();
        else if (waiting.Count > 0) ShowMessage();
        else
        {
            Live<SystemNoticePopup>.Release(this);
            OnClose();
        }
    }

    /// <summary>None outside the lobby and the battles.</summary>
    private static SystemNoticePopup? GetSysNoticePopup() => Live<SystemNoticePopup>.Instance.OrNull()
        ?? (GameManager.I.GetCurrentScene() is SceneType.LobbyNew or SceneType.Pvp or SceneType.Pve or SceneType.Survival
            ? Open<SystemNoticePopup>(EPopUpType.SystemNoticePopup).OrNull()
            : null);

    /// <summary>An emergency comes next.</summary>
    private void Queue(bool isEmergency, string text)
    {
        waiting.Insert(isEmergency ? 0 : waiting.Count, (isEmergency, text));
        if (waiting.Count > MostWaiting) waiting.RemoveAt(MostWaiting);
    }

    private void ShowMessage()
    {
        var (isEmergency, text) = waiting[0];
        waiting.RemoveAt(0);
        (m_uiMessage.Text, Sign.Picture) = (text, isEmergency ? "icon_warning" : "icon_bell");
        m_uiMessage.Colour = Sign.Colour = isEmergency ? Palette.Red : m_normalTextColor;
        m_showTween.PlayForward();
        (m_showState, due) = (true, Clock.RealNow + s_noticeLifeTime);
    }

    private void Hide()
    {
        m_showTween.PlayReverse();
        (m_showState, due) = (false, Clock.RealNow + m_showTween.Duration * 1.2f);
    }
}
