using static Game.Tutorial.BattleTutorial;

namespace Game.Tests.Battle.Fights;

public sealed class OnlineLessonTests() : LessonTest(isOnline: true)
{
    [Fact]
    public void ALobbyThatIsLostDuringTheFirstBattleIsSoughtAfterIt()
    {
        Saved.Account.IsFinishedTutorial = Cache.Me.Account.IsFinishedTutorial = false;
        Lesson.StartBattleTutorial();
        Learn(() => Lesson.TutorialPhase == BattleTutorialPhase.UserThreeShot, "three arrows");
        TestServer.Running!.Drop();
        Learn(() => !Lesson.TutorialStart, "the end");
        AwaitLobby();
        Host.Until(() => NetOrin2.NevlinController.LobbyConnected, "the lobby's line", 30);
        // A report that was lost with the line is sent with the next visit.
        GameManager.I.ReloadScene();
        Host.Until(() => Saved.Account.IsFinishedTutorial, "the report", 30);
    }

    [Fact]
    public void WhoRidesOutBeforeTheLobbyHasAnsweredHasHisFoodWithHim()
    {
        Saved.Account.IsFinishedTutorial = Cache.Me.Account.IsFinishedTutorial = false;
        TestServer.Running!.Next("FinishedTutorial").Late(60);
        EnterLobby(EGameState.Lobby);
        AwaitLobby();
        Assert.Equal([SkillIds.Dumpling, SkillIds.RiceBall], ActionItemHelper.GetUseItemList());
    }

    [Fact]
    public void TipsThatCannotBeReportedStayAndTryAgain()
    {
        var begun = 0;
        EnterLobby(EGameState.Login);
        AwaitLobby();
        var tips = UIManager.BaseScene!.ShowPopUpType<Tutorial_Popup_UseShield>(EPopUpType.Tutorial_Popup_UseShield)!;
        tips.SetFirst(() => begun++);
        Host.Until(() => tips.TutorialObj.IsActive, "the tips");
        TestServer.Running!.Next("FinishedTutorials").Refuse(ContentsErrorCode.UnknownUser);
        for (var page = 0; page < 3; page++) tips.NextButtonClick();
        Host.Until(() => OpenBox(), "the refusal");
        Assert.Equal((0, true), (begun, tips.Tips[^1].InScene));

        tips.NextButtonClick();
        tips.NextButtonClick();
        Host.Run(30);
        Assert.Equal((1, false), (begun, tips.Alive()));
    }
}
