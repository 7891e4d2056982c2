/*
 * Puts copies of the player into the start data of a battle before it loads. For each ally, Join
 * clones the player's rows in the battle's lists under a new id, and gathers a player and a look
 * from which the models are made together at the end. Rows are picked by the player's own id, so
 * an ally is never copied in turn.
 */
namespace Game.Developer;

/// <summary>Riders who are the player over again, beside him. They draw a giant's blows, but nobody leads their hands.</summary>
public static class Allies
{
    /// <summary>A field for a party has four places.</summary>
    public const int Most = 3;

    /// <summary>
    /// Ids run 1000, 1001, 1002, and the distance from 1000 picks the name: 1001 is Corvin. More
    /// allies than names would run past the array.
    /// </summary>
    private const int FirstId = 1000;

    private static readonly string[] names = ["Ilse", "Corvin", "Tova"];

    /// <param name="start">Of a battle that is about to be loaded.</param>
    public static void Join(BattlePVESingleStartData start, int count)
    {
        var (me, party) = (Cache.SelectedPlayerid, new List<MatchUserInfo>());
        for (var id = FirstId; id < FirstId + count; id++)
        {
            Copy(start.BattlePlayerList, row => row.playerId == me, row => (row.playerId, row.playerName) = (id, names[id - FirstId]));
            // The lists are tied together by playerId alone, so an ally needs the same id in each
            // of them.
            Copy(start.BattlePlayerAbilityList, row => row.playerId == me, row => row.playerId = id);
            Copy(start.BattlePlayerStatusList, row => row.playerId == me, row => row.playerId = id);
            Copy(start.BattlePlayerSkillList, row => row.playerId == me, row => row.playerId = id);
            Copy(start.BattlePlayerBuffList, row => row.playerId == me, row => row.playerId = id);
            Copy(start.BattlePlayerItemList, row => row.playerId == me, row => row.playerId = id);
            Copy(start.BattlePlayerWeaponList, row => row.playerId == me, row => row.playerId = id);
            Copy(start.BattlePlayerVehicleList, row => row.playerId == me, row => row.playerId = id);
            // Cloned, so that the new ids do not reach the cached player.
            var rider = ObjectCopier.Clone(Cache.Me.SelectedPlayer!);
            (rider.AccountId, rider.PlayerId) = (id, id);
            var look = vt_PlayerCostume.GetPlayerLook(Cache.Me.SelectedPlayerCostume!, Cache.Me.ListPlayerItem, Cache.Me.SelectedPlayer!);
            party.Add(new() { player = rider, playerLook = look });
        }
        if (count > 0) ModelManagerUtil.CreateAllyModels(party);
    }

    /// <summary>
    /// ToArray settles which rows match before AddRange lengthens the same list; the change is
    /// meant for the clones.
    /// </summary>
    private static void Copy<T>(List<T> rows, Func<T, bool> isMine, Action<T> change) =>
        rows.AddRange(ObjectCopier.CloneList(rows.Where(isMine).ToArray(), change));
}
