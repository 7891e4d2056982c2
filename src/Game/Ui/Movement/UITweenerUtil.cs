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

    public static void addTweenFinishActionForFirst(Tween[] tweens, Action callback) =>
        tweens.FirstOrDefault().OrNull()?.Finished.Add(callback);

    private static bool IsActive(Tween tween) => tween.IsOn || tween.PlayOnShow;
}
