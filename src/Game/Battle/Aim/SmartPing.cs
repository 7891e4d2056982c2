namespace Game.Battle;

/// <summary>What the player points at with his finger, to show it to his team.</summary>
public sealed class SmartPing : AimRay<SmartPing>
{
    public void UpdateRaycast()
    {
        if (!MainCamera.ExistInstance()) return;
        Cast(Input.Pointer);
        Classify();
    }
}
