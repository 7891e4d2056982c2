namespace Game.Battle;

/// <summary>A model that plays its part when the battle starts.</summary>
public sealed class PlayerCutscene : Component
{
    private StateAnimator? anim;

    public void TriggerStart() => anim.OrNull()?.SetTrigger(AnimationConstants.stringHash_BattleStart);

    protected override void OnCreated() => anim = this.Get<StateAnimator>();
}
