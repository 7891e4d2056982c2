namespace Game.Net;

/// <summary>A party against a monster.</summary>
public sealed partial class BattleSetup
{
    /// <summary>How much of the advised damage a companion does.</summary>
    private const float CompanionShare = 0.63f;

    private readonly List<c_BattleMultiSlot> places = [];

    /// <summary>Which of the monster's weak points a broken part lays bare; -1 for none.</summary>
    private int partyWeakPoint = -1;

    /// <summary>
    /// A rider whom a script plays beside the player. Whoever comes does as much as another would, however quick his weapon is.
    /// </summary>
    /// <param name="advisedAttack">The damage a second that the raid asks of a player.</param>
    public void AddCompanion(OfflineCharacter bot, int team, OfflineContent.Opponent prepared, int advisedAttack)
    {
        AddScripted(bot, team, prepared, false);
        abilities[^1].CalcAttack = Maths.Round(advisedAttack * CompanionShare * RaidBot00001.SecondsPerArrow(weapons[^1]));
    }

    /// <summary>After the riders, who get their places in the order in which they came.</summary>
    public void AddGiant(l_Monster monster)
    {
        places.AddRange(players.Select((rider, before) => new c_BattleMultiSlot { slotId = before + 1, playerId = rider.playerId }));
        Add(monster);
        if (monster.PartsWeakInUse.Count() is > 0 and var count) partyWeakPoint = EngineRandom.Range(0, count);
    }
}
