namespace Game.Battle;

/// <summary>The part of shooting that every controller has.</summary>
public abstract class WeaponAnimation : Component
{
    protected StateAnimator? anim { get; private set; }

    public void TriggerPull() => Trigger(AnimationConstants.stringHash_Pull);

    public float GetLayerWeight(int layerIndex) => anim ? anim.LayerWeight(layerIndex) : 0;
    public void SetLayerWeight(int layerIndex, float weight) => anim.OrNull()?.SetLayerWeight(layerIndex, Maths.Clamp01(weight));

    protected override void OnCreated() => anim = this.Get<StateAnimator>();

    protected void Trigger(int hash) => anim.OrNull()?.SetTrigger(hash);
    protected void TellWeapon(AnimationWeaponType type) => anim.OrNull()?.Set(AnimationConstants.stringHash_WeaponType, (int)type);
}
