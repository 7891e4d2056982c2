namespace Game.Tutorial;

/// <summary>Pages of tips before a battle, once in an account's life. The battle begins when the lobby has noted that.</summary>
public abstract class BattleTipsPopup : BaseDialog
{
    /// <summary>Stands alone for as long as its animation lasts.</summary>
    public SceneObject Title;
    public Tween TitleAni;
    public SceneObject TutorialObj;
    public SceneObject[] Tips = [];
    public Label PageLabel;
    /// <summary>On the button.</summary>
    public Label Next;

    private Action? FinishedAction;

    public int NowPhase { get; private set; }

    protected abstract TutorialCode Code { get; }

    public void SetFirst(Action onFinished)
    {
        (FinishedAction, NowPhase, TutorialObj.IsActive) = (onFinished, 0, false);
        Title.Restart();
        Show();
        StartRoutine(WaitForTitleAni());
    }

    public void NextButtonClick()
    {
        NowPhase++;
        SettingNowPhase();
    }

    /// <summary>Closed without its report, it would leave a battle that never begins.</summary>
    public override void OnBack() { }

    private IEnumerator WaitForTitleAni()
    {
        yield return Wait.Seconds(TitleAni.Duration);
        (Title.IsActive, TutorialObj.IsActive) = (false, true);
        SettingNowPhase();
    }

    /// <summary>After a failed report the last page stays, and its button tries again.</summary>
    private void SettingNowPhase()
    {
        if (NowPhase >= Tips.Length)
        {
            AuthRpcHelper.FinishedTutorials(Code, this.Then(Finish));
            return;
        }
        foreach (var (page, tip) in Tips.Index()) tip.IsActive = page == NowPhase;
        PageLabel.Text = $"{NowPhase + 1} / {Tips.Length}";
        Next.Text = UIHelper.GetLocalSwitchUI(NowPhase + 1 < Tips.Length ? UI_MESSAGE.LessonNext : UI_MESSAGE.RiderRideOut);
    }

    private void Finish()
    {
        TutorialManager.I.ClearTutorial(Code);
        BeginBattle();
    }

    protected void BeginBattle()
    {
        OnClose();
        RunOnce(ref FinishedAction);
    }
}
