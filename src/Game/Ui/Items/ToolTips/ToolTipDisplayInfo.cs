namespace Game.Ui;

/// <summary>Tells on which sides a tooltip sticks out of the room that it has.</summary>
/// <param name="displaySpace">Off between two checks, so that it takes no touches. None: there is room everywhere.</param>
public sealed class ToolTipDisplayInfo(BoxCollider? displaySpace)
{
    public enum EToolTipCollisionResultType { INVALID_TYPE, COLLIDE_TOP, COLLIDE_BOTTOM, COLLIDE_RIGHT, COLLIDE_LEFT }

    /// <summary>Adds to what the result holds already.</summary>
    public bool DisplayCheck(BoxCollider toolTip, ToolTipDisplayCollideResult result)
    {
        if (displaySpace == null) return result.IsCollide;
        displaySpace.IsOn = true;
        var (room, tip) = (displaySpace.Bounds, toolTip.Bounds);
        displaySpace.IsOn = false;
        CollideInfo[] sides =
        [
            new(tip.Max.Y - room.Max.Y, EToolTipCollisionResultType.COLLIDE_TOP),
            new(room.Min.Y - tip.Min.Y, EToolTipCollisionResultType.COLLIDE_BOTTOM),
            new(room.Min.X - tip.Min.X, EToolTipCollisionResultType.COLLIDE_LEFT),
            new(tip.Max.X - room.Max.X, EToolTipCollisionResultType.COLLIDE_RIGHT),
        ];
        result.collideInfos.AddRange(sides.Where(side => side.outSideLength > 0));
        return result.IsCollide;
    }

    public readonly record struct CollideInfo(float outSideLength, EToolTipCollisionResultType collideInfo);

    public sealed class ToolTipDisplayCollideResult
    {
        public List<CollideInfo> collideInfos { get; } = [];
        public bool IsCollide => collideInfos.Count > 0;
    }
}
