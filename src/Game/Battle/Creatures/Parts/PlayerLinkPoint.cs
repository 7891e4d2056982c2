namespace Game.Battle;

/// <summary>Where weapons, arrows and stirrups hang on a rider.</summary>
public sealed class PlayerLinkPoint : Component, IPooled
{
    /// <summary>None on a monster: its weapon and arrow are part of its model.</summary>
    public LinkPoint? linkPointBow, linkPointString, linkPointArrow, linkPointCbArrow, linkPointCbArrowL;
    public Transform linkDummyHead, linkLeftFoot, linkRightFoot;

    /// <summary>Who has just shot hides his arrow's place until he reloads, and the next rider begins with an arrow.</summary>
    public void OnDespawned() => linkPointArrow.OrNull()?.Owner.IsActive = true;
}
