namespace Game.Battle;

/// <summary>The movements outside battle, by the names of the controllers' states.</summary>
public sealed partial class SkeletalModel
{
    public void PlayAnimationByTrigger(string name) => Lobby.OrNull()?.PlayerAnimationByTrigger(name);
    public AnimatorState GetCurrentLobbyAnimatorInfo() => Lobby.OrNull()?.GetCurrentLobbyAnimatorStateInfo() ?? default;

    public void PlaySkillAnimation(string name, float fadeSeconds = 0)
    {
        LiftBottomLayer();
        PlayAnimationDirect(name, fadeSeconds);
    }

    public void AnimationSetTrigger(int parameter, bool isOn)
    {
        if (animator) animator.Set(parameter, isOn);
    }

    /// <summary>Nothing happens when it is shown, or hidden, already.</summary>
    /// <param name="animationName">Played when it appears; may be empty.</param>
    public void SetModelActive(bool isActive, string animationName)
    {
        if (!SkeletalSceneObject || SkeletalSceneObject.InScene == isActive) return;
        SkeletalSceneObject.IsActive = isActive;
        if (!isActive) return;
        LiftBottomLayer();
        if (animationName != "") PlayAnimation(animationName, 0);
    }

    /// <summary>States and triggers of riders.</summary>
    public static class Human
    {
        public const string
            AimAnimation = "Aim", AttackIdleAnimation = "AttackIdle", AttackReadyAnimation = "AttackReady", AvoidAnimation = "Avoid",
            DieAnimation = "Die", DismountAnimation = "Dismount", EntranceAnimation = "Entrance", DebuffAnimation = "Debuff",
            HitArrowAnimation = "HitArrow", HitBodyAnimation = "HitBody", HitHeadAnimation = "HitHead", HitLeftAnimation = "HitLeft",
            HitRightAnimation = "HitRight", HitWeakAnimation = "HitWeak",
            IdleAnimation = "Idle", Idle1Animation = "Idle1", Idle2Animation = "Idle2", LoseAnimation = "Lose", MatchAnimation = "Match",
            PullAnimation = "Pull", ReloadAnimation = "Reload", SelectAnimation = "Select", ShootAnimation = "Shoot",
            StandEntryAnimation = "StandBranch", Stand1_EntryAnimation = "Stand1Branch", Stand2_EntryAnimation = "Stand2Branch",
            Stand1_Animation = "Stand1Lobby", Stand2_Animation = "Stand2Lobby", Stand3_Animation = "Stand3Lobby",
            Stand4_Animation = "Stand4Lobby", Stand1Animation = "Stand1", Stand1_RCbowAnimation = "Stand1_RCbow",
            Stand2Animation = "Stand2", RideAnimation = "Ride", RidingAnimation = "Riding", SitAnimation = "Sit",
            SitDownAnimation = "SitDown", StandUpAnimation = "StandUp",
            MatchBowAnimation = "Match_Bow", MatchRCBowAnimation = "Match_RCBow", MatchHCBowAnimation = "Match_HCBow";

        public static class Facial
        {
            public const string BattleAnimation = "Battle", PainAnimation = "Pain", TwingleAnimation = "Twingle",
                SelectAnimation = "Select";
        }
    }
}
