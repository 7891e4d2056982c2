namespace Game.Battle;

/// <summary>One of a pack. It finds its place among the others at a pace a second.</summary>
public sealed class FlockingBehaviour : Component
{
    public enum IndividualMode { None, RandomMove }

    public FlockingGroup? FGroup { get; set; }
    public IndividualMode indiMode { get; private set; }

    /// <summary>One that has broken away ends its run first.</summary>
    public void ChangeIndividualMode(IndividualMode mode)
    {
        if (indiMode != IndividualMode.RandomMove) StartRoutine(DoChangeMode(mode));
    }

    protected override void OnFrame()
    {
        if (FGroup) Transform.LocalPosition += Urge(FGroup).Normalised * Clock.FrameTime;
    }

    private Vec3 Urge(FlockingGroup group)
    {
        var own = Transform.LocalPosition;
        var (urge, cohesion, near) = (own.Length > group.Bound ? -own.Normalised : Vec3.Zero, Vec3.Zero, 0);
        foreach (var other in group.MonsterObjects)
        {
            if (!other || other == Owner || !other.InScene) continue;
            var way = other.Transform.LocalPosition - own;
            if (way.Length <= group.MinDistance) urge -= way.Normalised * 2;
            else if (way.Length <= group.MaxDistance) (cohesion, near) = (cohesion + way.Normalised, near + 1);
            else urge += way.Normalised;
        }
        return (urge + cohesion / Math.Max(near, 1)) with { Y = 0 };
    }

    private IEnumerator DoChangeMode(IndividualMode mode)
    {
        indiMode = mode;
        var (began, from) = (Clock.Now, Transform.LocalPosition);
        var to = from + new Vec3(EngineRandom.Range(-4, 4), 0, EngineRandom.Range(-7, 7));
        var seconds = EngineRandom.Range(3, 6);
        var actor = this.Get<TheMonster>().OrNull()?.Player;
        if (to.Z > from.Z) actor?.TriggerIdleRunSprint();
        else actor?.TriggerIdleRunSlow();
        while (true)
        {
            var share = Clock.Since(began) / seconds;
            Transform.LocalPosition = Vec3.Lerp(from, to, share) with { Y = Transform.LocalPosition.Y };
            if (share >= 1) break;
            yield return null;
        }
        indiMode = IndividualMode.None;
        actor?.TriggerIdleRun();
    }
}
