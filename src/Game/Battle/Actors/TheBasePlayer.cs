namespace Game.Battle;

/// <summary>
/// One participant of a battle as this client shows it. The battle's rows hold the truth; an actor turns what happens to its player into
/// movement, effects, sounds and numbers.
/// </summary>
public abstract partial class TheBasePlayer
{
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
        SoundController.I.PlayBattleStateSound(StateSoundPlayer.STATE.State_Break_Gauge, Vec3.Zero, 0);
    }

    protected void ClearHP() => Shield = NowHP = Morale = 0;

    /// <summary>The factory calls it when the actor stands.</summary>
    public virtual void Initialize() => PreloadAssets();

    public virtual void PreloadAssets() => EffectUtil.PreloadEffect(WorkaroundUtil.RemoteShieldBreakEffect + WorkaroundUtil.GetEffectPostfix(Type));

    /// <summary>An arrow sticks in the body now; of too many, the oldest goes.</summary>
    public void CheckStuckArrowToDelete(int arrowId)
    {
        if (listStuckArrow.Count > MAX_ALLOW_STUCK_ARROW) ArrowManager.I.DestroyArrow(listStuckArrow.Min(), [this]);
        listStuckArrow.Add(arrowId);
    }

    public void OnDestroyArrow(int arrowId) => listStuckArrow.Remove(arrowId);

    /// <summary>Hides the body during others' cut scenes.</summary>
    public virtual void SetActive(bool isActive) => Creature!.Owner.IsActive = isActive;

    /// <param name="OnEndAnimation">Also when there is nothing to play.</param>
    public void RequestAnimationPlay(string animname, Action? OnEndAnimation) => Creature!.TriggerRequestAnimation(animname, OnEndAnimation);

    /// <summary>A heal shows as a shield's when any of it went there.</summary>
    protected static void ShowGain(int shieldDamage, int healthDamage, HPPanel.HPType shield, HPPanel.HPType health)
    {
        var gain = -(shieldDamage + healthDamage);
        if (gain > 0) DamageUIRoot.I.ShowHpUpByType(shieldDamage < 0 ? shield : health, gain);
    }
}
