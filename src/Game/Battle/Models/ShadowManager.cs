public sealed class ShadowManager : Singleton<ShadowManager>
{
    public ModelShadowController AttachShadowControlller(SceneObject skeleton) => throw new NotImplementedException();
}
