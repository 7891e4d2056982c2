namespace Game.Battle;

/// <summary>Extra effects of equipment: they begin, tick and end, and some show when an arrow lands.</summary>
public sealed partial class ClientBattleController
{
    /// <summary>Some options begin with every hit or draw. One that comes back within so many seconds is not told again.</summary>
    private const float KnownSeconds = 10;

    private readonly Dictionary<(long PlayerId, int SpecialId), double> optionStarts = [];

    public void OnRuleEvtSpecialOptionBuff(List<SpecialBuffEventItem> pption) => Hear(() =>
    {
        foreach (var change in pption ?? []) Apply(change);
    });

    private void Apply(SpecialBuffEventItem change)
    {
        var (option, status) = (change.Option, change.Status);
        SyncBattlePlayerStatus(status);
        roomCache.BattleFiredSpecialOption.Upsert(option, row =>
            row.PlayerID == option.PlayerID && row.SpecialID == option.SpecialID && row.Effect.EffectID == option.Effect.EffectID);
        var isShieldBreak = change.ShieldDamage != 0 && status.shield == 0;
        Scene.OnSpecialOption(option, change.State, option.PlayerID,
            status.health, change.HealthDamage, status.shield, change.ShieldDamage, isShieldBreak);
        if (isShieldBreak) roomCache.TryEnablePvpWeakPoint(option.PlayerID);
        if (roomCache.IsMe(option.PlayerID)) ChangeMyTimes(option, change.State);
        if (change.State == SpOptState.Start) Start(option);
        if (change.State == SpOptState.End)
        {
            if (!ActsAtOnce(option)) SpOptEffectUtility.I.StopEffect(option.SpecialID, option.PlayerID);
        }
        else if (change.State != SpOptState.None)
            PlayerManager.I.GetPlayerSurely(option.PlayerID)
                .OnSpecialOption(status.health, change.HealthDamage, status.shield, change.ShieldDamage, isShieldBreak);
    }

    /// <summary>Its end comes with its start, and would take the effect away before it is seen.</summary>
    private static bool ActsAtOnce(c_BattleFiredSpecialOption option) =>
        option.CycleType is SpOptCycleType.GainHP or SpOptCycleType.GainShield or SpOptCycleType.SkillCooltimeReduce;

    private void Start(c_BattleFiredSpecialOption option)
    {
        var key = (option.PlayerID, option.SpecialID);
        var isKnown = optionStarts.TryGetValue(key, out var last) && Clock.Now - last < KnownSeconds;
        optionStarts[key] = Clock.Now;
        if (isKnown)
        {
            SpOptEffectUtility.I.HoldEffect(option.SpecialID, option.PlayerID);
            return;
        }
        Scene.AnnounceOption(option);
        ShowStart(option);
    }

    private void ChangeMyTimes(c_BattleFiredSpecialOption option, SpOptState state)
    {
        switch (option.Effect.EffectFunc, state)
        {
            case (SpOptEffectFunc.CoolTime, SpOptState.Start):
                Scene.SkillSlot.ReduceCoolTime(option.Effect.Value);
                break;
            case (SpOptEffectFunc.PullingTime or SpOptEffectFunc.ReloadTime, SpOptState.Start or SpOptState.End):
                (PlayerManager.I.GetPlayerSurely(option.PlayerID) as TheHumanHud)?.ChangedReloadtimeOrPullingTime();
                break;
        }
    }

    private void ShowStart(c_BattleFiredSpecialOption option)
    {
        if (SpOptEffectUtility.TriggerOf(option.SpecialID) is not { } row) return;
        var (isMine, isHeld) = (roomCache.IsMe(option.PlayerID), option.Effect.EffectFunc == SpOptEffectFunc.AttackPropTime);
        // The order counts: of one shot's effects only the first is shown.
        if (isHeld && !isMine) ShowOption(option.SpecialID, option.PlayerID, option.RecentSkillInstanceId, [], [row.EnemyPullingEnd3D]);
        ShowOption(option.SpecialID, option.PlayerID, option.RecentSkillInstanceId,
            isMine ? [isHeld ? row.PullingEndHUD : "", row.ShotHUD, row.UseSkillHUD, row.UseItemHUD]
                : [row.EnemyShotHUD, row.EnemyUseSkillHUD, row.EnemyUseItemHUD],
            isMine ? [row.Shot3D, row.UseSkill3D, row.UseItem3D] : [row.EnemyShot3D, row.EnemyUseSkill3D, row.EnemyUseItem3D]);
    }

    /// <summary>The shot takes along the options that it has set off.</summary>
    private void AttachSpecialOptions(ArrowTargetInfo target) => target.ListSpecialOptionID.AddRange(
        from fired in target.FiredSkillList
        from option in roomCache.BattleFiredSpecialOption
        where option.RecentSkillInstanceId == fired.skillInstanceId && option.IsNeedToShowEffect
        select option.SpecialID);

    private void ShowLanding(int specialId, c_BattleFiredSkill fired)
    {
        roomCache.BattleFiredSpecialOption.Find(option => option.SpecialID == specialId)?.IsNeedToShowEffect = false;
        if (SpOptEffectUtility.TriggerOf(specialId) is not { } row) return;
        var (hud, body) = (roomCache.IsMe(fired.sourceId), fired.hitPoint.IsMissed()) switch
        {
            (true, true) => (row.MissHud, row.Miss3D),
            (true, false) => (row.HitHud, row.Hit3D),
            (false, true) => (row.EnemyMissHud, row.EnemyMiss3D),
            (false, false) => (row.EnemyHitHud, row.EnemyHit3D),
        };
        ShowOption(specialId, fired.sourceId, fired.skillInstanceId, [hud], [roomCache.IsAlly(fired.sourceId) ? hud : body]);
    }

    /// <param name="onBody">The player does not see himself: his own show on his opponent.</param>
    private void ShowOption(int specialId, long ownerId, long skillInstanceId, string[] onHud, string[] onBody)
    {
        if (!roomCache.IsAlly(ownerId))
            foreach (var name in onHud) SpOptEffectUtility.I.PlayHudEffect(name, specialId, ownerId, skillInstanceId);
        var actor = PlayerManager.I.GetPlayerSurely(roomCache.IsMe(ownerId) ? roomCache.Enemy!.playerId : ownerId);
        foreach (var name in onBody)
        {
            actor.SpecialOptionEffect(name, specialId, ownerId, skillInstanceId);
            CloneOf(actor.PLAYERID)?.SpecialOptionEffect(name, specialId, ownerId, skillInstanceId);
        }
    }
}
