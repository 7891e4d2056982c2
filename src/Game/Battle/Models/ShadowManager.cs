namespace Game.Battle;

/// <summary>Gives all figures the kind of shadow that the picture's quality allows.</summary>
public sealed class ShadowManager : Singleton<ShadowManager>
{
    private readonly List<ModelShadowController> controllers = [];

    public enum ShadowControlType
    {
        None, BlobShadow, RealShadow,
    }

    /// <summary>What was last set for all.</summary>
    public ShadowControlType shadowType { get; private set; }

    /// <summary>A skeleton that is used again keeps its controller, and begins without a shadow.</summary>
    public ModelShadowController AttachShadowControlller(SceneObject skeleton)
    {
        var controller = skeleton.GetOrAdd<ModelShadowController>();
        controller.Init();
        if (!controllers.Contains(controller)) controllers.Add(controller);
        return controller;
    }

    public bool RemoveShadowControlller(ModelShadowController controller) => controllers.Remove(controller);

    /// <summary>Each scene has a sun of its own, which figures from the scene before do not switch.</summary>
    public void SetShadowTypeAll(ShadowControlType type)
    {
        shadowType = type;
        foreach (var controller in controllers) controller.SetShadowType(type);
        SwitchSun(type == ShadowControlType.RealShadow);
    }

    public static void SwitchSun(bool castsShadows)
    {
        var sun = Array.Find(Scenes.All<Light>(), light => light.Owner.Layer == Layers.Default);
        sun.OrNull()?.Shadows = castsShadows ? ShadowKind.Soft : ShadowKind.None;
    }
}
