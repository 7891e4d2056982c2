namespace Game.Battle;

/// <summary>
/// One participant of a battle as this client shows it. The battle's rows hold the truth; an actor turns what happens to its player into
/// movement, effects, sounds and numbers.
/// </summary>
public abstract partial class TheBasePlayer
{
    private const int MAX_ALLOW_STUCK_ARROW = 20;

    /// <summary>Effects that last are shared by id: each puff of a decoy gets a new one.</summary>
    private static long SummonUniqueEffectId;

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

    protected void UpdateHP(c_BattleFiredSkill hit)
    {
        if (hit.isShieldBreak) BreakShield();
        (NowHP, Shield) = (hit.targetHealth, hit.targetShield);
    }

    protected void ClearHP() => Shield = NowHP = Morale = 0;

    /// <summary>The factory calls it when the actor stands.</summary>
    public virtual void Initialize() => PreloadAssets();

    public virtual void PreloadAssets() =>
        EffectUtil.PreloadEffect(WorkaroundUtil.RemoteShieldBreakEffect + WorkaroundUtil.GetEffectPostfix(Type));

    /// <summary>An arrow sticks in the body now; of too many, the oldest goes.</summary>
    public void CheckStuckArrowToDelete(int arrowId)
    {
        if (listStuckArrow.Count > MAX_ALLOW_STUCK_ARROW) ArrowManager.I.DestroyArrow(listStuckArrow.Min(), [this]);
        listStuckArrow.Add(arrowId);
    }

    public void OnDestroyArrow(int arrowId) => listStuckArrow.Remove(arrowId);

    protected void HideStuckArrows() => listStuckArrow.ForEach(static arrowId => ArrowManager.I.SetRendererActive(arrowId, false));

    /// <summary>Hides the body during others' cut scenes.</summary>
    public virtual void SetActive(bool isActive) => Creature!.Owner.IsActive = isActive;

    /// <param name="OnEndAnimation">Also when there is nothing to play.</param>
    public void RequestAnimationPlay(string animname, Action? OnEndAnimation) =>
        Creature!.TriggerRequestAnimation(animname, OnEndAnimation);

    /// <summary>A heal shows as a shield's when any of it went there.</summary>
    protected static void ShowGain(int shieldDamage, int healthDamage, HPPanel.HPType shield, HPPanel.HPType health)
    {
        var gain = -(shieldDamage + healthDamage);
        if (gain > 0) DamageUIRoot.I.ShowHpUpByType(shieldDamage < 0 ? shield : health, gain);
    }

    /// <summary>Stands on a bar for what a blow to a head does, which is no buff of the rules.</summary>
    protected static c_BattleFiredBuff IconOf(c_BattleFiredSkill hit, int buffId) => new()
    {
        skillInstanceId = hit.skillInstanceId,
        buffId = buffId,
        isDead = hit.isDead,
        isShieldBreak = hit.isShieldBreak,
        healthDamage = hit.healthDamage,
        shieldDamage = hit.shieldDamage,
        targetHealth = hit.targetHealth,
        targetShield = hit.targetShield,
        moraleDamage = hit.targetMoraleDamage,
        targetMorale = hit.targetMorale,
    };

    /// <summary>Each tick of arrow rain is a blow to the body; at the end of his own the player gets his bow back.</summary>
    protected void TakeArrowRain(long shooterId, c_BattleFiredBuff firedBuff)
    {
        if (firedBuff.buffId != BuffIds.ArrowRain) return;
        if (firedBuff.status == SkillStatus.Doing)
        {
            Creature!.TriggerHit(HitPoint.Body);
            Creature.TriggerHitStateSound(HitPoint.Body, true);
            CameraEffect.I.StartShakeEx(ShakeStyle.Attack);
        }
        else if (firedBuff.status is SkillStatus.End or SkillStatus.Remove && Cache.Room.IsMe(shooterId))
        {
            BattleUIManager.I.LockSkillSlot = BattleUIManager.I.HoldingArrowLoader = false;
            PlayerManager.I.GetPlayerSurely(shooterId).RevertState();
        }
    }

    /// <summary>The smoke in which a decoy comes and goes.</summary>
    protected static void ShowDividing(Transform place, Vec3 offset = default) =>
        EffectPlayer.I.StartEffect(WorkaroundUtil.SummonHumanEnemyEffect, place, "", offset, SummonUniqueEffectId++);
}
