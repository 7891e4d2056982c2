/// <summary>Holds an arrow, a weapon or a rider.</summary>
public sealed class LinkPoint : Component
{
    /// <summary>What was linked last, also after it was unlinked.</summary>
    public Transform? LinkedObject { get; private set; }
}
