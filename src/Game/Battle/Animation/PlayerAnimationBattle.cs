namespace Game.Battle;

/// <summary>How a model fights and takes blows.</summary>
public sealed class PlayerAnimationBattle : Component
{
    /// <summary>The legs go their own way on this layer.</summary>
    private const int BottomLayer = 3;

    private StateAnimator? anim;
    private PlayerCollider? zones;
    private Transform? additionalWeapon;

    /// <param name="colliderIndex">A position of this model's own zones.</param>
    public void TriggerColliderIndex(int colliderIndex)
    {
        if (zones && anim && zones.GetColliderAniState(colliderIndex) is not 0 and var state) anim.SetTrigger(state);
    }

    public void EnableBottom(bool isEnable) => anim.OrNull()?.SetLayerWeight(BottomLayer, isEnable ? 1 : 0);

    /// <summary>Told by clips. Whatever was shown first is the weapon from then on.</summary>
    /// <param name="transformName">Its path below the model.</param>
    public void ShowAdditionalWeapon(string transformName)
    {
        if (!additionalWeapon) additionalWeapon = this.Child(transformName);
        if (additionalWeapon) additionalWeapon.Owner.IsActive = true;
    }

    public void HideAdditionalWeapon()
    {
        if (additionalWeapon) additionalWeapon.Owner.IsActive = false;
    }

    protected override void OnCreated() => (anim, zones) = (this.Get<StateAnimator>(), this.Get<PlayerCollider>());
}
