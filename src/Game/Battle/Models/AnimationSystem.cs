/// <summary>Drives the movements of a figure in battle.</summary>
public sealed class AnimationSystem : Component
{
    public void SetTrigger(int triggerId, Action? callback = null, int stateId = 0) => throw new NotImplementedException();
    /// <summary>The state plays as fast as this asks.</summary>
    public void SetStateLength(int stateHash, float seconds) => throw new NotImplementedException();
}
