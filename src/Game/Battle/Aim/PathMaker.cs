namespace Game.Battle;

/// <summary>Draws the line of the aim with the <see cref="Line"/> of its object: red where it meets the opponent, else green.</summary>
public sealed class PathMaker : Component
{
    /// <summary>Paces from the eyes: where it begins, where it ends in the open, and how far it looks.</summary>
    private const float Near = 15, Far = 40, Reach = 100;
    private const float Width = 0.1f;

    private Line? line;

    protected override void OnStarted() => IsOn = line = this.Get<Line>();

    protected override void OnFixedStep()
    {
        if (!line || Camera.Main is var eyes && !eyes) return;
        var ray = eyes.RayAt(eyes.PixelSize / 2);
        var isOnEnemy = Physics.Ray(ray, out var hit, Reach)
            && PlayerManager.I.AnyEnemy?.Creature.OrNull()?.ContainCollider(hit.Collider) is not null;
        (line.InWorld, line.StartWidth, line.EndWidth) = (true, Width, Width);
        line.StartColour = line.EndColour = isOnEnemy ? new(1, 0, 0) : new(0, 1, 0);
        line.Points = [ray.Origin + ray.Direction * Near, isOnEnemy ? hit.Point : ray.Origin + ray.Direction * Far];
    }
}
