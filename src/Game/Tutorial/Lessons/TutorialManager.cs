namespace Game.Tutorial;

/// <summary>Knows which lessons the account has had, and which one is being given over the screens now.</summary>
public sealed class TutorialManager : Singleton<TutorialManager>
{
    /// <summary>For tests and pictures of other things: every lesson counts as had, and the quest guide keeps quiet.</summary>
    public bool SkipsLessons { get; set; }
    public bool IsPlaying { get; private set; }
    /// <summary>It goes with its scene; the lesson goes on when the next screen calls <see cref="PlayTutorial"/>.</summary>
    public TutorialPopupSystem? TutorialPopupSystemObj { get; private set; }
    /// <summary>Only while one plays. It may outlive the screen that brought it, so this may be a destroyed component.</summary>
    public TutorialUIBase? CurrentTutorialUIBase { get; private set; }
    public int CurStep { get; set; }

    /// <summary>True when the account has had it.</summary>
    public bool CheckTutorial(TutorialCode code) => SkipsLessons || ((int)code & ~Cache.Me.Account.FinishedTutorial) == 0;

    /// <summary>Notes it as had, without telling the server.</summary>
    public void ClearTutorial(TutorialCode code) => Cache.Me.Account.FinishedTutorial |= (int)code;

    /// <summary>Tells the server, without noting it here.</summary>
    public void FinishedTutorial(TutorialCode code) => AuthRpcHelper.FinishedTutorials(code, static failure =>
    {
        if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
    });

    /// <param name="lesson">Not looked at while one plays: that one goes on, on the screen as it stands now.</param>
    public void PlayTutorial(TutorialUIBase? lesson = null)
    {
        if (IsPlaying)
        {
            if (TutorialPopupSystemObj) TutorialPopupSystemObj.Rebind();
            else StartRunner();
            return;
        }
        if (lesson == null) return;
        if (LobbyPopupController.MainForm) UIManager.BaseScene!.ClearDialog();
        (CurrentTutorialUIBase, IsPlaying, CurStep) = (lesson, true, 0);
        StartRunner();
    }

    /// <summary>The lesson is through, or skipped. One that the server does not hear of ends too, and comes again.</summary>
    public void ClearTutorial()
    {
        if (!IsPlaying) return;
        var code = CurrentTutorialUIBase!.TutorialCode;
        if (CheckTutorial(code)) End(null);
        else AuthRpcHelper.FinishedTutorials(code, End);

        void End(Exception? failure)
        {
            if (failure is null) ClearTutorial(code);
            else RpcExceptionHandling.ShowCommonPopup(failure);
            CloseTutorial();
            RefreshNewMark();
        }
    }

    public void CloseTutorial()
    {
        if (!IsPlaying) return;
        // A screen that opened while the end was being reported has made a new one.
        TutorialPopupSystemObj.OrNull()?.Leave();
        var lesson = CurrentTutorialUIBase!;
        (CurStep, IsPlaying, TutorialPopupSystemObj, CurrentTutorialUIBase) = (0, false, null, null);
        lesson.OnStopCallback();
        MainSceneManager.FindTeam();
    }

    /// <summary>Ends the lesson unfinished, if there is one: it comes again when its screen asks.</summary>
    public void ForceStopTutorial() => CloseTutorial();

    /// <summary>Something has happened for which a step may wait.</summary>
    public void Tell(LessonSignal signal)
    {
        if (IsPlaying) CurrentTutorialUIBase!.Flag(signal) = true;
    }

    public void RefreshNewMark()
    {
        if (LobbyPopupController.MainForm is var main && main) main.OnShowNewMark(true);
        else NetOrin2.UiNewDirty();
    }

    private void StartRunner()
    {
        var runner = TutorialPopupSystemObj = SceneObjectAllocator
            .AllocatePool("Tutorial_Popup_System", SystemResourcePath.CommonUIAssetBundle, UIManager.BaseScene!.Transform)!
            .Require<TutorialPopupSystem>();
        (runner.TutorialUI, runner.CurStepIndex) = (CurrentTutorialUIBase!, CurStep);
        runner.Play();
    }
}
