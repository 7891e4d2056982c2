// The calls of a battle: what a player does, and the notices that answer it.
include "Common.thrift"

typedef binary BattleMissionCode
typedef binary RevivalType
typedef binary SkillStatus
typedef binary SpecialBuffEventItem
typedef binary c_BattleFiredBuff
typedef binary c_BattleFiredParts
typedef binary c_BattleFiredSkill
typedef binary c_InGameMission

service BattleRpc {
  oneway void LoadSkill(1: i64 sourceId, 2: i32 skillId)
  oneway void CastSkill(1: i64 sourceId, 2: i64 targetId, 3: i32 skillId, 4: Common.DateTime castTime, 5: i32 castDuration)
  oneway void CastSkillAll(1: i64 sourceId, 2: list<i64> listTargetId, 3: i32 skillId, 4: Common.DateTime castTime, 5: i32 castDuration)
  oneway void FireSkill(1: i64 sourceId, 2: i64 targetId, 3: i32 skillId, 4: Common.DateTime fireTime, 5: i32 extraPullTime,
    6: Common.HitPoint hitPoint, 7: i32 colliderId, 8: i32 arrowCount, 9: bool noGroggyShot)
  oneway void FireSkillAll(1: i64 sourceId, 2: list<i64> listTargetId, 3: i32 skillId, 4: Common.DateTime fireTime, 5: i32 extraPullTime,
    6: Common.HitPoint hitPoint, 7: i32 colliderId)
  oneway void FireSkillOnCost(1: i64 sourceId, 2: i64 targetId, 3: i32 skillId, 4: Common.DateTime fireTime, 5: i32 extraPullTime,
    6: Common.HitPoint hitPoint, 7: i32 colliderId, 8: i32 arrowCount, 9: bool noGroggyShot)
  oneway void GiveBuff(1: i64 sourceId, 2: i64 targetId, 3: i32 buffId, 4: i32 castingRate, 5: Common.HitPoint hitPoint)
  oneway void RemoveBuffById(1: i64 sourceId, 2: i64 targetId, 3: i32 buffId)
  oneway void RemoveBuffByType(1: i64 sourceId, 2: i64 targetId, 3: i32 buffType)
  oneway void UseItem(1: i64 sourceId, 2: i64 targetId, 3: i32 slotId, 4: Common.DateTime useTime, 5: i32 status)
  oneway void UseItemAll(1: i64 sourceId, 2: list<i64> listTargetId, 3: i32 slotId, 4: Common.DateTime useTime)
  oneway void UseItemOnCost(1: i64 sourceId, 2: i64 targetId, 3: i32 slotId, 4: Common.DateTime useTime, 5: i32 status)
  oneway void HitTarget(1: i64 sourceId, 2: c_BattleFiredSkill firedSkill, 3: c_BattleFiredParts firedParts)
  oneway void NotifyPvpSkillCancel(1: i64 sourceId, 2: i64 targetId, 3: i32 skillId)
  oneway void SmartPing(1: i64 sourceId, 2: i32 type, 3: i32 partsIndex)
  oneway void PullingEnd(1: i64 sourceId, 2: i32 pullingPercent)
}

