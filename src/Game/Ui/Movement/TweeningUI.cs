namespace Game.Ui;

/// <summary>A panel whose tweens lead from shown to hidden, so that it comes by playing them backwards.</summary>
public sealed class TweeningUI<T>(T comp, bool inChildren) where T : Component
{
    private readonly Tween[] tweeners =
        inChildren ? UITweenerUtil.GetActiveTweenersInChildren(comp.Owner) : UITweenerUtil.GetActiveTweeners(comp.Owner);

    public T Component => comp;

    /// <param name="finish">Stays for later showings, as with <see cref="addTweenFinish"/>.</param>
    public void ShowWithTween(Action? finish = null)
    {
        if (finish is not null) addTweenFinish(finish);
        comp.Owner.IsActive = true;
        UITweenerUtil.PlayReverseTweeners(tweeners);
    }

    public void ShowWithoutTween()
    {
        comp.Owner.IsActive = true;
        UITweenerUtil.ResetToBeginning(tweeners);
    }

    public void Hide() => comp.Owner.IsActive = false;
    public void addTweenFinish(Action finish) => UITweenerUtil.addTweenFinishActionForFirst(tweeners, finish);
    public void delTweenFinish(Action finish) => UITweenerUtil.delTweenFinishActionForFirst(tweeners, finish);
}
