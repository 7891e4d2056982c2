namespace Game.Developer;

/// <summary>The piece that flies off when a monster's part breaks: its clip moves it, and it glides to its rest meanwhile.</summary>
public sealed class PartsDestroy : Component
{
    public Transform partParent;
    /// <summary>The part while it is whole.</summary>
    public SceneObject drawing;
    public ClipPlayer Anim;

    public void DestroyPart()
    {
        Owner.IsActive = true;
        Transform.MoveUnder(null, true);
        drawing.IsActive = false;
    }

    protected override void OnStarted()
    {
        Transform.MoveUnder(partParent, false);
        Owner.IsActive = false;
    }

    protected override void OnFrame()
    {
        if (!Anim.IsPlaying())
        {
            Owner.IsActive = false;
            return;
        }
        var (share, angles) = (Clock.FrameTime, Transform.LocalEuler);
        Transform.LocalEuler = new(Back(angles.X), Back(angles.Y), Back(angles.Z));
        Transform.LocalPosition = Vec3.Lerp(Transform.LocalPosition, Vec3.Zero, share);

        float Back(float angle) => Maths.LerpAngle(angle, 0, share);
    }
}
