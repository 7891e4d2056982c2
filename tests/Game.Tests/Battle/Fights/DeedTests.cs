/*
 * Plays fights through the client and then reads the deed counters back through SavedAccount's
 * Load, so the counts have to be stored by the time the result shows. Both tests set out and shoot
 * with the helpers of FightTest. One wins and compares the whole table of counts with the shots
 * the room recorded; the other loses on time and compares the codes only.
 */
namespace Game.Tests.Battle.Fights;

using static AchievementCode;

/// <summary>What is done in a real fight is found in the account on the disk.</summary>
public sealed class DeedTests : FightTest
{
    private static OfflineCharacter Saved => SavedAccount.I.Load().Selected;

    [Fact]
    public void A_won_stage_counts_for_achievements_and_for_the_quest()
    {
        QuestRpcHelper.CheckOngoingQuest();
        QuestHelper.SetCurrentQuestState(QUEST_STATE.LINK);
        SetOut();
        Shoot(HitPoint.Body);
        // The shield goes too, so that the opponent's next hit lowers the health itself. Until
        // then NowHP may only have followed the new value, hence the wait for less than two
        // thirds.
        var weakened = Room.Me!.Status!.health * 2 / 3;
        (Room.Me.Status.health, Room.Me.Status.shield) = (weakened, 0);
        Host.Until(() => Hand.Bow.NowHP == Room.Me.Status.health && Hand.Bow.NowHP < weakened, "a wound, which lets him eat", 30);
        Host.Key(Key.Q);
        Host.Key(Key.D1);
        Hand.Goal = HitPoint.Head;
        PlayToTheEnd();
        Assert.True(Room.isWin);

        var (shots, counts) = (MyShots(), Saved.Deeds.Ever.Counts);
        var fire = shots.Count(shot => shot.skillId == SkillIds.Fire);
        Assert.InRange(fire, 1, 9);
        // The expected numbers come from the recorded shots, since the number of arrows differs
        // from fight to fight. With two fire arrows, UseFire is 2 and both UseSkill and
        // UseCharacteristicSkills are 3, the third being the dumpling.
        Dictionary<AchievementCode, int> done = new()
        {
            [JoinPVE] = 1, [AnyKillMonster] = 1, [AnyKillStageNoirang] = 1, [CompositeKill] = 1, [AllWeaponUse] = 2,
            [SuccessHeadShot] = shots.Count(shot => shot.hitPoint == HitPoint.Head),
            [SuccessBodyShot] = shots.Count(shot => shot.hitPoint == HitPoint.Body),
            // The stage's own reward, and what each star's box held.
            [GetGear] = 1 + PVEDataHelper.CountStars(Saved.Stages[0].ClearRank),
            [UseFire] = fire, [UseDumpling] = 1, [UseSkill] = fire + 1, [UseCharacteristicSkills] = fire + 1,
        };
        // Sorted and joined, the two tables must agree in full: a code that was counted without
        // being expected fails as well.
        Assert.Equal(string.Join(", ", done.OrderBy(deed => deed.Key)), string.Join(", ", counts.OrderBy(deed => deed.Key)));
        Assert.Equal(1, Saved.QuestCount);

        Host.Until(() => Scenes.First<ShopGatchyaPopup>(), "the box", 20);
        Host.PassBox();
        Host.Until(() => QuestHelper.GetCurrentQuestState() == QUEST_STATE.FINISH, "the quest's popup", 20);
        Scenes.First<Popup_LabelOnlyPopup>()!.Click_ButtonOK();
        AwaitLobby();
    }

    [Fact]
    public void A_lost_stage_counts_the_shots_but_no_victory()
    {
        SetOut();
        Shoot(HitPoint.Head);
        BattleUIManager.BaseScene.BattleTimer.UpdateTimerData(1);
        Host.Until(() => State == GameStateManager.GameState.RESULT, "the result", 40);
        Assert.Equal([AllWeaponUse, SuccessHeadShot, JoinPVE], Saved.Deeds.Ever.Counts.Keys.Order());
    }
}
