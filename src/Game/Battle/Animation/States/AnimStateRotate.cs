namespace Game.Battle;

/// <summary>Turns the figure while a state lasts. A giant knows by itself how far.</summary>
public sealed class AnimStateRotate : AnimStateBase
{
    /// <summary>Degrees, from the turn at its beginning on.</summary>
    public Vec3 rotate;

    private BossMove? bossMove;
    private Vec3 from;

    public override void Entered(StateAnimator animator, AnimatorState state, int layer)
    {
        (bossMove, from) = (animator.Get<BossMove>(), animator.Transform.LocalEuler);
        bossMove.OrNull()?.StartTurn();
    }

    public override void Updated(StateAnimator animator, AnimatorState state, int layer)
    {
        if (bossMove) bossMove.UpdateTurn((float)state.Time);
        else animator.Transform.LocalEuler = At((float)state.Time);
    }

    public override void Left(StateAnimator animator, AnimatorState state, int layer)
    {
        if (bossMove) bossMove.EndTurn();
        else animator.Transform.LocalEuler = At(1);
    }

    private Vec3 At(float share) => Vec3.LerpAngle(from, from + rotate, share);
}
