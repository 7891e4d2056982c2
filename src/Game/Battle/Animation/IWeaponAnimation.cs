namespace Game.Battle;

/// <summary>Whoever shoots: riders with all their weapons, and monsters with what they have.</summary>
public interface IWeaponAnimation
{
    void TriggerCast();
    void TriggerFire(bool needReload);
    void TriggerPull();
    void TriggerReload();
    void TriggerFireFinish();
    void TriggerFireStart();
    /// <summary>0 for a layer that is not there.</summary>
    float GetLayerWeight(int layerIndex);
    void SetLayerWeight(int layerIndex, float weight);
    /// <param name="needResetAni">Begins with the weapon's first movement.</param>
    void SetWeaponType(AnimationWeaponType type, bool needResetAni);
    void SetVisibleBow(AnimationWeaponType partsType, bool isLobby, PartsAttachment Bow, PartsAttachment CrossbowL,
        PartsAttachment CrossbowR);
}
