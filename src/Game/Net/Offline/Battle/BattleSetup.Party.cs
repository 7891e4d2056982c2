namespace Game.Net;

/// <summary>A party against a monster.</summary>
public sealed partial class BattleSetup
{
    private readonly List<c_BattleMultiSlot> places = [];

    /// <summary>Which of the monster's weak points a broken part lays bare; -1 for none.</summary>
    private int partyWeakPoint = -1;

    /// <summary>A rider whom a script plays beside the player.</summary>
    public void AddCompanion(OfflineCharacter bot, int team, OfflineContent.Opponent prepared) => AddScripted(bot, team, prepared, false);

    /// <summary>After the riders, who get their places in the order in which they came.</summary>
    public void AddGiant(l_Monster monster)
    {
        places.AddRange(players.Select((rider, before) => new c_BattleMultiSlot { slotId = before + 1, playerId = rider.playerId }));
        Add(monster);
        if (monster.PartsWeakInUse.Count() is > 0 and var count) partyWeakPoint = EngineRandom.Range(0, count);
    }
}
