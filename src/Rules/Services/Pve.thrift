// Single-player stages, patrol hunt and boss raids.
include "Common.thrift"

typedef binary BodyType
typedef binary PlayerLook
typedef binary c_BattlePlayer
typedef binary c_BattlePlayerAbility
typedef binary c_BattlePlayerBuff
typedef binary c_BattlePlayerItem
typedef binary c_BattlePlayerSpecialOption
typedef binary c_BattlePlayerVehicle
typedef binary c_BattlePlayerWeapon
typedef binary c_BattleSystemVariable

// Ranks hold one decimal digit per star: 111 is all three.
struct BattlePVESingleStage {
  1: i32 chapterId
  2: i32 stageId
  3: i32 clearRank
  4: i32 clearCount
  5: i32 clearCountToday
}

struct BattlePVESingleChapter {
  1: i32 chapterId
  2: list<BattlePVESingleStage> stages
  3: i32 stageClearCount
  4: bool isFirstReward
  5: bool isLastReward
  6: i32 totalStar
  7: list<i32> getStarStatus
  8: i32 leftMopUpCount
  9: i32 maxMopUpCount
}

struct BattlePVESingleStartData {
  1: i64 battleId
  2: i32 chapterId
  3: i32 stageId
  4: i32 weakPoint
  5: list<c_BattlePlayer> battlePlayerList
  6: list<c_BattlePlayerAbility> battlePlayerAbilityList
  7: list<Common.c_BattlePlayerStatus> battlePlayerStatusList
  8: list<Common.c_BattlePlayerSkill> battlePlayerSkillList
  9: list<c_BattlePlayerBuff> battlePlayerBuffList
  10: list<c_BattlePlayerItem> battlePlayerItemList
  11: list<c_BattlePlayerWeapon> battlePlayerWeaponList
  12: list<c_BattlePlayerVehicle> battlePlayerVehicleList
  13: list<Common.c_BattlePlayerParts> battleBreakablePartsList
  14: c_BattleSystemVariable battleSystemVariable
  15: list<c_BattlePlayerSpecialOption> battlePlayerSpecialOptionList
}

struct BattlePVESingleResult {
  1: BattlePVESingleStage stage
  2: i64 elapsed
  3: i32 rank
  4: i64 goldbar
  5: i32 experience
  6: i32 level
  7: i64 increaseGoldbar
  8: i32 increaseExperience
  9: i32 increaseLevel
  10: i32 itemId
  11: list<Common.vt_PlayerItem> rewards
  12: i32 itemId1
  13: list<Common.vt_PlayerItem> rewards1
  14: i32 itemId2
  15: list<Common.vt_PlayerItem> rewards2
  16: i32 itemId3
  17: list<Common.vt_PlayerItem> rewards3
}

struct BattlePVESingleImmediateEachResult {
  1: i64 increaseGold
  2: i32 increaseExperience
  3: i32 increaseLevel
  4: bool useGoldBuffItem
  5: bool useExperienceBuffItem
  6: bool useItemBuffItem
  7: list<Common.vt_PlayerItem> rewards
  8: list<Common.vt_PlayerItem> destroyedPartsRewards
  9: i32 ImmediateCount
}

struct BattlePVESingleImmediateResult {
  1: BattlePVESingleStage stage
  2: i32 rank
  3: i32 level
  4: i64 gold
  5: i32 experience
  6: i64 totalIncreaseGold
  7: i32 totalIncreaseExperience
  8: list<BattlePVESingleImmediateEachResult> resultList
  9: i32 stageClearCount
}

struct GetChapterStarResult {
  1: bool result
  2: list<Common.vt_PlayerItem> rewards
}

