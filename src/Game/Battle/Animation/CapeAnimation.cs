namespace Game.Battle;

/// <summary>A cape, which has movements of its own.</summary>
public sealed class CapeAnimation : Component
{
    public SceneObject? Cape;
    public StateAnimator? CapeAnim;

    public void SetTrigger(int trigger) => CapeAnim.OrNull()?.SetTrigger(trigger);

    /// <summary>It flies in the wind, and arrows pass through it.</summary>
    public void CapeLayerSetting()
    {
        if (!Cape) return;
        CommonUtility.ChangeLayersRecursively(Cape.Transform, Layers.Cape);
        SetTrigger(AnimationConstants.stringHash_CapeBattleStart);
    }

    public void CapeOff()
    {
        if (Cape) SetTrigger(AnimationConstants.stringHash_CapeBattleStop);
    }
}
