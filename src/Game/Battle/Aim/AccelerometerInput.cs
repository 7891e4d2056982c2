public sealed class AccelerometerInput
{
    /// <summary>The zoom changes how far a movement of the hand goes: what it has reached so far stays.</summary>
    public void LockAcceleration() => throw new NotImplementedException();
    public void UnlockAcceleration() => throw new NotImplementedException();
}
