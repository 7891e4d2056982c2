/// <summary>
/// One participant of a battle as this client shows it. The battle's rows hold the truth; an actor turns what happens to its player into
/// movement, effects, sounds and numbers.
/// </summary>
public abstract partial class TheBasePlayer
{
    /// <summary>An arrow that comes when more than these are stuck pulls out the oldest.</summary>
    private const int MAX_ALLOW_STUCK_ARROW = 20;

    private readonly List<int> listStuckArrow = [];
    private c_BattlePlayer? battlePlayer;

    /// <summary>Which variant of an effect fits the body.</summary>
    public enum PlayerType { PLAYER, MONSTER_A, MONSTER_B, MONSTER_C, MONSTER_D }

    public long PLAYERID { get; protected set; }
    public PlayerType Type { get; protected set; }

    public Transform Transform { get; protected set; } = null!;

    /// <summary>None for the player's own bow in front of the camera.</summary>
    public TheCreature? Creature { get; protected set; }

    public c_BattlePlayer? BattlePlayer => battlePlayer ??= Cache.Room.GetPlayer(PLAYERID);

    /// <summary>What the HP bar shows: the shield while there is one, then the health.</summary>
    public int NowHP { get; protected set; }
    public int MaxHPPerHPBar { get; private set; }
    public int MaxHP { get; private set; }
    public int Shield { get; protected set; }
    public int Morale { get; protected set; }

    public bool IsDangerous => Shield == 0 && MaxHP > 0 && (float)NowHP / MaxHP < 0.2f;

    protected void InitHP(int hp, int shield)
    {
        (MaxHP, Shield) = (hp, shield);
        NowHP = MaxHPPerHPBar = shield > 0 ? shield : hp;
    }

    protected void BreakShield()
    {
        Shield = 0;
        NowHP = MaxHPPerHPBar = MaxHP;
    }

    protected void ClearHP() => Shield = NowHP = Morale = 0;

    public void OnDestroyArrow(int arrowId) => listStuckArrow.Remove(arrowId);
}
