namespace Engine;

/// <summary>Stands on the parent of the rows. After a drag the nearest row snaps to the centre of the view.</summary>
public class CentreOnChild : Component
{
    private const float Strength = 10;

    public readonly Handlers Finished = new();
    public SceneObject? Centred { get; private set; }

    public void Centre() => Centre(default(Vec2));

    public void Centre(Transform child)
    {
        if (this.Above<ScrollView>() is not { } list) return;
        Centred = child.Owner;
        var by = (Vec3)list.View.Centre - list.Transform.ToLocal(child.Position);
        var target = list.Transform.LocalPosition;
        if (list.Movement != ScrollMovement.Vertical) target.X += by.X;
        if (list.Movement != ScrollMovement.Horizontal) target.Y += by.Y;
        list.StopMoving();
        Spring.Begin(list.Owner, target, Strength, Finished.Call);
    }

    /// <summary>The row that would be nearest after so much more of the movement.</summary>
    internal void Centre(Vec2 ahead)
    {
        if (this.Above<ScrollView>() is not { } list) return;
        var centre = list.View.Centre - ahead;
        Transform? nearest = null;
        var distance = float.PositiveInfinity;
        foreach (var child in Transform.Children)
            if (child.Owner.InScene && Vec2.Distance(list.Transform.ToLocal(child.Position), centre) is var d && d < distance)
                (nearest, distance) = (child, d);
        if (nearest is not null) Centre(nearest);
    }
}
