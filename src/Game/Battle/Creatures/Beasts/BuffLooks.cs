namespace Game.Battle;

/// <summary>What one sees of a buff that a monster wears.</summary>
[Filled]
public sealed class BuffLook
{
    /// <summary>Rows of l_Buff.Monsters.csv; any of them will do. Without one it always looks like that.</summary>
    public int[] BuffIds = [];
    /// <summary>Only once no more than this share of its health is left: cracks, and what falls off.</summary>
    public float HealthLeft = 1;
    public SceneObject[] Shows = [], Hides = [];
    /// <summary>A bool of the model's controller that is set meanwhile, for a posture.</summary>
    public string Posture = "";
}

/// <summary>
/// Makes the state of a monster visible: what its script gives it, and takes from it, changes its looks and its posture, and so does what
/// arrows have left of it.
/// </summary>
public sealed class BuffLooks : Component
{
    public BuffLook[] looks = [];

    private readonly HashSet<int> worn = [];
    private float healthLeft = 1;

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

    /// <param name="share">0 to 1.</param>
    public void TellHealth(float share)
    {
        healthLeft = share;
        Show();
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
            var isWorn = healthLeft <= look.HealthLeft && (look.BuffIds.Length == 0 || worn.Overlaps(look.BuffIds));
            foreach (var shown in look.Shows) shown.IsActive = isWorn;
            foreach (var hidden in look.Hides) hidden.IsActive = !isWorn;
            if (look.Posture != "") this.Get<AnimationSystem>().OrNull()?.SetBool(Names.Hash(look.Posture), isWorn);
        }
    }
}
