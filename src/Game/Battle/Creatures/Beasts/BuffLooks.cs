namespace Game.Battle;

/// <summary>What one sees of a buff that a monster wears, or of what it has lost.</summary>
[Filled]
public sealed class BuffLook
{
    /// <summary>Rows of l_Buff.Monsters.csv; any of them will do. Without one it always looks like that.</summary>
    public int[] BuffIds = [];
    /// <summary>Only while less than so many percent of its health are left.</summary>
    public int HealthBelow = 101;
    public SceneObject[] Shows = [], Hides = [];
    /// <summary>A bool of the model's controller that is set meanwhile, for a posture.</summary>
    public string Posture = "";
}

/// <summary>
/// Makes the phases of a great beast or a giant visible: what its script gives it, and takes from it, changes its looks and its posture.
/// What breaks like a pot also shows how much of it is left.
/// </summary>
public sealed class BuffLooks : Component
{
    public BuffLook[] looks = [];

    private readonly HashSet<int> worn = [];
    private int health = 100;

    protected override void OnCreated()
    {
        BattleAllEvent.EvtFireBuff += OnFireBuff;
        BattleAllEvent.EvtBattleEnd += TakeOff;
        Show();
    }

    /// <summary>What it always looks like has a posture too, which its controller takes only now.</summary>
    protected override void OnStarted() => Show();

    protected override void OnFrame()
    {
        if (Cache.Room.Enemy is not { Status: { } status, Ability.CalcHealth: > 0 and var full }) return;
        var left = (int)(100L * status.health / full);
        if (left == health) return;
        health = left;
        Show();
    }

    protected override void OnDestroyed()
    {
        BattleAllEvent.EvtFireBuff -= OnFireBuff;
        BattleAllEvent.EvtBattleEnd -= TakeOff;
    }

    /// <summary>Riders never get what a monster puts on itself, so the buff tells who wears it.</summary>
    private void OnFireBuff(BuffStep step)
    {
        if (step.SkillStatus is SkillStatus.End or SkillStatus.Remove ? worn.Remove(step.BuffId) : worn.Add(step.BuffId)) Show();
    }

    private void TakeOff()
    {
        worn.Clear();
        Show();
    }

    private void Show()
    {
        foreach (var look in looks)
        {
            var isWorn = IsWorn(look);
            foreach (var shown in look.Shows) shown.IsActive = isWorn;
            foreach (var hidden in look.Hides) hidden.IsActive = !looks.Any(other => other.Hides.Contains(hidden) && IsWorn(other));
            if (look.Posture != "") this.Get<AnimationSystem>().OrNull()?.SetBool(Names.Hash(look.Posture), isWorn);
        }
    }

    private bool IsWorn(BuffLook look) => health < look.HealthBelow && (look.BuffIds.Length == 0 || worn.Overlaps(look.BuffIds));
}
