public sealed class PlayerAnimationBow : Component
{
    public AnimationWeaponType WeaponType { get; private set; }

    public void SetWeaponType(AnimationWeaponType type, bool needResetAni) => throw new NotImplementedException();
    public void SetWeaponType(CharacterPartsData part, PartsAttachment Bow, PartsAttachment CrossbowL, PartsAttachment CrossbowR, bool isLobby) =>
        throw new NotImplementedException();
    public void SetVisibleBow(AnimationWeaponType type, bool isLobby, PartsAttachment Bow, PartsAttachment CrossbowL, PartsAttachment CrossbowR) =>
        throw new NotImplementedException();
    public void TriggerReadyToFire() => throw new NotImplementedException();
    public void TriggerPull() => throw new NotImplementedException();
    public void TriggerFire(bool needReload) => throw new NotImplementedException();
    public void TriggerSkillCancel() => throw new NotImplementedException();
}
