namespace Game.Battle;

/// <summary>A figure's movements outside battle, by the names of its controller.</summary>
public sealed class PlayerAnimationLobby : Component
{
    private StateAnimator? anim;
    private AnimationSystem? system;

    /// <param name="endCallback">Called once, when the state ends.</param>
    /// <param name="duration">Of the change, as a share of the state that is left.</param>
    public void PlayAnimation(string name, Action? endCallback, float duration)
    {
        if (!anim) return;
        HearEnd(name, endCallback);
        anim.CrossFade(name, duration);
    }

    public void PlayAnimationDirect(string name, Action? endCallback, float duration)
    {
        if (!anim) return;
        HearEnd(name, endCallback);
        anim.Play(name);
    }

    public void PlayerAnimationByTrigger(string name) => anim.OrNull()?.SetTrigger(name);
    public void StopAnimation() => anim.OrNull()?.Stop();

    /// <summary>Whoever waits for the end of the state need not wait longer.</summary>
    public void ExitStateEvent(string name)
    {
        if (anim) system.OrNull()?.StateExit(Names.Hash(name));
    }

    public AnimatorState GetCurrentLobbyAnimatorStateInfo() => anim ? anim.StateOf(0) : default;

    protected override void OnCreated() => (anim, system) = (this.Get<StateAnimator>(), this.Get<AnimationSystem>());

    private void HearEnd(string name, Action? callback)
    {
        if (callback is not null) system.OrNull()?.SetStateEndCallback(Names.Hash(name), true, callback);
    }
}
