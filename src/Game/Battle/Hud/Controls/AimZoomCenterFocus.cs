namespace Game.Battle;

/// <summary>The mark in the middle of the aim, which grows clearer as the bow is drawn. The lowest quality does without.</summary>
public sealed class AimZoomCenterFocus : Component
{
    private Widget centerFocus;

    /// <param name="zoomRate">0 to 1.</param>
    public void SetZoomRate(float zoomRate)
    {
        if (OptionInfo.I.Quality != 0) centerFocus.Alpha = zoomRate;
    }

    public void ResetCenterFocus() => centerFocus.Alpha = 0;

    protected override void OnCreated()
    {
        centerFocus = this.Require<Widget>();
        ResetCenterFocus();
    }
}
