namespace Game.Battle;

/// <summary>A lance that is thrown, and is in the hand again when the next one is ready.</summary>
public sealed class LanceHide : Component
{
    public Transform lanceTransform;

    public void OnHideLance() => lanceTransform.Owner.IsActive = false;
    public void OnShowLance() => lanceTransform.Owner.IsActive = true;
}
