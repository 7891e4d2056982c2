namespace Game.Battle;

/// <summary>A rider's bow or crossbow.</summary>
public sealed class PlayerAnimationBow : WeaponAnimation, IWeaponAnimation
{
    private PlayerAnimationLobby? lobby;

    public AnimationWeaponType WeaponType { get; private set; }

    public void TriggerCast()
    {
        if (!anim) return;
        anim.ResetTrigger(AnimationConstants.stringHash_FireStart);
        anim.ResetTrigger(AnimationConstants.stringHash_FireFinish);
        Trigger(AnimationConstants.stringHash_Cast);
    }

    /// <param name="needReload">The next arrow has to be fetched first.</param>
    public void TriggerFire(bool needReload)
    {
        if (needReload) TriggerReload();
        Trigger(AnimationConstants.stringHash_Fire);
    }

    public void TriggerReload() => Trigger(AnimationConstants.stringHash_IsLastArrow);
    public void TriggerFireStart() => Trigger(AnimationConstants.stringHash_FireStart);
    public void TriggerFireFinish() => Trigger(AnimationConstants.stringHash_FireFinish);
    public void TriggerReadyToFire() => Trigger(AnimationConstants.stringHash_ReadyToFire);
    public void TriggerSkillCancel() => Trigger(AnimationConstants.stringHash_SkillCancel);
    public void ChangeBow() => Trigger(AnimationConstants.stringHash_ChangeBow);

    public void SetWeaponType(AnimationWeaponType type, bool needResetAni)
    {
        WeaponType = type;
        TellWeapon(type);
        if (needResetAni) ChangeBow();
        lobby.OrNull()?.PlayAnimation("StandBranch", null, 0);
    }

    /// <summary>Puts the weapon into his hands. Crossbows go into both, and the one that is not used is hidden.</summary>
    public void SetWeaponType(CharacterPartsData partTemplate, PartsAttachment Bow, PartsAttachment CrossbowL, PartsAttachment CrossbowR,
        bool isLobby)
    {
        var type = CharacterConstants.ToAnimationWeaponType(partTemplate.PartsType);
        if (type == AnimationWeaponType.Bow) Bow.Attach(partTemplate);
        else if (type != AnimationWeaponType.None)
        {
            CrossbowL.Attach(partTemplate);
            CrossbowR.Attach(partTemplate);
        }
        SetVisibleBow(type, isLobby, Bow, CrossbowL, CrossbowR);
        SetWeaponType(type, false);
    }

    public void SetVisibleBow(AnimationWeaponType partsType, bool isLobby, PartsAttachment Bow, PartsAttachment CrossbowL,
        PartsAttachment CrossbowR)
    {
        if (partsType == AnimationWeaponType.None) return;
        var both = partsType == AnimationWeaponType.HandCrossbow;
        Bow.PartSkinnedMeshRenderEnable(partsType == AnimationWeaponType.Bow);
        CrossbowL.PartSkinnedMeshRenderEnable(both || partsType != AnimationWeaponType.Bow && !isLobby);
        CrossbowR.PartSkinnedMeshRenderEnable(both || partsType != AnimationWeaponType.Bow && isLobby);
    }

    /// <summary>Told by the clips of shots, just before their end.</summary>
    public void AnimEventBeforeShootEnd()
    {
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        lobby = this.Get<PlayerAnimationLobby>();
        GameManager.I.EvtChangeSceneState += OnSceneState;
    }

    protected override void OnDestroyed()
    {
        if (GameManager.ExistInstance()) GameManager.I.EvtChangeSceneState -= OnSceneState;
    }

    /// <summary>A controller forgets its values while its figure is hidden.</summary>
    protected override void OnEnabled()
    {
        if (lobby) SetWeaponType(WeaponType, false);
    }

    /// <summary>The lobby has controllers of its own, which know nothing of the weapon yet.</summary>
    private void OnSceneState(SceneType scene)
    {
        if (lobby && scene == SceneType.LobbyNew) SetWeaponType(WeaponType, false);
    }
}
