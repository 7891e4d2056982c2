/// <summary>What the player shoots with: shows the arrow in hand and hears his finger.</summary>
public abstract class UIArrowLoader : Component
{
    public abstract bool IsPulling { get; }

    /// <summary>The finger on it holds the string, and does not turn the view.</summary>
    public abstract bool IsBowDrop { get; }

    public abstract void Active();
    public abstract void InActive();
    public abstract void Disable();

    /// <param name="look">None for the plain arrow.</param>
    public abstract void ChangeArrowLoader(l_ArrowResource? look);

    /// <summary>Says what the plain arrow looks like.</summary>
    public abstract void UpdateDefaultResourceData(c_BattlePlayerSkill? plainArrow);
}