service BattleNotiRpc {
  oneway void OnStart()
  oneway void OnLoadSkill(1: i64 sourceId, 2: i32 skillId)
  oneway void OnCastSkill(1: i64 sourceId, 2: i64 targetId, 3: i32 skillId, 4: Common.DateTime castTime, 5: i32 castDuration)
  oneway void OnCastSkillAll(1: i64 sourceId, 2: list<i64> listTargetId, 3: i32 skillId, 4: Common.DateTime castTime, 5: i32 castDuration)
  oneway void OnGiveBuff(1: i64 sourceId, 2: i64 targetId, 3: i32 buffId, 4: Common.HitPoint hitPoint)
  oneway void OnRemoveBuffById(1: i64 sourceId, 2: i64 targetId, 3: i32 buffId)
  oneway void OnRemoveBuffByType(1: i64 sourceId, 2: i64 targetId, 3: i32 buffType)
  oneway void OnUseItem(1: i64 sourceId, 2: i64 targetId, 3: i32 slotId, 4: Common.DateTime useTime,
    5: Common.c_BattlePlayerStatus playerStatus,
    6: c_BattleFiredSkill firedSkill, 7: Common.c_BattlePlayerSkill playerItem)
  oneway void OnUseItemAll(1: i64 sourceId, 2: list<i64> listTargetId, 3: i32 slotId, 4: Common.DateTime useTime,
    5: list<Common.c_BattlePlayerStatus> listPlayerStatus, 6: list<c_BattleFiredSkill> listFiredSkill,
    7: list<Common.c_BattlePlayerSkill> listPlayerItem)
  oneway void OnHitTarget(1: c_BattleFiredSkill firedSkill, 2: c_BattleFiredParts firedParts)
  oneway void OnChangeMultiSlot(1: list<Common.c_BattleMultiSlot> multiSlotList)
  oneway void OnBattlePlayerKilled(1: i64 skillInstanceId, 2: i64 sourceId, 3: i64 targetId, 4: bool revivable, 5: i32 goldReviveCount,
    6: i32 goldBarReviveCount)
  oneway void OnBattlePlayerDisconnected(1: i64 playerId)
  oneway void OnFireSkillNonParts(1: i64 sourceId, 2: i64 targetId, 3: i32 skillId, 4: Common.DateTime fireTime, 5: i32 extraPullTime,
    6: Common.HitPoint hitPoint, 7: i32 colliderId, 8: Common.HitType hitType, 9: Common.c_BattlePlayerStatus playerStatus,
    10: c_BattleFiredSkill firedSkill,
    11: bool noGroggyShot, 12: Common.c_BattlePlayerSkill playerSkill, 13: bool isBlock)
  oneway void OnFireSkillPveBreakableParts(1: i64 sourceId, 2: i64 targetId, 3: i32 skillId, 4: Common.DateTime fireTime,
    5: i32 extraPullTime,
    6: Common.HitPoint hitPoint, 7: i32 colliderId, 8: Common.HitType hitType, 9: Common.c_BattlePlayerStatus playerStatus,
    10: Common.c_BattlePlayerParts parts,
    11: c_BattleFiredSkill firedSkill, 12: c_BattleFiredParts firedParts, 13: Common.c_BattlePlayerParts weakPoint,
    14: Common.c_BattlePlayerSkill playerSkill)
  oneway void OnFireSkillPveSkillCancel(1: i64 sourceId, 2: i64 targetId, 3: i32 skillId, 4: Common.DateTime fireTime, 5: i32 extraPullTime,
    6: Common.HitPoint hitPoint, 7: i32 colliderId, 8: Common.HitType hitType, 9: Common.c_BattlePlayerStatus playerStatus,
    10: Common.c_BattlePlayerParts parts,
    11: c_BattleFiredSkill firedSkill, 12: c_BattleFiredParts firedParts, 13: Common.c_BattlePlayerSkill playerSkill)
  oneway void OnFireSkillPveWeakPoint(1: i64 sourceId, 2: i64 targetId, 3: i32 skillId, 4: Common.DateTime fireTime, 5: i32 extraPullTime,
    6: Common.HitPoint hitPoint, 7: i32 colliderId, 8: Common.HitType hitType, 9: Common.c_BattlePlayerStatus playerStatus,
    10: Common.c_BattlePlayerParts parts,
    11: c_BattleFiredSkill firedSkill, 12: c_BattleFiredParts firedParts, 13: Common.c_BattlePlayerSkill playerSkill)
  oneway void OnFireSkillPvpWeakPoint(1: i64 sourceId, 2: i64 targetId, 3: i32 skillId, 4: Common.DateTime fireTime, 5: i32 extraPullTime,
    6: Common.HitPoint hitPoint, 7: i32 colliderId, 8: Common.HitType hitType, 9: Common.c_BattlePlayerStatus playerStatus,
    10: Common.c_BattlePlayerPvpWeakPoint weakPoint,
    11: c_BattleFiredSkill firedSkill, 12: bool noGroggyShot, 13: Common.c_BattlePlayerSkill playerSkill, 14: bool isBlock)
  oneway void OnFireSkillM2HTargetOne(1: i64 sourceId, 2: i64 targetId, 3: i32 skillId, 4: Common.DateTime fireTime,
    5: Common.HitPoint hitPoint,
    6: Common.HitType hitType, 7: Common.c_BattlePlayerStatus playerStatus, 8: c_BattleFiredSkill firedSkill)
  oneway void OnFireSkillM2HTargetAll(1: i64 sourceId, 2: list<i64> listTargetId, 3: i32 skillId, 4: Common.DateTime fireTime,
    5: Common.HitPoint hitPoint,
    6: Common.HitType hitType, 7: list<Common.c_BattlePlayerStatus> listPlayerStatus, 8: list<c_BattleFiredSkill> listFiredSkill)
  oneway void OnFireBuff(1: i64 sourceId, 2: i64 targetId, 3: i32 buffId, 4: SkillStatus skillStatus,
    5: Common.c_BattlePlayerStatus playerStatus,
    6: c_BattleFiredBuff firedBuff)
  oneway void OnNotifyPvpSkillCancel(1: i64 sourceId, 2: i64 targetId, 3: i32 skillId)
  oneway void OnSmartPing(1: i64 playerId, 2: i32 type, 3: i32 partsIndex)
  oneway void OnRuleEvtSkillCancelPointCreate()
  oneway void OnRuleEvtSkillCancelPointVanish()
  oneway void OnRuleEvtWeakPointCreate()
  oneway void OnRuleEvtSpecialOptionBuff(1: list<SpecialBuffEventItem> pption)
}

