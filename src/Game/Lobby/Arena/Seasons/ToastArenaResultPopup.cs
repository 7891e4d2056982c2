namespace Game.Lobby;

/// <summary>Slides in to say that a season of the arena has ended, or that a new one has begun.</summary>
public sealed class ToastArenaResultPopup : BaseDialog
{
    private const float StaySeconds = 1, SlideSeconds = 0.5f;

    public SceneObject ArenaFinishObject, ArenaNewSeasonObject;
    public PositionTween tween;

    public override EPopUpType Type => EPopUpType.ToastArenaResultPopup;

    public void InitNewSeasonObject()
    {
        (ArenaFinishObject.IsActive, ArenaNewSeasonObject.IsActive) = (false, true);
        StartRoutine(CloseDirect());
    }

    /// <summary>It slides out, and stays open.</summary>
    public IEnumerator DirectTimer()
    {
        yield return Wait.Seconds(StaySeconds);
        tween.PlayReverse();
    }

    public IEnumerator CloseDirect()
    {
        yield return DirectTimer();
        yield return Wait.Seconds(SlideSeconds);
        OnClose();
    }
}
