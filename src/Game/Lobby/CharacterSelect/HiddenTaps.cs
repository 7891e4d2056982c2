namespace Game.Lobby;

/// <summary>For support: a fixed row of taps on two unseen corners removes all downloads and ends the game.</summary>
public sealed class HiddenTaps : Component
{
    /// <summary>By the first letter of each corner's name.</summary>
    public const string Sequence = "LLRRLRLRLLLRRRLRL";

    private const int HintMillis = 1800, EndMillis = 1300;

    public SceneObject Left, Right;

    private int m_hiddenClicks;

    public void ClickHidden(SceneObject tapped)
    {
        if (m_hiddenClicks == Sequence.Length) return;
        m_hiddenClicks = tapped.Name[0] == Sequence[m_hiddenClicks] ? m_hiddenClicks + 1 : 0;
        var left = Sequence.Length - m_hiddenClicks;
        if (left is 6 or 3) SimpleToastPopup.CreateSimpleToastPopup(UIHelper.GetLocalSwitchUI(UI_MESSAGE.TapsLeft, left), null, HintMillis);
        if (left > 0) return;
        // The toast is itself a download.
        SimpleToastPopup.CreateSimpleToastPopup(UIHelper.GetLocalSwitchUI(UI_MESSAGE.DownloadsRemoved), Window.Quit, EndMillis);
        PatchManager.RemoveDLS();
    }

    protected override void OnCreated() => TouchListener.Of(Left).Clicked = TouchListener.Of(Right).Clicked = ClickHidden;
}