service BattlePVESingleRPC {
  BattlePVESingleStage BattlePVESingleGetLastClearStage() throws (1: Common.Orin2Exception Ex)
  BattlePVESingleChapter BattlePVESingleGetChapter(1: i32 chapterId) throws (1: Common.Orin2Exception Ex)
  BattlePVESingleStartData BattlePVESingleStart(1: i32 chapterId, 2: i32 stageId, 3: list<i32> buffItems, 4: list<i32> consumableItems)
    throws (1: Common.Orin2Exception Ex)
  void BattlePVESingleReady(1: i64 battleId) throws (1: Common.Orin2Exception Ex) (offline)
  BattlePVESingleResult BattlePVESingleEnd(1: i64 battleId, 2: bool isWin, 3: i32 remainHealth, 4: i32 accuracyPercent,
    5: list<Common.c_BattlePlayerParts> monsterParts, 6: list<i32> consumableItems, 7: i64 wholeBattleTime, 8: i32 getStar)
    throws (1: Common.Orin2Exception Ex)
  BattlePVESingleImmediateResult BattlePVESingleImmediateEnd(1: i32 chapterId, 2: i32 stageId, 3: list<i32> buffItems,
    4: i32 immediateCount) throws (1: Common.Orin2Exception Ex)
  list<Common.vt_PlayerItem> BattlePVESingleGetRewardChapter(1: i32 chapterId) throws (1: Common.Orin2Exception Ex)
  Common.vt_PlayerItem BattlePVESingleGetRewardPlayStage(1: i32 chapterId) throws (1: Common.Orin2Exception Ex)
  GetChapterStarResult GetBattlePVEChapterBonus(1: i32 chapterId, 2: i32 level) throws (1: Common.Orin2Exception Ex)
  BattlePVESingleResult BattlePVEApplyMopUp(1: i32 chapterId, 2: i32 stageId) throws (1: Common.Orin2Exception Ex)
}

struct PatrolHuntTask {
  1: i32 patrolHuntId
  2: i32 taskStatus
  3: i32 taskNum
}

struct PatrolHuntDayList {
  1: i32 patrolHuntDay
  2: list<PatrolHuntTask> taskDay
}

struct PatrolHuntInfo {
  1: i32 patrolHuntDay
  2: list<PatrolHuntDayList> taskInfo
  3: i32 patrolHuntScore
  4: list<i32> scoreBonusInfo
}

struct GetPHScoreBonusResult {
  1: bool result
  2: i32 id
  3: list<Common.vt_PlayerItem> rewards
}

service PatrolHuntRpc {
  PatrolHuntInfo GetPatrolHuntInfo()
  bool GetPatrolHuntReward(1: i32 patrolHuntId) throws (1: Common.Orin2Exception Ex)
  GetPHScoreBonusResult GetPatrolHuntScoreBonus(1: i32 id) throws (1: Common.Orin2Exception Ex)
  bool GetPatrolHuntDayReward(1: i32 day) throws (1: Common.Orin2Exception Ex)
}

service PatrolHuntNotiRpc {
  oneway void PatrolHuntInfoChange(1: PatrolHuntInfo info)
}

struct vBossRaidMonster {
  1: i32 raidId
  2: i32 count
  3: i32 remainTime
}

struct vEnterBossRaid {
  1: list<vBossRaidMonster> monsters
  2: i32 LastRaidId
}

struct vEnterBossRaidEx {
  1: list<vBossRaidMonster> monsters
  2: i32 LastRaidId
  3: bool codeRaidOn
}

struct vPrivateBossRaid {
  1: string code
  2: i64 utcExpire
  3: i32 raidId
}

// State: 0 ready, 1 not ready, 2 disconnected.
struct vPrivateRaidUser {
  1: i64 playerId
  2: i64 accountId
  3: i32 level
  4: string playerName
  5: string guildName
  6: i32 profileImage
  7: i32 profileFrame
  8: i32 position
  9: i32 state
  10: BodyType bodytype
  11: PlayerLook playerLook
  12: i32 arenarank
  13: i32 myRank
}

struct vPrivateRaidRoom {
  1: i64 key
  2: string code
  3: i32 raidId
  4: i64 utcExpire
  5: list<vPrivateRaidUser> users
}

struct vNewPrivateRaidRoom {
  1: i64 teamId
  2: i32 raidId
  3: list<vPrivateRaidUser> users
  4: bool isAutoApprove
  5: i32 channelNo
  6: list<vPrivateRaidUser> applyUsers
  7: i32 minArenaLevel
  8: i32 maxArenaLevel
  9: i32 beginGame
}

