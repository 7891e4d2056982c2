/// <summary>The visible body of a participant: rider, mount or monster.</summary>
public abstract class TheCreature : Component
{
    public TheBasePlayer? Player { get; set; }
    public Transform CachedTransform => Transform;
    /// <summary>Where others look.</summary>
    public virtual Transform? ViewPointTransform => throw new NotImplementedException();

    public virtual void Initialize(int index) => throw new NotImplementedException();
    public void UseRandomIdlePlay() => throw new NotImplementedException();
    public void UnLinkPlayerOnSaddle(Transform? parent) => throw new NotImplementedException();
    public void ResetVehicleTransform() => throw new NotImplementedException();
    public void EnableBottomLayer(bool isOn) => throw new NotImplementedException();
    public void EnableTargetSpineAngle(bool isOn) => throw new NotImplementedException();
    public void EnableSaddleAnimation(bool isOn) => throw new NotImplementedException();

    public void TriggerPlayBattle() => throw new NotImplementedException();
    public void TriggerStopBattle() => throw new NotImplementedException();
    public void TriggerFire(bool needReload) => throw new NotImplementedException();
    public void TriggerSkill(string skillName, Action<ProjectileEffectData?>? onFire, Action? onAim) => throw new NotImplementedException();
    public void TriggerRequestAnimation(string name, Action? onEnd) => throw new NotImplementedException();
    public void TriggerHit(Collider collider, HitPoint hitpoint) => throw new NotImplementedException();
    public void TriggerHit(HitPoint hitpoint) => throw new NotImplementedException();
    public void TriggerHitStateSound(c_BattleFiredSkill firedSkill, bool isPvp) => throw new NotImplementedException();
    public void TriggerHitStateSound(HitPoint point, bool isPvp) => throw new NotImplementedException();
    public void StartLoopSound() => throw new NotImplementedException();
    public void ShowHitShaderEffect(ColorVal4 hitcolor, HitPoint hitType) => throw new NotImplementedException();
}
