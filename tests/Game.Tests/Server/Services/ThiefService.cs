/*
 * Pays the thief a fixed loot from the first row of the table, and only tells the victim of it,
 * from whose account nothing is taken here.
 */
namespace Game.Tests.Server;

/// <summary>Every theft succeeds, with the least of the first thing in the table.</summary>
public sealed class ThiefService(Member caller) : WorldService(caller), ThiefRpc.Iface
{
    public StealResult Steal(long PlayerId, bool a_bot, int a_place, string a_name)
    {
        var (victim, loot) = (World[PlayerId], l_Steal.List[0]);
        Require(Rider.Player.StealCount > 0, ContentsErrorCode.StealCountExcess);
        Receive(loot.ItemId, loot.MinValue);
        // The count is lowered while the result is built, so RemainSteal already leaves out this
        // theft: from 5 it tells 4.
        var result = new StealResult
        {
            Thief_PlayerId = Caller.PlayerId, Thief_Name = Caller.Name, Victim_PlayerId = PlayerId, StolenItemId = loot.ItemId,
            StolenItemCount = loot.MinValue, RemainSteal = --Rider.Player.StealCount,
        };
        victim.Notify<ThiefNotiRpc.Client>().Stolen(result);
        return result;
    }
}