service AINotiRpc {
  oneway void OnPlaySound(1: i32 soundIndex)
  oneway void OnPlayBGM(1: i32 bgmIndex)
  oneway void OnPlaySpeech(1: i32 speechIndex)
  oneway void OnPlayAnimation(1: string animationName)
  oneway void OnVibrate(1: i64 acctId, 2: i32 lengthMs)
  oneway void OnShakeCamera(1: i64 acctId, 2: i32 patternIndex)
  oneway void OnPlayHUDEffect(1: i64 acctId, 2: i32 effectIndex)
  oneway void OnPlayStunAction(1: i64 playerId, 2: i32 loopSec)
  oneway void OnPlayAngryAction(1: i64 playerId)
  oneway void OnChangeMonsterSpeed(1: i64 playerId, 2: i32 percent)
  oneway void OnChangeSkyBox(1: i32 phaseIndex)
  oneway void OnRaidBotRevival(1: i64 playerId, 2: i32 revivalType)
}

service BattleEmoticonRPC {
  void BattleEmoticonBroadcast(1: i64 playerId, 2: i32 emoticonId) throws (1: Common.Orin2Exception Ex)
}

service BattleEmoticonNotiRPC {
  oneway void BattleEmoticonBroadcast(1: i64 sender, 2: i32 emoticonId)
}

struct BattleRevivalResult {
  1: i64 sourceId
  2: Common.c_BattlePlayerStatus status
  3: list<Common.c_BattlePlayerSkill> skills
}

service BattleRevivalRpc {
  void RequestRevival(1: i64 sourceId, 2: RevivalType revivalType) throws (1: Common.Orin2Exception Ex) (offline)
  void RequestGiveUp(1: i64 sourceId) (offline)
  void RequestObserver(1: i64 sourceId) (offline)
}

service BattleRevivalNotiRpc {
  oneway void OnPlayerRevival(1: BattleRevivalResult result)
  oneway void OnPlayerGiveUp(1: i64 sourceId)
  oneway void OnPlayerAllDead(1: i64 skillInstanceId, 2: i32 countDownSec)
}

service InGameMissionRpc {
  list<c_InGameMission> GetMissions(1: i64 playerId) throws (1: Common.Orin2Exception Ex)
  c_InGameMission Action(1: i64 playerId, 2: i32 missionId, 3: BattleMissionCode code, 4: i32 count) throws (1: Common.Orin2Exception Ex)
}

service InGameMissionNotiRpc {
  oneway void OnAchieveInGameMission(1: list<c_InGameMission> missions)
}

// Collects the recordings of battles.
service BroadcastRpc {
  void TransferBegin(1: i64 a_txid, 2: i64 a_when, 3: i32 a_size)
  void TransferData(1: i64 a_txid, 2: binary chunk)
}

service BroadcastNotiRpc {
  oneway void CollectReplayData(1: i64 a_txid)
  oneway void CollectReplayWho(1: i64 a_enemy)
}
