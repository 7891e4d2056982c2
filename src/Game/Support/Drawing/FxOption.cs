namespace Game.Support;

/// <summary>How an effect stands.</summary>
public sealed class FxOption : Component
{
    public bool facingCamera;

    protected override void OnCreated()
    {
        if (facingCamera) this.GetOrAdd<FacingCamera>();
    }
}
