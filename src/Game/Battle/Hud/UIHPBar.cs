public abstract class UIHPBar : Component
{
    public void AddBuff(c_BattleFiredBuff buff, float seconds) => throw new NotImplementedException();
}
