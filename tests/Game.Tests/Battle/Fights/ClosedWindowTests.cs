/*
 * Ends a fight by closing the window or restarting at chosen moments, then checks what the saved
 * account holds and what the next fight would find.
 */
namespace Game.Tests.Battle.Fights;

/// <summary>Whenever the window is closed, the saved account has all of a victory, once, or nothing of it.</summary>
public sealed class ClosedWindowTests : FightTest
{
    /// <summary>
    /// Wins is the number expected in the stages, the deeds and the quest alike: 0 while the boss
    /// still lives, 1 from the moment the battle has its result, even if no result screen has been
    /// shown.
    /// </summary>
    [Theory, InlineData("fight", 0), InlineData("closing scene", 1), InlineData("result", 1), InlineData("ways out", 1)]
    public void A_victory_is_kept_with_its_deeds_and_its_quest(string moment, int wins)
    {
        CutSceneManager.I.SkipsBattleScenes = false;
        QuestRpcHelper.CheckOngoingQuest();
        QuestHelper.SetCurrentQuestState(QUEST_STATE.LINK);
        SetOut();
        if (moment == "fight") Shoot(HitPoint.Body);
        else
        {
            Room.Enemy!.Status!.health = 1;
            Play(() => Room.PvESingleBattleResult is not null, "the victory");
        }
        if (moment == "result") Host.Until(() => Scenes.First<PVEResultForm>() != null, "the result", 30);
        if (moment == "ways out") AwaitWaysOut();
        CloseWindow();

        // The account is loaded afresh from its folder, so that only what was really written
        // counts.
        var saved = new AccountFile(SavedAccount.Folder).Load().Selected;
        Assert.Equal(wins, saved.Stages.Sum(stage => stage.ClearCount));
        Assert.Equal(wins, saved.Deeds.Ever.Of(AchievementCode.AnyKillMonster, saved));
        Assert.Equal(wins, QuestHelper.GetCurrentQuest()!.CurrentCount);
    }

    [Fact]
    public void A_restart_from_the_result_leaves_nothing_of_the_fight_to_the_next()
    {
        SetOut();
        Win();
        NetworkExceptionPolicyUtil.RestartApplication();
        // The restart is over when its helper has left the scene; only then must the room and the
        // controller be clear.
        Host.Until(() => !Scenes.First<RestartHelper>(), "the title", 30);
        Assert.Empty(Room.BattleFiredSkillList);
        Assert.Null(MainStorage.ClientBattleController);
    }
}
