/*
 * Puts ranking rows, fight messages and gear comparisons side by side without playing a run, using
 * riders of the test server's world and fixed item ids.
 */
namespace Journeys;

/// <summary>The rows that the fights of a run show.</summary>
public sealed class SurvivalPiecesSheet : PiecesSheet
{
    public override bool IsOnline => true;

    protected override void Fill()
    {
        // Both places are read below, so the world must hold at least two riders besides the
        // player.
        var riders = Server.Player.World.Riders.Where(rider => rider != Server.Player).Take(2).Select(rider => rider.Profile).ToList();
        SurvivalManager.I.AddDeadUser(riders[0].PlayerName, 17);
        // The player comes first, so the three rows stand at heights 200, 120 and 40.
        foreach (var (i, rider) in riders.Prepend(Server.Player.Profile).Index())
            Sized(Put<SurvivalRankListItem>(-320, 200 - i * 80)).InitSurvivalRankListItem(rider);

        foreach (var (i, message) in new BattleSurvivalMessage[]
        {
            new() { SenderName = riders[1].PlayerName, TargetName = riders[0].PlayerName }, new() { TargetName = riders[0].PlayerName },
            new() { MsgType = ESurvivalToastMsg.TimeMsg, TargetName = "5" },
        }.Index())
            Sized(Put<SurvivalLogListItem>(-320, -60 - i * 40)).InitSurvivalLog(message);

        var own = SurvivalUtil.Get_PlayerItem(1301, null);
        foreach (var (i, id) in new[] { 2501, 1201 }.Index())
            Sized(Put<SurvivalChangeListItem>(280, 180 - i * 130)).SetInfo(own, SurvivalUtil.Get_PlayerItem(id, null), (_, _) => { });
    }

    private static T Sized<T>(T row) where T : Component
    {
        // The rows are given a width of 480 here, since no list around them does it.
        row.Require<Widget>().FillOpenSize(new(480, 0));
        return row;
    }
}
