using Game.Tests.Battle.Duels;

namespace Game.Tests.Battle.Survival;

/// <summary>A new player in the lobby of a <see cref="TestServer"/>, on his way into survivals. The others shoot now and then.</summary>
public abstract class SurvivalTest : DuelTest
{
    private Step reached;

    protected SurvivalTest() : base(isOnline: true) => EnterLobby();

    /// <summary>The way from the lobby into a fight. From Result on, the next goal is the next fight's Waiting.</summary>
    public enum Step
    {
        Lobby, Gathering, LastSeconds, Waiting, Matched, CountDown, Loading, Fighting, Result,
    }

    protected static TestServer Server => TestServer.Running!;
    protected static Member Player => Server.Player;
    protected static SurvivalService Mine => Player.Service<SurvivalService>();
    protected static SurvivalRoom Run => Mine.Gathering!.Room;
    protected static BaseForm? Screen => UIManager.BaseScene is var root && root ? root.currentForm : null;

    protected void GoOnTo(Step goal)
    {
        while (reached != goal) Take(reached = reached == Step.Result ? Step.Waiting : reached + 1);
    }

    /// <summary>Until the main screen is his. He answers whatever he is asked, and leaves as soon as he may.</summary>
    protected void ComeHome(float seconds = 40)
    {
        AwaitHome(() =>
        {
            if (Screen is SurvivalMatchingRoomForm { tab_BattleEnd.Owner.IsActive: true } room) room.OnClickExit();
            else if (Screen is SurvivalResultForm { bottomObj.IsActive: true } result) result.OnExitButton();
            else if (Screen is SurvivalResultForm counting) counting.OnNextButton();
        }, calm: 3, seconds);
        Assert.False(NetOrin2.NevlinController.BattleConnected || SurvivalUtil.IsMatchingAlreadyRequested);
        Assert.Equal((SurvivalUtil.SURVIVAL_STATE.NONE, null), (SurvivalUtil.eSurvivalState, MainStorage.ClientBattleController));
        reached = Step.Lobby;
    }

    /// <summary>With the next arrow.</summary>
    protected static void FellHim()
    {
        Run.His.SetStrength(1);
        Run.Mine.Shoot();
    }

    private void Take(Step step)
    {
        if (step == Step.Gathering) Press("Adventure", "Body/Survival", "obj_StartButtonStart");
        // Who has learned nothing for the mode is asked whether he rides all the same.
        if (step == Step.Gathering && OpenBox()) Press("PermissionButton/Cancel");
        if (step == Step.Result && !Run.HasEnded) FellHim();
        if (step == Step.LastSeconds) Mine.Gathering!.CountDown(UIHelper.GetSystemVariable(SystemVariable.SurvivalCountDownLast) + 1);
        Host.Until(() => step switch
        {
            Step.Gathering => SurvivalUtil.bMatchStart,
            Step.LastSeconds => SurvivalUtil.bInnerBattle,
            Step.Waiting => Screen is SurvivalMatchingRoomForm { WaitFindEnemy.InScene: true },
            Step.Matched => Screen is SurvivalMatchingRoomForm { VSSprite.IsActive: true },
            Step.CountDown => Screen is SurvivalMatchingRoomForm { BattleReadyCount.IsActive: true },
            Step.Loading => BattleSceneManager.Manager,
            Step.Fighting => UIManager.I.GetScene<BattleSceneUI>().OrNull()?.BattleTimer.IsTimerStarted == true,
            _ => Scenes.First<SurvivalResultForm>(),
        }, $"the step {step}", 40);
    }
}
