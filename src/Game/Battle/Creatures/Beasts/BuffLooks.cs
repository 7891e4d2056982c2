namespace Game.Battle;

/// <summary>What one sees of a buff that a monster wears.</summary>
[Filled]
public sealed class BuffLook
{
    /// <summary>Rows of l_Buff.Monsters.csv; any of them will do. Without one it always looks like that.</summary>
    public int[] BuffIds = [];
    public SceneObject[] Shows = [], Hides = [];
    /// <summary>A bool of the model's controller that is set meanwhile, for a posture.</summary>
    public string Posture = "";
}

/// <summary>
/// Makes the phases of a great beast or a giant visible: what its script gives it, and takes from it, changes its looks and its posture.
/// </summary>
public sealed class BuffLooks : Component
{
    public BuffLook[] looks = [];

    private readonly HashSet<int> worn = [];

    protected override void OnCreated()
    {
        BattleAllEvent.EvtFireBuff += OnFireBuff;
        BattleAllEvent.EvtBattleEnd += TakeOff;
        Show();
    }

    /// <summary>What it always looks like has a posture too, which its controller takes only now.</summary>
    protected override void OnStarted() => Show();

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
            var isWorn = look.BuffIds.Length == 0 || worn.Overlaps(look.BuffIds);
            foreach (var shown in look.Shows) shown.IsActive = isWorn;
            foreach (var hidden in look.Hides) hidden.IsActive = !isWorn;
            if (look.Posture != "") this.Get<AnimationSystem>().OrNull()?.SetBool(Names.Hash(look.Posture), isWorn);
        }
    }
}
