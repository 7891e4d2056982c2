namespace Game.Battle;

/// <summary>Numbers that a script keeps under numbers. What was never set can be neither read nor changed.</summary>
public sealed class AIDataStorage
{
    private readonly Dictionary<int, int> dictMapValue = [];

    public int GetMapValue(int ind) => dictMapValue[ind];
    public void SetMapValue(int ind, int val) => dictMapValue[ind] = val;
    public void AddMapValue(int ind, int val) => dictMapValue[ind] += val;
    public void SubMapValue(int ind, int val) => dictMapValue[ind] -= val;
    public void ClearMapValue() => dictMapValue.Clear();
}
