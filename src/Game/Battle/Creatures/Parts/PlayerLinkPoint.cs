namespace Game.Battle;

/// <summary>Where weapons, arrows and stirrups hang on a rider.</summary>
public sealed class PlayerLinkPoint : Component
{
    /// <summary>None on a monster: its weapon and arrow are part of its model.</summary>
    public LinkPoint? linkPointBow, linkPointString, linkPointArrow, linkPointCbArrow, linkPointCbArrowL;
    public Transform linkDummyHead, linkLeftFoot, linkRightFoot;
}
