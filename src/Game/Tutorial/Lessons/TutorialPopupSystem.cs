namespace Game.Tutorial;

using static UI_TUTORIAL;

/// <summary>Plays a lesson over the screens: its title, then one step after the other, each with a tip.</summary>
public sealed partial class TutorialPopupSystem : Component
{
    /// <summary>Seconds after which a lesson gives up on a control that does not come, and on a server or screen that does not.</summary>
    private const float ControlPatience = 8, SignalPatience = 90;

    public Tween TitleAnimation;
    public Label TitleLabel;
    /// <summary>In the order of <see cref="Direction"/>, from LEFT.</summary>
    public LessonTip[] Tips = [];
    public SceneObject InfoObj;
    public Label InfoLabel;
    private bool hasLeft;

    /// <summary>The corner is the lower one at the left.</summary>
    public enum Direction { NONE, LEFT, RIGHT, TOP, BOTTOM, CORNER }

    public TutorialUIBase TutorialUI { get; set; } = null!;
    public int CurStepIndex { get; set; }
    private TutorialUIInfo.Step Step => TutorialUI.TutorialInfo.Steps[CurStepIndex];
    private static BaseFormScene Root => UIManager.BaseScene!;

    private string Title => TutorialUI.TutorialCode switch
    {
        TutorialCode.Skill => LocalSwitch.GetLocalUIString(UI_MESSAGE.LessonTitleSkills),
        TutorialCode.Enchant => LocalSwitch.GetLocalUIString(UI_MESSAGE.LessonTitleEnchant),
        TutorialCode.Evolve => LocalSwitch.GetLocalUIString(UI_MESSAGE.LessonTitleEvolve),
        TutorialCode.RivalRanking => LocalSwitch.GetLocalUIString(UI_MESSAGE.LessonTitleRivals),
        TutorialCode.Guild => LocalSwitch.GetLocalUIString(UI_MESSAGE.LessonTitleGuild),
        TutorialCode.Exchange => TuTorialTip_60.Text(),
        TutorialCode.ArenaBox => TutorialTextArenaBox_00.Text(),
        _ => "",
    };

    public bool IsFinalStep() => CurStepIndex + 1 == TutorialUI.TutorialInfo.Steps.Count;

    public void Play()
    {
        TutorialUI.OnPrePlay(CurStepIndex);
        if (CurStepIndex == 0) StartRoutine(Begin());
        else SetTutorial();
    }

    public void NextStep()
    {
        if (hasLeft) return;
        if (IsFinalStep())
        {
            Stop();
            return;
        }
        TutorialManager.I.CurStep = ++CurStepIndex;
        Play();
    }

    /// <summary>After the last step, and for the button that skips the rest.</summary>
    public void Stop()
    {
        if (hasLeft) return;
        Leave();
        TutorialManager.I.ClearTutorial();
    }

    /// <summary>Gives the screen back to the player.</summary>
    public void Leave()
    {
        if (hasLeft) return;
        hasLeft = true;
        RemoveAllActionAndIndicator();
        RelieveBoxColiderEnable();
        Owner.IsActive = false;
        Owner.Destroy();
    }

    public void SetTutorial()
    {
        CheckUIWithDirection();
        if (Step.Signal is { } signal) StartRoutine(Await(signal));
        else if (Step.ObjectName.Split('/') is [("Effect" or "Animation") and var kind, var name]) StartRoutine(AwaitEnd(kind, name));
        else AwaitPress();
    }

    /// <summary>A box tells of something that the steps did not foresee, as of a failure or a full disk, and must be answered.</summary>
    protected override void OnFrame()
    {
        if (Root.Below<Popup_LabelOnlyPopup>() || Root.Below<Popup_ReconnectPopup>() || Root.Below<GameClosePopup>())
            TutorialManager.I.ForceStopTutorial();
        else if (awaitsPress) FollowScreen();
    }

    private IEnumerator Begin()
    {
        QuestHelper.HideIndicator();
        if (TutorialUI.ShowTitle)
        {
            Block();
            (TitleLabel.Text, TitleAnimation.Owner.IsActive) = (Title, true);
            TitleAnimation.Restart();
            while (TitleAnimation.IsOn) yield return null;
            TitleAnimation.Owner.IsActive = false;
        }
        TutorialUI.OnFinishTitleAnimation();
        InfoObj.IsActive = TutorialUI.ShowInfo;
        InfoLabel.Text = LocalSwitch.GetLocalUIString(TutorialUI.Info);
        SetTutorial();
    }

    private void CheckUIWithDirection()
    {
        var main = LobbyPopupController.MainForm;
        if (main && Step.ObjectName == TutorialButtonName.GuildButton) main.SetRecyclableActive(true);
        if (main && Step.ObjectName == TutorialButtonName.RankingButton) main.SetTaskShow(false);
        foreach (var tip in Tips) tip.Owner.IsActive = false;
        Tips.ElementAtOrDefault((int)Step.TipDirection - 1).OrNull()?.Show(Step, IsFinalStep());
    }

    /// <summary>A toast or a box's cards go when the player wants, so that wait has no end of its own.</summary>
    private IEnumerator Await(LessonSignal signal)
    {
        TutorialUI.Flag(signal) = false;
        var end = signal == LessonSignal.CloseToast ? float.MaxValue : Clock.RealNow + SignalPatience;
        while (!TutorialUI.Flag(signal) && Clock.RealNow < end) yield return null;
        if (TutorialUI.Flag(signal)) NextStep();
        else TutorialManager.I.ForceStopTutorial();
    }

    /// <summary>What is not there has ended.</summary>
    private IEnumerator AwaitEnd(string kind, string name)
    {
        Func<bool> isPlaying = kind == "Animation" ? () => Last<ClipPlayer>(name).OrNull()?.IsPlaying() == true
            : () => Last<UIEffectSystem>(name).OrNull()?.IsPlaying ?? Last<Particles>(name).OrNull()?.IsPlaying == true;
        while (isPlaying()) yield return null;
        NextStep();
    }

    private static T? Last<T>(string name) where T : Component => Root.AllBelow<T>().LastOrDefault(part => part.Owner.Name == name);
}
