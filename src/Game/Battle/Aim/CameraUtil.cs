namespace Game.Battle;

/// <summary>What the player's eyes feel: the zoom of his weapon, blows, and a hand that gets tired.</summary>
public static class CameraUtil
{
    private const float FieldOfView = 50;

    public static void ApplyCameraParameters(c_BattlePlayer battlePlayer)
    {
        var weapon = battlePlayer.Weapon!;
        var pulling = TimeWithOptions(battlePlayer.Ability!.CalcPullingTime, SpOptEffectFunc.PullingTime, battlePlayer.playerId);
        CameraEffect.I.Initialize(FieldOfView, weapon.MaxAimFOV, pulling, weapon.ZoomOutSpeed * 0.001f);

        var recoil = RecoilWeapon.I;
        recoil.RecoilAngle = weapon.RecoilAngle;
        recoil.RecoilTime = weapon.RecoilTimeMSec * 0.001f;
        recoil.RecoverTime = weapon.RecoverTimeMSec * 0.001f;
        recoil.RecoilDirection = (RecoilWeapon.Direction)weapon.RecoilDirect;
        recoil.RecoilStability = 0;
    }

    /// <summary>
    /// Seconds that drawing or reloading takes with the player's special options; whole milliseconds, as the rules count.
    /// </summary>
    public static float TimeWithOptions(int milliseconds, SpOptEffectFunc function, long playerId) =>
        (milliseconds + milliseconds * SpOptUtility.GetAllPercent(function, playerId, Cache.Room) / 100) * 0.001f;

    /// <param name="aimCancelAngle">How far a full shot to the head throws the aim up.</param>
    /// <param name="timeLimit">How long a full shot to the mount's head shakes.</param>
    public static void StartImpactEffect(c_BattleFiredSkill firedSkill, int aimCancelAngle, int aimCancelTime, float timeLimit)
    {
        if (!MainCamera.I.camera.IsOn) return;
        var hitPoint = firedSkill.isFullShot ? firedSkill.hitPoint : HitPoint.Body;
        if (hitPoint == HitPoint.Head) CameraEffect.I.StartShakeEx(ShakeStyle.KnockBack, aimCancelAngle, aimCancelTime, 0);
        else if (hitPoint == HitPoint.HorseHead) CameraEffect.I.StartShakeEx(ShakeStyle.HorseHit, 0, 0, timeLimit);
        else CameraEffect.I.StartShakeEx(ShakeStyle.BodyHit, 0, 0, 0);
    }

    public static void StartCameraShakeBody() => CameraEffect.I.StartShake(ShakeStyle.BodyHit);

    public static void StartUnstableAimEffect(float duration) =>
        CameraEffect.I.StartShake(ShakeStyle.UnstableAim, timeLimitScale: duration);

    public static void StopUnstableAimEffect() => CameraEffect.I.StopUnstableShake();

    /// <summary>The crosshair jumps away from whoever struck.</summary>
    /// <exception cref="Orin2ClientException">The source is no enemy.</exception>
    public static void StartBounceCrosshairs(long sourceId) =>
        CrosshairsPosition.I.StartBounce(PlayerManager.I.GetEnemySurely(sourceId).Creature!.Transform);

    public static void EnableDepthOfField(bool enable) => DepthOfField().OrNull()?.SetEnable(enable);

    public static void StartDepthOfField(BattleMode battleMode) => DepthOfField().OrNull()?.StartDofEffect(battleMode);

    public static void ShowLetterBoxCameraView(bool show)
    {
        if (show) CutSceneCamera().ShowLetterBoxView();
        else CutSceneCamera().HideLetterBoxView();
    }

    /// <summary>The last look at whoever has won.</summary>
    public static void EndCutSceneZoomIn(long sourceId, Action? onDone) => CutSceneCamera().DoZoomIn(sourceId, onDone);

    private static DepthOfFieldSettings? DepthOfField()
    {
        var settings = MainCamera.I.Get<DepthOfFieldSettings>();
        if (!settings) BattleLog.LogError("Failed to GetComponent<DepthOfFieldSettings>() from MainCamera");
        return settings;
    }

    private static CutSceneCameraController CutSceneCamera() =>
        MainCamera.I.Get<CutSceneCameraController>().OrNull()
        ?? throw new Orin2ClientException("LetterBoxView is null, check camera compoent.");
}
