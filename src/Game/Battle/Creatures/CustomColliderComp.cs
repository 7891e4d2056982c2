namespace Game.Battle;

/// <summary>Leads from a zone that a ray has met to the creature that was hit.</summary>
public sealed class CustomColliderComp : Component
{
    public TheCreature? TheCreatureRef { get; set; }
}
