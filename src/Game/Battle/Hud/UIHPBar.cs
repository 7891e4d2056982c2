/// <summary>The bar of one side of a battle: what it has left, and what works on it now.</summary>
public abstract partial class UIHPBar : Component
{
    /// <summary>Played when health or shield is lost.</summary>
    public ClipPlayer HpDamagedAni, ShieldDamagedAni;

    public abstract void UpdateData(c_BattlePlayer player);

    /// <param name="health">After the change; losses are negative.</param>
    public abstract void AsyncHP(int health, int healthChange, int shield, int shieldChange);

    public virtual void Init() => BuffSort();
    public virtual void BreakShield() { }

    public virtual void UpdateBuffData(c_BattleFiredBuff buff)
    {
        if (buff.status == SkillStatus.Start) AddBuff(buff);
        else if (buff.status is SkillStatus.End or SkillStatus.Remove) EndBuff(buff);
    }

    protected static void Flash(ClipPlayer flash)
    {
        if (!flash) return;
        flash.Stop();
        flash.Play();
    }

    protected override void OnFrame() => UpdateBuff();
}
