namespace Game.Battle;

/// <summary>What others look at when they look at this model.</summary>
public sealed class PlayerViewPoint : Component
{
    public Transform? ViewPointTransform;
}
