namespace Game.Battle;

/// <summary>What the player shoots with: shows the arrow in hand and hears his finger.</summary>
public abstract class UIArrowLoader : Component
{
    public long WeaponId { get; set; }

    public abstract bool IsPulling { get; }

    /// <summary>The seconds that each shot took, for the battle's report.</summary>
    public abstract List<string> ShootTimes { get; }

    /// <summary>The finger on it holds the string, and does not turn the view.</summary>
    public abstract bool IsBowDrop { get; }

    public abstract void Active();
    public abstract void InActive();
    public abstract void Disable();

    /// <param name="look">None for the plain arrow.</param>
    public abstract void ChangeArrowLoader(l_ArrowResource? look);

    /// <summary>Says what the plain arrow looks like.</summary>
    public abstract void UpdateDefaultResourceData(c_BattlePlayerSkill? plainArrow);

    /// <summary>Does what a recording, a key or a device says that the player does.</summary>
    public abstract void InvokeByReplay(ReplayManager.EUiKind kind);
}
