namespace Game.Battle;

/// <summary>Where weapons, arrows and stirrups hang on a rider.</summary>
public sealed class PlayerLinkPoint : Component
{
    public LinkPoint linkPointBow, linkPointString, linkPointArrow, linkPointCbArrow, linkPointCbArrowL;
    public Transform linkDummyHead, linkLeftFoot, linkRightFoot;
}
