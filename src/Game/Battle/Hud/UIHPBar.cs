public abstract class UIHPBar : Component
{
    public virtual void Init() => throw new NotImplementedException();
    public virtual void UpdateData(c_BattlePlayer player) => throw new NotImplementedException();
    /// <param name="health">After the change; losses are negative.</param>
    public virtual void AsyncHP(int health, int healthChange, int shield, int shieldChange) => throw new NotImplementedException();
    public virtual void BreakShield() => throw new NotImplementedException();
    public virtual void UpdateBuffData(c_BattleFiredBuff buff) => throw new NotImplementedException();
    public virtual void UpdateSpecialOptionData(c_BattleFiredSpecialOption option, SpOptState state) => throw new NotImplementedException();
    public void AddBuff(c_BattleFiredBuff buff, float seconds) => throw new NotImplementedException();
}
