public abstract class EffectBase : Component
{
    public static EffectBase AttachEffectScript(SceneObject effect) => throw new NotImplementedException();
    public abstract void Initialize(string effectName);
}
