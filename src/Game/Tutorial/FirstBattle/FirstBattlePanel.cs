namespace Game.Tutorial;

/// <summary>The steps that the first battle has with either weapon, and its end.</summary>
public abstract partial class FirstBattlePanel : StepPanel
{
    /// <summary>The partner never falls.</summary>
    private const int Endless = 999999;
    private const int RaisedDepth = 11;
    /// <summary>Half a second each: whether the device keeps up is seen while the player learns to aim.</summary>
    protected const int FrameReadings = 100;

    /// <summary>A page that waits for its button.</summary>
    public SceneObject MovePopup;
    public SceneObject TutorialTitle;
    /// <summary>What only a player sees who has had the lesson before.</summary>
    public SceneObject NoTutorialReady;

    protected static BattleSceneUI Hud => BattleUIManager.BaseScene;

    public void CloseTutorial() => UIManager.I.ShowLabelOnlyPopup(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.MESSAGE_TITLE),
        LocalSwitch.GetLocalUIString(UI_MESSAGE.ConfirmEndofRookieTraining), E_BUTTONSTYLE.BUTTON_OKCANCEL, E_LABELSTYLE.LABEL_ONLY,
        TutorialEnd);

    public void TutorialEnd()
    {
        Owner.IsActive = false;
        FightHints.NoteTaught(!Lesson.TutorialIsBow);
        BattleSceneManager.Manager.OrNull()?.ForceEndBattle();
    }

    /// <summary>Lifts the draw pad over the lesson's hints.</summary>
    public void PutLoader(SceneObject loader) => loader.Require<Panel>().Depth = RaisedDepth;

    /// <summary>Takes a slot of the battle's bar into the lesson, where it stays in its place.</summary>
    public void PutSlot(SceneObject slot) => slot.Transform.MoveUnder(Transform, true);

    protected override void OnCreated()
    {
        base.OnCreated();
        AccelerometerCamera.I.TutorialSetting();
        BattleUIManager.I.TurnOnUI();
        ArrowLoaderOnOff(false);
        Hud.AimZoom.Owner.IsActive = false;
        NoTutorialReady.IsActive = !Lesson.TutorialReady;
        KeepPartnerUp();
    }

    protected override void OnStarted()
    {
        Lesson.StopCameraMove = true;
        MainCamera.I.Get<CooperativeTransformModifier>().OrNull()?.TutorialSetting();
        base.OnStarted();
    }

    /// <summary>At once, so that no further arrow is half drawn when a speech begins.</summary>
    protected override void OnPassed()
    {
        base.OnPassed();
        ArrowLoaderOnOff(false);
        ShowHowToAim(false);
    }

    protected override void OnShot(bool isFull) => KeepPartnerUp();

    /// <summary>Who has had the lesson before is spared its speeches.</summary>
    protected void ShowSpeakDialog(int dialogID)
    {
        ArrowLoaderOnOff(false);
        if (Lesson.TutorialReady) QuestHelper.ShowQuestSpeakDialog(dialogID, CallBackNext);
        else CallBackNext();
    }

    /// <summary>For the statistics of who gives up where: exercises begin and end in turn.</summary>
    protected void NoteMilestone(string way, int milestone)
    {
        if (!Lesson.TutorialReady || milestone < 0) return;
        AnalyticsUtil.TrackEvent($"{way}Xinshou{milestone / 2 + 1}_{(milestone % 2 == 0 ? "Begin" : "Completed")}");
    }

    protected IEnumerator TutoStartEffect()
    {
        if (Lesson.TutorialReady) yield return TutorialStartEffect();
        TutorialTitle.IsActive = true;
        NextButtonClick(false);
    }

    protected IEnumerator UserControllTutorial()
    {
        SetSubtitle("TuTorialTip_45");
        Lesson.SetModelActive(false);
        MovePopup.IsActive = Lesson.StopCameraMove = Lesson.MoveTargetting = false;
        Hud.AimZoom.Owner.IsActive = ThreeShotPopup.IsActive = TutorialHelpButton.IsActive = true;
        ShowHowToAim(true);
        while (!IsPassed)
        {
            BattleField.I.TutorialTargetOn(threeshotcount);
            Hud.PointAtTarget(BattleField.I.TutorialTarget[threeshotcount].Transform);
            do yield return null;
            while (!Lesson.MoveTargetting);
            CountOne();
        }
        Hud.PointAtTarget(null);
        TutorialHelp.IsActive = TutorialHelpButton.IsActive = false;
        Lesson.SetModelActive(true);
    }

    /// <summary>Hands the weapon to the player.</summary>
    protected void LetShoot(string subtitle, SceneObject? marks = null)
    {
        SetSubtitle(subtitle);
        marks.OrNull()?.IsActive = true;
        Lesson.StopCameraMove = holdsAim;
        ShowHowToAim(!holdsAim);
        ArrowLoaderOnOff(true);
    }

    /// <summary>A weapon that is still being loaded wakes its pad by itself.</summary>
    private void ArrowLoaderOnOff(bool loaderOn)
    {
        UserShot.IsActive = Lesson.needToArrowLoader = loaderOn;
        if (BattleUIManager.I.ArrowLoader is var pad && !pad) return;
        pad.Owner.IsActive = loaderOn;
        var isReady = PlayerManager.I.RepPlayer
            is TheLocalBow { StateNow: TheLocalBow.SkillState.IDLE } or TheLocalCrossbow { CanFire: true };
        if (loaderOn && isReady) pad.Active();
        else pad.InActive();
    }

    private static void KeepPartnerUp()
    {
        if (Cache.Room.Enemy is not { Status: { } status, Ability: { } most }) return;
        // A hit cuts both down to their maximum, and would show that as its damage.
        status.health = status.shield = most.CalcHealth = most.CalcShield = Endless;
    }
}
