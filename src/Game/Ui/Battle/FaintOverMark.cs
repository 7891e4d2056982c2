namespace Game.Ui;

/// <summary>Its panel grows faint while the mark of a great beast or giant lies below: nothing may hide what has to be hit.</summary>
public sealed class FaintOverMark : Component
{
    /// <summary>A mark's half width in the middle of a fight, in units of the interface.</summary>
    private const float Reach = 30;

    private const float Faint = 0.2f, ChangeInSeconds = 0.15f;

    /// <summary>The grounds of what the panel shows.</summary>
    [Filled] private Widget[] Plates = [];

    /// <summary>By the last picture: until the next one, eyes and mark are moved one after the other.</summary>
    protected override void OnFrame()
    {
        var panel = this.Require<Panel>();
        var wanted = MarkOnScreen() is { } mark && Hides(mark) ? Faint : 1;
        panel.Alpha = Maths.MoveTowards(panel.Alpha, wanted, Clock.RealFrameTime / ChangeInSeconds);
    }

    /// <summary>In units of the interface, from its middle; none while no mark is shown, or it is behind the player.</summary>
    private Vec3? MarkOnScreen()
    {
        if (!MainCamera.ExistInstance() || PlayerManager.I.AnyEnemy?.Creature is not TheMonster giant) return null;
        if (giant.GetPveSkillCancelPointCollider() is var mark && !mark || !mark.Owner.InScene) return null;
        var (eyes, screen) = (MainCamera.I.camera, this.Above<InterfaceRoot>()!.Size);
        var seen = eyes.ToViewport(mark.Transform.Position);
        return seen.Z > 0 ? new((seen.X - 0.5f) * screen.X, (seen.Y - 0.5f) * screen.Y * eyes.Viewport.Height, 0) : null;
    }

    private bool Hides(Vec3 mark)
    {
        var root = this.Above<InterfaceRoot>()!.Transform;
        foreach (var plate in Plates)
        {
            if (!plate.Owner.InScene || plate.Alpha == 0) continue;
            var (low, high) = (root.ToLocal(plate.Corners[0]), root.ToLocal(plate.Corners[2]));
            if (mark.X > low.X - Reach && mark.X < high.X + Reach && mark.Y > low.Y - Reach && mark.Y < high.Y + Reach) return true;
        }
        return false;
    }
}
