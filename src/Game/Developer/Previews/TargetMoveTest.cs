namespace Game.Developer;

/// <summary>Flies at a target, turning after it for the first second, and a second past it.</summary>
public sealed class TargetMoveTest : Component
{
    private const float HomingSeconds = 1, SecondsPast = 1;
    /// <summary>Straight into the eyes nobody would see it pass.</summary>
    private const float BelowTheEyes = 0.3f;

    /// <summary>None: the eyes of the player.</summary>
    public Transform? TargetObject;
    /// <summary>Until its parts are seen, until it leaves its place after that, and for how long it flies at most.</summary>
    public float ShowDelayTime, MoveDelayTime, DestroyTime = 5;
    public float Veclocity = 1;

    protected override void OnEnabled() => StartRoutine(Fly());

    private IEnumerator Fly()
    {
        if (ShowDelayTime > 0) ShowParts(false);
        yield return Wait.Seconds(ShowDelayTime);
        ShowParts(true);
        yield return Wait.Seconds(MoveDelayTime);

        var target = TargetObject ? TargetObject : Camera.Main.OrNull()?.Transform;
        var (home, farthest, nearest) = (Transform.Parent ? Transform.Parent.Position : Transform.Position, 0f, float.PositiveInfinity);
        Transform.MoveUnder(null, true);
        var direction = target ? (target.Position - Transform.Position).Normalised : Vec3.Forward;
        for (float flown = 0, left = DestroyTime; left > 0; flown += Clock.FrameTime, left -= Clock.FrameTime)
        {
            if (target)
            {
                var way = target.Position - (TargetObject ? Vec3.Zero : Vec3.Up * BelowTheEyes) - Transform.Position;
                var distance = (target.Position - Transform.Position).Length;
                var next = Transform.Position + way.Normalised * (Veclocity * Clock.FrameTime);
                if (distance > nearest) (target, left) = (null, SecondsPast);
                // It never turns back to where it came from.
                else if (flown < HomingSeconds && way != Vec3.Zero && (next - home).Length is var gone && gone >= farthest)
                    (direction, farthest) = (way.Normalised, gone);
                nearest = distance;
            }
            Transform.Position += direction * (Veclocity * Clock.FrameTime);
            yield return null;
        }
        Owner.Destroy();
    }

    private void ShowParts(bool isShown)
    {
        foreach (var part in Transform.Children) part.Owner.IsActive = isShown;
    }
}
