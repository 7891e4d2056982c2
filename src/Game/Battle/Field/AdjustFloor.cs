namespace Game.Battle;

/// <summary>Keeps its object standing on the map's floor, where the map has one.</summary>
public sealed class AdjustFloor : Component
{
    private const float Above = 2, Reach = 100;

    protected override void OnFixedStep()
    {
        if (!MapEngine.ExistInstance() || MapEngine.I.FloorCollider is var floor && !floor) return;
        var place = Transform.Position;
        if (floor.Ray(new(place + Vec3.Up * Above, -Vec3.Up), out var hit, Reach)) Transform.Position = place with { Y = hit.Point.Y };
    }
}
