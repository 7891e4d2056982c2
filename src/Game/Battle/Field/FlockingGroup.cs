namespace Game.Battle;

/// <summary>A pack on the opponent's side of the field. It keeps loosely together, and now and then one of it breaks away.</summary>
public sealed class FlockingGroup : Component
{
    /// <summary>
    /// Paces: up to the first two members push apart, up to the second they keep together, beyond it they hurry to each other.
    /// </summary>
    public float MinDistance = 2, MaxDistance = 5;
    /// <summary>Paces from the middle beyond which a member is drawn back.</summary>
    public float Bound = 8;
    /// <summary>Rings of nine starting places.</summary>
    public int BaseSlotLoopCount = 1;
    /// <summary>Seconds between two breakaways.</summary>
    public int IndividualModeChangeInterval = 5;

    private readonly List<Vec3> listBaseSlot = [];
    private double indiModeChangeStartTime;

    public List<SceneObject> MonsterObjects { get; } = [];

    public void AddToList(SceneObject member) => MonsterObjects.Add(member);
    public void RemoveFromList(SceneObject member) => MonsterObjects.Remove(member);

    public void SetupSlots()
    {
        listBaseSlot.Clear();
        for (var ring = 0; ring < BaseSlotLoopCount; ring++)
        {
            int[] lines = [-ring - 1, ring, ring + 1];
            listBaseSlot.AddRange(from z in lines.Reverse() from x in lines select new Vec3(x, 0, z));
        }
    }

    /// <summary>Those for whom there is no place stay where they are.</summary>
    public void InitialArrangeMonster()
    {
        foreach (var (member, place) in MonsterObjects.Zip(listBaseSlot)) member.Transform.LocalPosition = place;
    }

    protected override void OnCreated()
    {
        SetupSlots();
        indiModeChangeStartTime = Clock.Now;
    }

    protected override void OnFrame()
    {
        if (Clock.Since(indiModeChangeStartTime) <= IndividualModeChangeInterval) return;
        indiModeChangeStartTime = Clock.Now;
        if (MonsterObjects.Count == 0) return;
        MonsterObjects[EngineRandom.Range(0, MonsterObjects.Count)].OrNull()?.Below<FlockingBehaviour>().OrNull()
            ?.ChangeIndividualMode(FlockingBehaviour.IndividualMode.RandomMove);
    }
}
