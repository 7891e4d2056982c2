namespace Game.Ui;

public static class UITweenerUtil
{
    /// <summary>Those that run, or will when their object is shown.</summary>
    public static Tween[] GetActiveTweeners(SceneObject go) => [.. go.GetAll<Tween>().Where(IsActive)];

    /// <inheritdoc cref="GetActiveTweeners"/>
    public static Tween[] GetActiveTweenersInChildren(SceneObject go) => [.. go.AllBelow<Tween>().Where(IsActive)];

    /// <summary>From their ends.</summary>
    public static void PlayReverseTweeners(IEnumerable<Tween> tweens)
    {
        foreach (var tween in tweens) UIHelper.TweenReverse(tween);
    }

    /// <summary>They stay there.</summary>
    public static void ResetToBeginning(IEnumerable<Tween> tweens)
    {
        foreach (var tween in tweens)
        {
            tween.Reset();
            tween.IsOn = false;
        }
    }

    public static void addTweenFinishActionForFirst(Tween[] tweens, Action callback) =>
        tweens.FirstOrDefault().OrNull()?.Finished.Add(callback);

    public static void delTweenFinishActionForFirst(Tween[] tweens, Action callback) =>
        tweens.FirstOrDefault().OrNull()?.Finished.Remove(callback);

    private static bool IsActive(Tween tween) => tween.IsOn || tween.PlayOnShow;
}
