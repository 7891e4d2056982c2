namespace Game.Battle;

/// <summary>
/// Remembers where an actor belongs while cut scenes have him. Several may at once: he plays in the one that took him last, and goes
/// home when none is left.
/// </summary>
public sealed class BorrowedActor : Component
{
    private readonly List<(CutSceneSystem Scene, Transform? Place)> parts = [];
    private (Transform? Parent, Vec3 Position, Quat Rotation, bool IsShown) home;

    /// <param name="place">None: the scene has no part for him, and hides him.</param>
    public void Lend(CutSceneSystem scene, Transform? place)
    {
        if (parts.Count == 0)
        {
            home = (Transform.Parent, Transform.LocalPosition, Transform.LocalRotation, Owner.InScene);
            this.Get<CutSceneCameraController>().OrNull()?.BeginFilming();
        }
        parts.Add((scene, place));
        Stand(place);
    }

    /// <param name="staysAsHeIs">He only leaves the scene's objects, and is neither moved, shown nor hidden.</param>
    public void Return(CutSceneSystem scene, bool staysAsHeIs)
    {
        if (parts.RemoveAll(part => part.Scene == scene) == 0) return;
        if (parts is [.., var last])
        {
            Stand(last.Place);
            if (last.Place) return;
        }
        Transform.MoveUnder(home.Parent.OrNull(), true);
        if (parts.Count > 0) return;
        this.Get<CutSceneCameraController>().OrNull()?.EndFilming();
        if (!staysAsHeIs) (Transform.LocalPosition, Transform.LocalRotation, Owner.IsActive) = (home.Position, home.Rotation, home.IsShown);
    }

    private void Stand(Transform? place)
    {
        if (place)
        {
            Transform.MoveUnder(place, false);
            (Transform.LocalPosition, Transform.LocalRotation) = (Vec3.Zero, Quat.None);
        }
        Owner.IsActive = place;
    }
}
