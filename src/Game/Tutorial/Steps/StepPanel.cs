namespace Game.Tutorial;

/// <summary>Lies over a battle and leads through the steps of a lesson: it says what to do, counts the shots, and praises.</summary>
public abstract class StepPanel : Component
{
    protected const int MarksToLight = 3;
    private const float StartSeconds = 2, SuccessSeconds = 1, MarkSeconds = 0.5f, WarningSeconds = 1.5f;

    /// <summary>Play when they are shown.</summary>
    public SceneObject TutorialStart, Success;
    /// <summary>The plate that carries the subtitle.</summary>
    public SceneObject Goal;
    public LocaleConvert SubTitle;
    /// <summary>Say that the opponent is out of view, and that a shot was not fully drawn.</summary>
    public SceneObject NaviWarn, WarnObj;
    /// <summary>Show how one aims, for either way of aiming, and how this weapon shoots.</summary>
    public SceneObject UserMove, UserDrag, UserShot;
    /// <summary>The rows of three marks and of one, and their marks.</summary>
    public SceneObject ThreeShotPopup, OneShotPopup, OneShotMark;
    public List<SceneObject> ShotMark = [];

    private readonly ExclusiveRoutine warning = new();
    private StepRoutine? nowPlayCoroutine;

    protected static BattleTutorial Lesson => BattleTutorial.I;

    /// <summary>The number of the step, which the lesson keeps. It only ever grows by one.</summary>
    protected abstract int Phase { get; set; }
    protected int threeshotcount { get; private set; }
    /// <summary>The step has been passed, and the next has not begun: shots do not count.</summary>
    protected bool IsPassed { get; private set; }

    public void NextButtonClick(bool isSuccess) => StartRoutine(NextButtonEnumerator(isSuccess));

    public void CallBackNext()
    {
        if (this) NextButtonClick(false);
    }

    /// <summary>Does what the step asks.</summary>
    protected abstract void TutorialCheck();

    /// <summary>Judges a shot for the step.</summary>
    protected abstract void OnShot(bool isFull);

    protected virtual void NavigationArrown(bool show) => NaviWarn.IsActive = show;

    /// <summary>The player has done what the step asked.</summary>
    protected virtual void OnPassed() => IsPassed = true;

    protected override void OnCreated()
    {
        Phase = 0;
        BattleUIManager.BaseScene.SkillSlot.Show(false);
    }

    protected override void OnStarted()
    {
        BattleUIManager.I.OnReleaseBowTrigger += OnReleaseBowTrigger;
        BattleUIManager.I.OnTouchCrossbowTrigger += OnTouchCrossbowTrigger;
        Lesson.NavigationArrowOn += NavigationArrown;
        BattleUIManager.BaseScene.UICamEnable(true);
        BeginStep();
    }

    protected override void OnDestroyed()
    {
        Lesson.NavigationArrowOn -= NavigationArrown;
        if (!BattleUIManager.isAlive()) return;
        BattleUIManager.I.OnReleaseBowTrigger -= OnReleaseBowTrigger;
        BattleUIManager.I.OnTouchCrossbowTrigger -= OnTouchCrossbowTrigger;
    }

    /// <summary>Runs until it ends, or until the next step begins.</summary>
    protected void Play(IEnumerator steps) => nowPlayCoroutine = StartRoutine(steps);

    /// <param name="key">The code of a tutorial text.</param>
    protected void SetSubtitle(string key)
    {
        (SubTitle.key, Goal.IsActive) = (key, true);
        SubTitle.Convert();
    }

    protected void ShowHowToAim(bool isShown) =>
        (UserMove.IsActive, UserDrag.IsActive) = (isShown && !Lesson.AimsByDragging, isShown && Lesson.AimsByDragging);

    protected IEnumerator TutorialStartEffect()
    {
        TutorialStart.Restart();
        yield return Wait.Seconds(StartSeconds);
        TutorialStart.IsActive = false;
    }

    /// <summary>Lights the next of the three marks; the third passes the step.</summary>
    protected void CountOne()
    {
        ShotMark[threeshotcount++].IsActive = true;
        if (threeshotcount == MarksToLight) PassAfter(MarkSeconds);
    }

    /// <summary>Lights the only mark, which passes the step.</summary>
    protected void CountTheOne()
    {
        OneShotMark.IsActive = true;
        PassAfter(MarkSeconds);
    }

    protected void PassAfter(float seconds)
    {
        OnPassed();
        Play(Pass());

        IEnumerator Pass()
        {
            if (seconds > 0) yield return Wait.Seconds(seconds);
            foreach (var mark in ShotMark) mark.IsActive = false;
            ThreeShotPopup.IsActive = OneShotPopup.IsActive = OneShotMark.IsActive = false;
            threeshotcount = 0;
            NextButtonClick(true);
        }
    }

    /// <summary>A weak shot fails nothing: the step waits for the next one.</summary>
    protected void PassIfFull(bool isFull, float seconds)
    {
        if (isFull) PassAfter(seconds);
        else warning.Start(this, WarnFullShot());
    }

    private IEnumerator NextButtonEnumerator(bool isSuccess)
    {
        Phase++;
        Goal.IsActive = false;
        if (isSuccess)
        {
            Success.Restart();
            yield return Wait.Seconds(SuccessSeconds);
            Success.IsActive = false;
        }
        StopRoutine(nowPlayCoroutine);
        BeginStep();
    }

    private void BeginStep()
    {
        IsPassed = false;
        TutorialCheck();
    }

    private IEnumerator WarnFullShot()
    {
        WarnObj.Restart();
        yield return Wait.Seconds(WarningSeconds);
        WarnObj.IsActive = false;
    }

    private void OnReleaseBowTrigger()
    {
        (var isFull, Lesson.DidFullShot) = (Lesson.DidFullShot, false);
        if (!IsPassed) OnShot(isFull);
    }

    private bool OnTouchCrossbowTrigger(bool needsRecording)
    {
        OnReleaseBowTrigger();
        return true;
    }
}
