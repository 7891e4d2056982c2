public sealed class UIMonsterHPBar : UIHPBar
{
    /// <summary>What the bar shows now.</summary>
    public int activeHP => throw new NotImplementedException();
    /// <summary>Which monster it shows, where there are several.</summary>
    public void ActiveHP(long monsterId) => throw new NotImplementedException();
}
