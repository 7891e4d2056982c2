/*
 * Loses one arena duel and then practises against its record twice, once to win and once to lose.
 * The side given strength 1 decides each outcome, and the booked count and the list of records
 * must stay at one throughout.
 */
namespace Game.Tests.Battle.Duels;

public sealed class OnlinePracticeTests : OnlineDuelTest
{
    [Fact]
    public void A_lost_duel_is_tried_again_from_its_record_and_neither_win_nor_defeat_counts()
    {
        GoOnTo(Step.Matched);
        Mine.SetStrength(1);
        GoOnTo(Step.Fighting);
        His.Shoot();
        AwaitResult();
        ComeHome(booked: 1);

        foreach (var isWin in new[] { true, false })
        {
            CharDetailInfo.Open(Cache.SelectedPlayerid);
            Pass(2);
            Host.Press("RecentBattleTab");
            Pass(1);
            Host.Press("BtnPractice");
            Pass(1);
            Host.Press("BtnJustStart");
            Host.Until(() => Server.World.Rooms[^1] is DuelRoom { HasEnded: false }, "the practice room");
            (isWin ? Duel.Seats[1] : Mine).SetStrength(1);
            // Practice opens its room without a search, so the step is set by hand before the duel
            // is awaited.
            BackAt(Step.Matched);
            AwaitDuel();
            Assert.Equal((GameConst.BOT_ID, Rival.Name), (Room.Enemy!.playerId, Room.Enemy.playerName));
            Play(() => Scenes.First<PVPResultForm>(), "the result");
            Assert.Equal((isWin, EMatchingStyle.Practice), (Room.isWin, Duel.Results[Player].MatchStyle));
            ComeHome(booked: 1);
        }
        Assert.Single(RecentBattleRecord.I.GetListWithLoading());
    }
}
