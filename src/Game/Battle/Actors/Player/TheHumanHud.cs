namespace Game.Battle;

/// <summary>
/// The player himself: his arms and weapon in front of the camera, and everything he feels of the battle. His body on the field is
/// another actor, <see cref="TheHumanLocal"/>.
/// </summary>
public abstract partial class TheHumanHud : TheBasePlayer
{
    /// <summary>How long the device shakes for a shot or a blow.</summary>
    private const int JoltMs = 50;
    private const float SlowestRide = 0.4f;

    protected TheHumanHud(c_BattlePlayer battlePlayer)
    {
        PLAYERID = battlePlayer.playerId;
        userSkillCancelTime = l_SystemVariable.GetData<int>("SkillCancelDelay") * 0.001f;
        InitHP(battlePlayer.Ability!.CalcHealth, battlePlayer.Ability.CalcShield);
        Transform = MainCamera.I.Transform;
        makingHud = GameManager.I.StartRoutine(InitHudOnlyBody(battlePlayer));
    }

    /// <summary>Seconds that a fully drawn shot on the mount's head stuns him.</summary>
    public float StunTimeSec { get; set; }

    /// <summary>Seconds from the shot that empties the weapon to the next arrow.</summary>
    public float calcReloadTime { get; protected set; }

    /// <summary>The weapon is drawn. A full shot to the head then leaves him a moment to answer it.</summary>
    protected bool ReadytofireForNogroggy { get; set; }

    /// <summary>Seconds that he is out of his draw when a shot broke it off.</summary>
    protected float userSkillCancelTime { get; }

    protected bool isDead { get; set; }

    /// <summary>The weapon is there: the subclass fits its arrows and its course of a shot to it.</summary>
    protected abstract void InitBowSetting(c_BattlePlayer battlePlayer);

    /// <summary>A special option changed how fast he draws or reloads.</summary>
    public abstract void ChangedReloadtimeOrPullingTime();

    /// <summary>What he was about to shoot stays unshot, and he begins anew.</summary>
    public abstract void BreakOffShot();

    public override void OnBattleStart()
    {
        if (!BattleTutorial.I.TutorialStart) AchievementUtil.UpdateBattleStartAchievement();
        var room = Cache.Room;
        var stun = room.Enemy!.Ability!.CalcStunTime * 0.001f;
        StunTimeSec = Math.Max(0, stun - stun * room.Me!.Ability!.GetStatValueNotMultiplied(StatOption.DecStunTimePer));
    }

    public override void OnBattleStartCutSceneStart() => charHud.Owner.IsActive = false;

    public override void OnBattleStartCutSceneEnd()
    {
        // Hidden arms have forgotten their weapon.
        SetActive(true);
        playerAudio.StartLoopSound(true);
        aniBow.TriggerReadyToFire();
    }

    public override void OnReset() => ResetHud();

    public virtual void ResetHud() => DestroyHud();

    protected void InitUserData(c_BattlePlayer battlePlayer)
    {
        CameraUtil.ApplyCameraParameters(battlePlayer);
        GyroUtil.ApplyGyroParameters(battlePlayer.Status!);
    }

    protected void PlayerRevivalImpl() => playerAudio.StartLoopSound(true);

    /// <summary>The arrow leaves the bow.</summary>
    protected void FireImpl(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetInfo, LinkPoint arrowLinkPoint)
    {
        EffectPlayer.I.StartHUDEffect(WorkaroundUtil.HudShotEffect);
        VibrationUtil.Vibrate(JoltMs);
        var arrow = arrowLinkPoint.LinkedObject!;
        var shooter = ProjectileUtil.CreateShooterInfoFromTransform(hud.Transform, arrowLinkPoint.Transform, arrow.Up, ShooterType.Me);
        ArrowManager.I.CreateArrowToFire(BattlePlayer!.Weapon!.weaponCategory, shooter, targetInfo, firedSkill, arrow);
        var slots = BattleUIManager.BaseScene.SkillSlot;
        slots.StartCoolTime(firedSkill.skillId);
        slots.ActiveSkill(0);
        AchievementUtil.UpdateBattleAchievementCount(firedSkill);
    }
}
