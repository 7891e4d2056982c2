namespace Game.Battle;

/// <summary>The mark in the middle of the aim, which grows clearer as the bow is drawn. The lowest quality does without.</summary>
public sealed class AimZoomCenterFocus : Component
{
    /// <summary>A crossbow stays aimed for long, and the mark would hide the target all that time.</summary>
    private const float crossBowAlphaOffset = 0.7f;

    private Widget centerFocus;

    /// <param name="zoomRate">0 to 1.</param>
    public void SetZoomRate(float zoomRate, bool isCrossbow)
    {
        if (OptionInfo.I.Quality != 0) centerFocus.Alpha = isCrossbow ? zoomRate * crossBowAlphaOffset : zoomRate;
    }

    public void ResetCenterFocus() => centerFocus.Alpha = 0;

    protected override void OnCreated()
    {
        centerFocus = this.Require<Widget>();
        ResetCenterFocus();
    }
}
