namespace Game.Battle;

/// <summary>Each shot at an opposing rider may count for a mission.</summary>
public sealed partial class ClientBattleController : InGameMissionNotiRpc.Iface
{
    public static BattleMissionCode GetMissionCode(HitType hitType, HitPoint hitPoint) => (hitType, hitPoint) switch
    {
        (_, HitPoint.HorseHead) => BattleMissionCode.VehicleHeadHit,
        (_, HitPoint.HorseBody) => BattleMissionCode.VehicleBodyHit,
        (HitType.None, _) => BattleMissionCode.MissShot,
        (HitType.Hit, _) => BattleMissionCode.CharacterBodyHit,
        (HitType.Knock, _) => BattleMissionCode.CharacterHeadHit,
        (HitType.PvpWeak, _) => BattleMissionCode.WeakHit,
        _ => BattleMissionCode.None,
    };

    /// <summary>The answers to the shots have told it already.</summary>
    public void OnAchieveInGameMission(List<c_InGameMission> missions) { }

    /// <summary>A battle without missions is still a battle: their failure is only logged.</summary>
    private void InitInGameMission()
    {
        if (!roomCache.BattleMode.IsVersus() || BattleTutorial.I.TutorialStart) return;
        BattleAllEvent.EvtBeforeFire -= BattleAllEvent_OnBeforeFire;
        BattleAllEvent.EvtBeforeFire += BattleAllEvent_OnBeforeFire;
        Send(() => InGameMissionUtil.GetInGameMissionList(failure =>
        {
            if (failure is not null && !HasEnded) HandleException(failure);
        }));
    }

    private void BattleAllEvent_OnBeforeFire(c_BattleFiredSkill fired) => Guard(() =>
    {
        if (fired.targetId != roomCache.Enemy?.playerId || InGameMissionUtil.IsAllMissionCompleted()) return;
        if (GetMissionCode(fired.hitType, fired.hitPoint) is var code && code == BattleMissionCode.None) return;
        InGameMissionUtil.SendMissionAction(code, (_, failure) =>
        {
            // A quick second shot can name a mission that the first has just completed: no dialog interrupts the fight for that.
            if (failure is not Orin2Exception && !HasResult && !HasEnded) RpcExceptionHandling.ShowBattleException(failure);
        });
    });
}
