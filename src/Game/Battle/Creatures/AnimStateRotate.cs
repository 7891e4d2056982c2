namespace Game.Battle;

/// <summary>Turns the figure while a state lasts.</summary>
public sealed class AnimStateRotate : AnimStateBase
{
    /// <summary>Degrees, from the turn at its beginning on.</summary>
    public Vec3 rotate;

    private Vec3 from;

    public override void Entered(StateAnimator animator, AnimatorState state, int layer) => from = animator.Transform.LocalEuler;
    public override void Updated(StateAnimator animator, AnimatorState state, int layer) => animator.Transform.LocalEuler = At(state.Time);
    public override void Left(StateAnimator animator, AnimatorState state, int layer) => animator.Transform.LocalEuler = At(1);

    private Vec3 At(float share)
    {
        var to = from + rotate;
        return Vec3.LerpAngle(from, to, share);
    }
}
