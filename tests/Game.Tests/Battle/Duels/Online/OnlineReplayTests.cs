/*
 * Follows one lost duel through all that its record allows: watching it, uploading its file and
 * stealing from the winner. The tests' DuelStory is taken once after the fight and once after the
 * replay, and both must be equal. The later parts need the record that the first ComeHome leaves
 * behind.
 */
namespace Game.Tests.Battle.Duels;

public sealed class OnlineReplayTests : OnlineDuelTest
{
    [Fact]
    public void A_lost_duel_is_watched_again_uploaded_and_avenged()
    {
        var story = new DuelStory();
        GoOnTo(Step.Fighting);
        His.SetStrength(1_000_000);
        His.KeepShooting(2, HitPoint.Body, HitPoint.Head);
        PlayToTheEnd();
        var match = story.Take();
        AwaitResult();
        Pass(2);
        ComeHome(booked: 1);
        var record = Assert.Single(RecentBattleRecord.I.GetListWithLoading());

        PVPReplayReadyState.Begin(record);
        Assert.Equal(0, ReplayManager.I.Player!.Room.Gsk);
        AwaitDuel();
        Host.Until(() => State == GameStateManager.GameState.RESULT, "the replay's result", 200);
        Assert.Equal(match, story.Take());
        AwaitResult();
        Pass(2);
        ComeHome(booked: 1);
        Assert.Single(RecentBattleRecord.I.GetListWithLoading());

        var file = File.ReadAllBytes(record.GetReplayPath());
        Server.Every("TransferBegin").Answer(null);
        Server.Every("TransferData").Answer(null);
        Player.Notify<BroadcastNotiRpc.Client>().CollectReplayWho(Rival.PlayerId);
        // An empty block marks the end of the upload, so the wait looks for a last call with zero
        // bytes.
        Host.Until(() => Server.CallsOf("TransferData") is [.., { Values: [_, byte[] { Length: 0 }] }], "the end of the upload");
        Assert.Equal([record.BasicInfo.RoomNo, record.BasicInfo.SaveTimeString, file.Length],
            Server.CallsOf("TransferBegin").Single().Values);
        // A file of 70000 bytes would go out as 30720, 30720, 8560 and then 0 bytes.
        Assert.Equal([.. file.Chunk(30720), []], Server.CallsOf("TransferData").Select(call => (byte[])call.Values[1]!));

        // Game and server each keep this count, so both need the one theft that is spent below.
        Cache.Me.SelectedPlayer!.StealCount = Player.Rider.Player.StealCount = 1;
        CharDetailInfo.Open(Cache.SelectedPlayerid);
        Pass(2);
        Host.Press("RecentBattleTab");
        Pass(1);
        Host.Press("StealButton");
        Host.Until(() => Cache.Me.SelectedPlayer.StealCount == 0, "the theft");
        Assert.Equal(Rival.PlayerId, Server.CallsOf("Steal").Single().Values[0]);
        Assert.False(Scenes.First<BattleRecordListItem>()!.StealButton.IsOn);
    }
}
