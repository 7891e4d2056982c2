using Game.Tests.Battle.Raids;

namespace Game.Tests;

/// <summary>From the raids' screen through the battle and back.</summary>
public abstract class RaidJourney(bool isOnline) : RaidTest(isOnline)
{
    protected void OpenRaids()
    {
        EnterLobby();
        UIManager.BaseScene!.ClearDialog();
        UIManager.BaseScene.ShowFormType(EFormType.WorldRaidReadyForm2, false);
        Pass(1);
    }

    protected override void Settle() => Pass(0.6f);

    protected void FellGiant(c_BattlePlayer giant)
    {
        (giant.Status!.health, Hand.Goal) = (1, HitPoint.Body);
        PlayToTheEnd();
        AwaitResult();
        Pass(1);
    }
}

public sealed class LoneRaidJourneyTests() : RaidJourney(isOnline: false)
{
    /// <summary>The screen asks once a day, and has been open today.</summary>
    [Fact]
    public void Who_was_beaten_on_the_road_can_be_hunted_at_once()
    {
        OpenRaids();
        BattlePVESingleRPCHelper.GetLastClearStage();
        Saved.Stages.Add(new() { ChapterId = 3, StageId = 30, ClearCount = 1 });
        BattlePVESingleRPCHelper.GetLastClearStage();
        WorldRaidReadyForm.Instance!.ClickMode1();
        Pass(1);
        WorldRaidReadyForm.Instance.Choose(l_Raid.Find(3)!);
        Assert.Equal(3, WorldRaidReadyForm.Instance.Selected?.Id);
    }

    [Fact]
    public void A_lone_player_hunts_and_hunts_again()
    {
        OpenRaids();
        var arrows = Saved.Player.GoldenArrow;
        Press("Facts/_BattleStart/Start", "UI_Lobby_Battle_Start");
        AwaitDuel();
        Harden(Room.Me!);
        FellGiant(Room.Enemy!);
        Result.OnReplayButton();
        Host.Until(() => Scenes.First<RaidSearchPopup>(), "the next search", 30);
        AwaitDuel();
        Assert.Equal(3, PlayerManager.I.GetAllyList().Count());
        Assert.Equal(arrows - 2 * l_Raid.Find(1)!.NeedGoldenArrow, Saved.Player.GoldenArrow);
    }
}

public sealed class TeamRaidJourneyTests() : RaidJourney(isOnline: true)
{
    [Fact]
    public void A_team_rides_out_and_finds_its_room_again()
    {
        var server = TestServer.Running!;
        OpenRaids();
        Press("_uiPartyRaid", "Create");
        server.Player.Team!.Admit(server.World["Pavo"]);
        Pass(3);
        Press("AutoMatchButton");
        Host.Until(() => server.World.Rooms.Count > 0, "the match", 20);
        var raid = (RaidRoom)server.World.Rooms[0];
        raid.Seats[1].Ready();
        AwaitDuel();
        FellGiant(raid.Giant);
        Result.OnBattleLobbyButton();
        Host.Until(() => TeamRoomPopup.IsAlive, "the team's room", 30);
        Pass(1);
        Assert.Equal((2, true), (TeamRoomPopup.Instance!.GetTeamNumber(), WorldRaidReadyForm.IsAlive));
        Press("Leave");
        Assert.False(TeamRoomPopup.IsAlive);
    }
}
