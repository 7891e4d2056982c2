namespace Game.Tutorial;

/// <summary>Stands at the left for a right-handed player, and at the right for a left-handed one, whose controls are at the left.</summary>
public sealed class BesideFreeHand : Component
{
    protected override void OnCreated()
    {
        if (OptionInfo.I.LeftHandMode != 1) return;
        var widget = this.Require<Widget>();
        (widget.Left, widget.Right) = (Mirrored(widget.Right), Mirrored(widget.Left));
    }

    private static Anchor Mirrored(Anchor edge) =>
        new() { Target = edge.Target, ToScreen = edge.ToScreen, ToParent = edge.ToParent, Share = 1 - edge.Share, Offset = -edge.Offset };
}
