namespace Game.Tests.Battle.Fights;

using LastState = BattleEndEventController.LastState;

/// <summary>The screen of the rewards offers the ways out of the result behind it.</summary>
public sealed class ResultPopupTests : FightTest
{
    [Theory, InlineData("Stage/Again", 1), InlineData("PVENextButtonOn", 2), InlineData("Stage/Back", 0), InlineData("Ways/Lobby", 0)]
    public void Its_buttons_leave_as_those_of_the_result_do(string button, int stageId)
    {
        OpenAfter(1);
        Host.Press(button);
        if (stageId > 0)
        {
            AwaitFight();
            Assert.Equal(stageId, Room.stageId);
            return;
        }
        AwaitLobby();
        Assert.Equal(button == "Stage/Back", Scenes.First<PVEChapterForm>() != null);
    }

    [Fact]
    public void A_chapter_above_the_riders_arena_is_refused_with_the_screen_still_open()
    {
        var popup = OpenAfter(PVEDataHelper.StagesOfChapter);
        Host.Press("PVENextButtonOn");
        Host.Run(60);
        Assert.Contains(OpenBox()!.AllBelow<Label>(), label => label.Text.Contains("Meadow 9"));
        Assert.True(popup && BattleEndEventController.I.lastState == LastState.None);
    }

    private BattleResultRewardPopup OpenAfter(int stageId)
    {
        SetOut(stageId);
        Win();
        AwaitWaysOut();
        var result = Scenes.First<PVEResultForm>()!;
        result.rewardList = Cache.Me.ListPlayerItem[..2];
        var clipEvent = result.Owner.Add<BattleResultAnimEvt>();
        clipEvent.parentForm = result;
        clipEvent.ShowNextPopup();
        Host.Run(150);
        return Scenes.First<BattleResultRewardPopup>()!;
    }
}
