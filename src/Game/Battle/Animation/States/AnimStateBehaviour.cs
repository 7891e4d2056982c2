namespace Game.Battle;

/// <summary>Tells the figure's <see cref="AnimationSystem"/> how far a state has come: shots, sounds and effects hang on that.</summary>
public sealed class AnimStateBehaviour : AnimStateBase
{
    private AnimationSystem? system;

    public override void Initialize(StateAnimator controller) => system = controller.Get<AnimationSystem>();

    public override void Entered(StateAnimator animator, AnimatorState state, int layer) =>
        SystemOf(animator).OrNull()?.StateEnter(state.NameHash, state);

    public override void Updated(StateAnimator animator, AnimatorState state, int layer)
    {
        var pass = (int)state.Time;
        if (state.Time <= 1) SystemOf(animator).OrNull()?.StateUpdate(state.NameHash, state.Length, pass, (float)state.Time, false);
        else if (state.Loops) SystemOf(animator).OrNull()?.StateUpdate(state.NameHash, state.Length, pass, (float)(state.Time % 1), true);
    }

    public override void Left(StateAnimator animator, AnimatorState state, int layer) =>
        SystemOf(animator).OrNull()?.StateExit(state.NameHash);

    /// <summary>The first state begins before anybody was told anything.</summary>
    private AnimationSystem? SystemOf(StateAnimator animator)
    {
        if (!system) Initialize(animator);
        return system.OrNull();
    }
}
