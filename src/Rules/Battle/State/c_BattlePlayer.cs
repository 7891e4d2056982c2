/*
 * Ties a battle's player, bot or monster to its rows in the room cache. Container must be set
 * first; until then the row properties give null. They search by playerId at each reading and hold
 * no row themselves, whereas Monster comes from the tables by monsterId.
 */
namespace Rules;

public sealed partial class c_BattlePlayer
{
    private readonly WRandom castRand_ = new(1);
    private readonly WRandom damageRand_;
    private RoomCache? container;

    public c_BattlePlayer() => damageRand_ = new(1);

    /// <summary>
    /// Constructs the damage stream with 2, where the other constructor passes 1.
    /// </summary>
    public c_BattlePlayer(l_Monster monster)
    {
        damageRand_ = new(2);
        isMonster = true;
        playerName = monster.Name;
        monsterId = monster.Id;
        playerLevel = monster.Level;
        // The id -1 lies in the range of PvP bots, so isMonster has to be true for the checks
        // below to tell a monster from a bot.
        playerId = -1;
        teamId = -1;
        profile = new();
    }

    /// <summary>
    /// The sign and size of playerId decide the kind: -100 is a PvP bot, -101 a raid bot, 1 a real
    /// player. An id of 0 is none of the three.
    /// </summary>
    public bool IsPvpBot => playerId is >= -100 and <= -1 && !isMonster;
    public bool IsRaidBot => playerId <= -101 && !isMonster;
    public bool IsRealPlayer => playerId >= 1 && !isMonster;

    /// <summary>Reseeded together with the damage stream, but no rule draws from it.</summary>
    public WRandom castRand => castRand_;

    public WRandom damageRand => damageRand_;

    public RoomCache Container { set => container = value; }

    public c_BattlePlayerAbility? Ability =>
        container?.BattlePlayerAbilityList.First(playerId, static (row, id) => row.playerId == id);

    /// <summary>Notices replace status rows: keep none over a call that may raise one.</summary>
    public c_BattlePlayerStatus? Status =>
        container?.BattlePlayerStatusList.First(playerId, static (row, id) => row.playerId == id);

    public c_BattlePlayerWeapon? Weapon =>
        container?.BattlePlayerWeaponList.First(playerId, static (row, id) => row.playerId == id);

    public c_BattlePlayerVehicle? Vehicle =>
        container?.BattlePlayerVehicleList.First(playerId, static (row, id) => row.playerId == id);

    /// <summary>
    /// FindAll builds a new list at each reading: adding to it leaves the cache unchanged, but its
    /// rows are the cache's own.
    /// </summary>
    public List<c_BattlePlayerSkill>? SkillList => container?.BattlePlayerSkillList?.FindAll(row => row.playerId == playerId);
    public List<c_BattlePlayerItem>? ItemList => container?.BattlePlayerItemList?.FindAll(row => row.playerId == playerId);
    public List<c_BattlePlayerBuff>? BuffList => container?.BattlePlayerBuffList?.FindAll(row => row.playerId == playerId);
    public l_Monster? Monster => l_Monster.Find(monsterId);
}
