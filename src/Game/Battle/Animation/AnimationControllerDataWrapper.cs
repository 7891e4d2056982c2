namespace Game.Battle;

/// <summary>A set of movements that a figure can put on.</summary>
public sealed class AnimationControllerDataWrapper : Component
{
    public AnimatorController animController;
}
