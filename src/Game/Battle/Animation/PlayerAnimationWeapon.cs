namespace Game.Battle;

/// <summary>A monster that carries its weapon in its own way: it only draws and shoots.</summary>
public sealed class PlayerAnimationWeapon : WeaponAnimation, IWeaponAnimation
{
    public void TriggerFire(bool needReload) => Trigger(AnimationConstants.stringHash_Fire);
    public void SetWeaponType(AnimationWeaponType type, bool needResetAni) => TellWeapon(type);

    void IWeaponAnimation.TriggerCast()
    {
    }

    void IWeaponAnimation.TriggerReload()
    {
    }

    void IWeaponAnimation.TriggerFireStart()
    {
    }

    void IWeaponAnimation.TriggerFireFinish()
    {
    }

    void IWeaponAnimation.SetVisibleBow(AnimationWeaponType type, bool isLobby, PartsAttachment Bow, PartsAttachment CrossbowL,
        PartsAttachment CrossbowR)
    {
    }
}
