namespace Game.Battle;

/// <summary>The bar of one side of a battle: what it has left, and what works on it now.</summary>
public abstract partial class UIHPBar : Component
{
    /// <summary>Played when health or shield is lost.</summary>
    public ClipPlayer? HpDamagedAni, ShieldDamagedAni;
    /// <summary>Shown anew with them.</summary>
    public SceneObject? DamagedEffect, DamagedShieldEffect;
    /// <summary>Monsters say nothing.</summary>
    public EmoticonChat? EmoChat;

    public abstract void UpdateData(c_BattlePlayer player);

    /// <summary>Losses are negative.</summary>
    public abstract void AddHP(int health, int shield);

    /// <param name="health">After the change; losses are negative.</param>
    public abstract void AsyncHP(int health, int healthChange, int shield, int shieldChange);

    public virtual void Init()
    {
        BuffSort();
        if (DamagedEffect) DamagedEffect.IsActive = false;
        if (DamagedShieldEffect) DamagedShieldEffect.IsActive = false;
    }

    public virtual void BreakShield() { }

    public virtual void UpdateBuffData(c_BattleFiredBuff buff)
    {
        if (buff.status == SkillStatus.Start) AddBuff(buff);
        else if (buff.status is SkillStatus.End or SkillStatus.Remove) EndBuff(buff);
    }

    /// <summary>The bar flashes where it has lost something, and the music hears how the fight stands.</summary>
    protected void ShowLosses(int healthChange, int shieldChange)
    {
        BgmUtil.ApplyPlayerState();
        if (healthChange < 0) Flash(HpDamagedAni, DamagedEffect);
        if (shieldChange < 0) Flash(ShieldDamagedAni, DamagedShieldEffect);
    }

    protected override void OnFrame() => UpdateBuff();

    private static void Flash(ClipPlayer? flash, SceneObject? effect)
    {
        if (effect) effect.Restart();
        if (flash) flash.Restart();
    }
}
