namespace Game.Support;

/// <summary>Every button and switch answers a click with a sound. A <see cref="UIButtonSoundPlayer"/> gives it another, or none.</summary>
public sealed class ClickSounds : Component
{
    /// <summary>Chosen at the press: after the click the button may be off, or gone with its dialog.</summary>
    private Action? answer;

    protected override void OnEnabled()
    {
        AnyTouch.Pressed += OnPress;
        AnyTouch.Clicked += OnClick;
    }

    protected override void OnDisabled()
    {
        AnyTouch.Pressed -= OnPress;
        AnyTouch.Clicked -= OnClick;
    }

    private void OnPress(SceneObject? target, bool down)
    {
        if (down) answer = target ? AnswerOf(target) : null;
    }

    private void OnClick(SceneObject? target) => answer?.Invoke();

    private static Action? AnswerOf(SceneObject target)
    {
        var control = target.Get<Button>().OrNull() ?? target.Get<Toggle>().OrNull() ?? (Component?)target.Get<DropDown>();
        if (control && !control.IsOn) return null;
        if (target.Get<UIButtonSoundPlayer>() is var own && own) return own.PlaySound;
        // Cards and portraits sound by themselves.
        if (!control || target.Get<ClickController>() || target.Get<ProfileItem>()) return null;
        if (UISoundPlayer.NamedSound(target) is not "" and var named) return () => SoundController.I.playOneShot("UI", named, 0);
        var sound = target.Get<Toggle>() ? UI_Sound.UI_Tab : UI_Sound.UI_Basic_Button;
        return () => UISoundPlayer.Play(sound);
    }
}
