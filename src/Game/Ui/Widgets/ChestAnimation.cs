namespace Game.Ui;

/// <summary>
/// A reward chest that hops, waits, or is ready to be opened. Its template in "arenaui" is 96 units wide and takes any chest's picture.
/// Waiting and being ready repeat, and call back after every round.
/// </summary>
public sealed class ChestAnimation : Component
{
    private const string Jump1State = "Box Animation2", Jump2State = "Box AnimationButton", OpenState = "Box AnimationOpen",
        IdleState = "Box AnimationIdle";
    private const int AboveTarget = 3;

    public AnimationWrapper _boxAnimation;

    /// <summary>A missing picture leaves the old one.</summary>
    /// <param name="target">The chest lies before it.</param>
    public void SetBoxInfo(string iconName, Widget? target)
    {
        // The whole picture, and the lid and the trunk that are cut from it.
        foreach (var part in this.AllBelow<GameUITexture>(true)) UIHelper.ShowImage(part, iconName);
        foreach (var widget in this.AllBelow<Widget>(true)) widget.Depth = (target ? target.Depth : 0) + AboveTarget;
    }

    public void PlayJumpAnimation(Action? ended = null) => Play(Jump1State, ended);
    public void PlayLowJumpAnimation(Action? ended = null) => Play(Jump2State, ended);
    public void PlayOpenAnimation(Action? ended = null) => Play(OpenState, ended);
    public void PlayIdleAnimation(Action? ended = null) => Play(IdleState, ended);
    public void StopAllAnimation() => _boxAnimation.Stop();

    private void Play(string state, Action? ended)
    {
        _boxAnimation.AddEndEvent(state, ended);
        _boxAnimation.Play(state);
    }
}
