namespace Game.Battle;

/// <summary>Names and small rules that the actors share.</summary>
public static class WorkaroundUtil
{
    public const string HudDangerEffect = "FX_HUD_Danger";
    public const string HudShotEffect = "FX_Normal_Shoot";
    public const string FullZoomOutEffect = "FX_ZoomCompleted";
    public const string FullZoomCenterEffect = "FX_fullzoom";
    public const string RemoteShieldBreakEffect = "FX_Hit_Shield";
    public const string RemoteStunEffect = "FX_Hit_Stun";
    public const string RemoteSpurEffect = "FX_Sprint";
    public const string HudSpurEffect = "FX_HUD_Sprint";
    public const string PvpWeakPointEffect = "FX_weakpvp";
    public const string PvpWeakPointHitEffect = "FX_PvpWeakHit";
    public const string PvpPartsDestroyEffect = "FX_PvpPartsDestroy";
    public const string DissolveEffect = "FX_Dissolve";
    public const string SummonHumanEnemyEffect = "FX_divide";
    public const string BossLightningEffect = "FX_Hit_Lightning";
    public const string BossLightningHudEffect = "FX_HUD_Hit_Lightning";
    public const string EnemyNogroggyShot = "FX_nogroggy_shot";
    public const string NogroggyActive = "FX_HUD_nogroggy_active";
    public const string NogroggyShot = "FX_HUD_nogroggy_shot";

    /// <summary>The end of an effect's name: each size of body has its own variant.</summary>
    public static string GetEffectPostfix(TheBasePlayer.PlayerType playerType) => playerType switch
    {
        TheBasePlayer.PlayerType.PLAYER or TheBasePlayer.PlayerType.MONSTER_A => "_A",
        TheBasePlayer.PlayerType.MONSTER_B => "_B",
        TheBasePlayer.PlayerType.MONSTER_C => "_C",
        TheBasePlayer.PlayerType.MONSTER_D => "_D",
        _ => "",
    };

    /// <summary>Dust of a mount that speeds up.</summary>
    public static string GetVehicleAccelerationEffectName(bool forward) => forward ? "FX_RunSlow" : "FX_RunSlowInv";

    /// <summary>A second finger goes down beside the first.</summary>
    public static bool IsRemoteTouchBegan() => Input.Touches is [_, { Phase: TouchPhase.Began }, ..];

    /// <summary>One of two fingers is lifted.</summary>
    public static bool IsRemoteTouchEnded() =>
        Input.Touches is [{ Phase: TouchPhase.Ended }, _, ..] or [_, { Phase: TouchPhase.Ended }, ..];

    /// <summary>The plain arrow.</summary>
    public static int GetDefaultSkillId() => SkillIds.PlainArrow;

    /// <exception cref="Orin2ClientException">No such skill.</exception>
    public static bool IsAttackingSkill(int skillId) =>
        (l_Skill.Find(skillId) ?? throw new Orin2ClientException($"Exception: No skill Id : id={skillId}")).RangeType != 0;
}
