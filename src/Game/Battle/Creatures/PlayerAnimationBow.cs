public sealed class PlayerAnimationBow : Component
{
    public void SetWeaponType(AnimationWeaponType type, bool needResetAni) => throw new NotImplementedException();
    public void TriggerReadyToFire() => throw new NotImplementedException();
    public void TriggerPull() => throw new NotImplementedException();
    public void TriggerFire(bool needReload) => throw new NotImplementedException();
    public void TriggerSkillCancel() => throw new NotImplementedException();
}
