/// <summary>A figure's movements outside battle.</summary>
public sealed class PlayerAnimationLobby : Component
{
    public void PlayAnimation(string name, Action? endCallback, float duration) => throw new NotImplementedException();
    public void PlayAnimationDirect(string name, Action? endCallback, float duration) => throw new NotImplementedException();
    public void PlayerAnimationByTrigger(string name) => throw new NotImplementedException();
    public void StopAnimation() => throw new NotImplementedException();
    public void ExitStateEvent(string name) => throw new NotImplementedException();
    public AnimatorState GetCurrentLobbyAnimatorStateInfo() => throw new NotImplementedException();
}