service BattleBossRaidRPC {
  vEnterBossRaid BattleBossRaidEnter() throws (1: Common.Orin2Exception Ex)
  void BattleBossRaidMatchRequest(1: i32 raidId, 2: list<i32> consumableItems) throws (1: Common.Orin2Exception Ex)
  bool BattleBossRaidMatchRequestCancel() throws (1: Common.Orin2Exception Ex)
  vPrivateBossRaid BattleBossRaidCreatePrivateKey(1: i32 raidId) throws (1: Common.Orin2Exception Ex)
  vPrivateBossRaid BattleBossRaidQueryPrivateCode(1: bool isOwner, 2: string code) throws (1: Common.Orin2Exception Ex)
  vPrivateRaidRoom BattleBossRaidEnterPrivateRequest(1: string code, 2: list<i32> consumableItems) throws (1: Common.Orin2Exception Ex)
  bool BattleBossRaidCancelPrivateRequest(1: string code, 2: i64 roomkey) throws (1: Common.Orin2Exception Ex)
  i64 BattleBossRaidPrivateStart(1: string code, 2: i64 roomkey) throws (1: Common.Orin2Exception Ex)
  bool BattleBossRaidWaitExpire(1: i64 roomkey) throws (1: Common.Orin2Exception Ex)
  vEnterBossRaidEx BattleBossRaidEnterEx() throws (1: Common.Orin2Exception Ex)
  list<vNewPrivateRaidRoom> GetRaidRoomListRequest(1: i32 roomType) throws (1: Common.Orin2Exception Ex)
  bool ApplyEnterRoomRequest(1: i64 teamId, 2: i32 raidId) throws (1: Common.Orin2Exception Ex)
  vNewPrivateRaidRoom CreateRaidRoomRequest(1: i32 raidId) throws (1: Common.Orin2Exception Ex)
  bool KickPlayerOutRaidRoomRequest(1: i64 teamId, 2: i64 playerId) throws (1: Common.Orin2Exception Ex)
  bool ChangeRaidRoomMasterRequest(1: i64 teamId, 2: i64 playerId) throws (1: Common.Orin2Exception Ex)
  bool InviteFriendJoinMyTeam(1: i64 teamId, 2: i64 playerId) throws (1: Common.Orin2Exception Ex)
  vNewPrivateRaidRoom FriendReplyInviteJoinTeam(1: i64 teamId, 2: i32 operation) throws (1: Common.Orin2Exception Ex)
  bool SetRaidRoomConfigRequest(1: bool isAutoApprove) throws (1: Common.Orin2Exception Ex)
  list<vPrivateRaidUser> GetApplyEnterRoomPlayerList() throws (1: Common.Orin2Exception Ex)
  bool ApprovePlayerEnterRoom(1: i64 playerId, 2: i32 operation) throws (1: Common.Orin2Exception Ex)
  bool ClearApplyPlayerList() throws (1: Common.Orin2Exception Ex)
  bool PlayerLeaveRaidRoom() throws (1: Common.Orin2Exception Ex)
  vNewPrivateRaidRoom GetMyTeamInfoRequest() throws (1: Common.Orin2Exception Ex)
  void RaidMatchTeamStartRequest(1: i32 playerNum) throws (1: Common.Orin2Exception Ex)
  void RaidMatchChangePlayerState(1: i32 readyFlag) throws (1: Common.Orin2Exception Ex)
  i64 GetPlayerTeamId() throws (1: Common.Orin2Exception Ex)
  void PlayerLeaveTeamByTeamId(1: i64 teamid) throws (1: Common.Orin2Exception Ex)
}

service BattleBossRaidNotiRPC {
  oneway void BattleBossRaidMatchComplete(1: list<Common.MatchUserInfo> matchUsers, 2: Common.GameRoomConnectionInfo connectionInfo,
    3: i32 environmentId, 4: i32 startPoint)
  oneway void BattleBossRaidJoinUser(1: bool isJoin, 2: list<vPrivateRaidUser> matchUsers)
  oneway void BattleBossRaidPrivateToPublic(1: i64 waitExpire)
  oneway void NotifySomeoneApplyMyTeam()
  oneway void NotifyMyTeamPlayerChange(1: i64 teamId, 2: i32 raidId, 3: list<vPrivateRaidUser> users, 4: bool isAutoApprove)
  oneway void NotifyTeamConfigChange(1: bool isAutoApprove)
  oneway void NotifyInviteFriendJoinTeam(1: i32 raidId, 2: i64 teamId, 3: Common.vt_Player invitePlayer)
  oneway void NotifyFromTeamMessage(1: i32 raidId, 2: i64 teamId, 3: Common.vt_Player invitePlayer, 4: i32 operation)
  oneway void NotifyTeamSendToPlayer(1: i32 operation)
  oneway void NotifyTeamPlayerReadyStatus(1: i64 playerId, 2: i32 readyFlag)
  oneway void NotifyTeamInfoChangeToPlayer(1: i32 teamInfo)
}
