namespace Game.Login;

/// <summary>A logo's film, which can be skipped and takes its object with it.</summary>
public sealed class LogoVideoManager : VideoManager
{
    public SceneObject m_skipBtn;
    public Action? _afterAction;

    public void OnPlaySkip()
    {
        if (mediaPlayerCtrler.IsPlaying) OnPlayEnd();
    }

    public override void OnPlayEnd()
    {
        base.OnPlayEnd();
        Owner.Destroy();
        _afterAction?.Invoke();
    }

    protected override void OnVideoPlayed() => m_skipBtn.IsActive = true;
}
