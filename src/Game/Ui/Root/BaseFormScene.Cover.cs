namespace Game.Ui;

/// <summary>The shadow behind popup-style screens, and the mask that hides a screen while it is being filled.</summary>
public abstract partial class BaseFormScene
{
    private const float MaskFade = 0.35f;

    public SceneObject? shadow;
    [Filled] private float shadowAlpha = 0.7f;
    public Widget? maskTexture;

    private readonly ExclusiveRoutine hiding = new();
    private bool bShadowShow;
    private double fadeTime;

    public void ShowShadow(bool isShow, float duration)
    {
        if (isShow == bShadowShow || shadow == null) return;
        bShadowShow = isShow;
        if (isShow)
        {
            hiding.Stop();
            shadow.IsActive = true;
            AlphaTween.Begin(shadow, shadowAlpha, duration);
        }
        else hiding.Start(this, HideShadow(duration));
    }

    public IEnumerator HideShadow(float duration)
    {
        if (shadow == null) yield break;
        AlphaTween.Begin(shadow, 0, duration);
        yield return Wait.Seconds(duration);
        shadow.IsActive = false;
    }

    /// <summary>
    /// Covers the screen, or uncovers it when it was covered for at least that long. Uncovering ends one request for the loading view.
    /// </summary>
    public virtual void ScreenFade(bool bIn, float delayTime)
    {
        if (maskTexture == null) return;
        CancelLater(FadeOut);
        maskTexture.IsOn = true;
        AlphaTween.Begin(maskTexture.Owner, 1, 0);
        if (bIn) fadeTime = Clock.RealNow;
        else CallLater(FadeOut, Math.Max(0, delayTime - (float)(Clock.RealNow - fadeTime)));
    }

    public void FadeOut()
    {
        if (maskTexture == null) return;
        AlphaTween.Begin(maskTexture.Owner, 0, MaskFade, () =>
        {
            maskTexture.IsOn = false;
            UIManager.I.HideLoadingView();
        });
    }
}
