/// <summary>Starts effects, shares those that last, and puts them back when they are over.</summary>
public sealed class EffectPlayer : ComponentSingleton<EffectPlayer>
{
    /// <summary>None for an empty or unknown name.</summary>
    public Transform? StartEffect(string effectName, Transform? parent, string suffix, Vec3 offset, long instanceId) => throw new NotImplementedException();
    public Transform? TryStartEffect(string effectName, Transform? parent, string suffix, Vec3 offset, long instanceId) => throw new NotImplementedException();
    /// <summary>In front of the player's own eyes.</summary>
    public void StartHUDEffect(string effectName) => throw new NotImplementedException();
    public void EndEffect(string effectName, string suffix, long instanceId) => throw new NotImplementedException();
}
