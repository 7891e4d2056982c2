// Finding opponents, the rooms in which they meet, and the results of their battles.
include "Account.thrift"
include "Common.thrift"
include "Pve.thrift"

typedef binary EMatchingStyle
typedef binary MatchType
typedef binary MatchUserData
typedef binary PvpCountryAffair
typedef binary SummonerGroup
typedef binary UserGameConnectionKeyInfo
typedef binary vv_Accuracy

service PvPMatchRpc {
  void PvPMatchRequest(1: list<i32> consumableItems, 2: string controlId) throws (1: Common.Orin2Exception Ex)
  bool PvPMatchRequestCancel() throws (1: Common.Orin2Exception Ex)
  void PvPMatchPracticeRequest(1: i64 a_txid, 2: i32 a_version, 3: Common.MatchUserInfo enemy)
    throws (1: Common.Orin2Exception Ex)
}

service PvPMatchNotiRpc {
  oneway void PvPMatchCompleteNoti(1: list<Common.MatchUserInfo> userList, 2: i32 mapId, 3: i32 environmentId, 4: i32 startPoint,
    5: list<PvpCountryAffair> affairList, 6: i32 randSeed)
  oneway void PvPMatchCancelNoti(1: i64 accountId)
  oneway void PvPMatchStartNoti(1: Common.GameRoomConnectionInfo connectionInfo)
}

service BattleArenaRPC {
  void BattleArenaMatchRequest(1: list<i32> consumableItems) throws (1: Common.Orin2Exception Ex)
  bool BattleArenaMatchRequestCancel() throws (1: Common.Orin2Exception Ex)
}

service BattleArenaNotiRPC {
  oneway void BattleArenaMatchComplete(1: list<Common.MatchUserInfo> matchUsers, 2: Common.GameRoomConnectionInfo connectionInfo,
    3: i32 environmentId, 4: i32 startPoint)
}

struct PvERoomInfo {
  1: SummonerGroup group
  2: string SummonerName
  3: i32 ModeId
  4: i64 RoomId
}

struct MatchRoomInfo {
  1: Common.ReadyRoomInfo Room
  2: list<Common.MatchUserInfo> UserList
}

struct MatchRoomList {
  1: list<Common.ReadyRoomInfo> RoomList
}

service PvERoomRpc {
  list<PvERoomInfo> PvEMatchRoomList(1: i32 raidId) throws (1: Common.Orin2Exception Ex)
  MatchRoomInfo PvEMatchCreate(1: MatchType matchType, 2: i32 modeId, 3: SummonerGroup group, 4: list<i32> buffItems,
    5: list<i32> consumableItems) throws (1: Common.Orin2Exception Ex)
  MatchRoomInfo PvEMatchJoin(1: i64 matchRoomId, 2: i32 modeId) throws (1: Common.Orin2Exception Ex)
  void PvEMatchQuit() throws (1: Common.Orin2Exception Ex) (offline)
  void PvEMatchReady() throws (1: Common.Orin2Exception Ex)
  void PvEMatchReadyCancel() throws (1: Common.Orin2Exception Ex)
  void PvEMatchStart() throws (1: Common.Orin2Exception Ex)
}

// playerId of the quit notice holds an account id.
service PvERoomNotiRpc {
  oneway void PvEMatchUserJoinNoti(1: Common.MatchUserInfo userInfo)
  oneway void PvEMatchUserQuitNoti(1: i64 playerId)
  oneway void PvEMatchUserReadyNoti(1: i64 accountId)
  oneway void PvEMatchUserUnReadyNoti(1: i64 accountId)
  oneway void PvEMatchStartNoti(1: Common.GameRoomConnectionInfo connectionInfo)
}

service PvERoomServerRpc {
  MatchRoomList PvEMatchRoomList() throws (1: Common.Orin2Exception Ex)
  MatchRoomInfo PvEMatchCreate(1: i64 peerIndex, 2: i64 accountId, 3: MatchType matchType, 4: i32 modeId,
    5: SummonerGroup summonerGroup, 6: MatchUserData data) throws (1: Common.Orin2Exception Ex)
  MatchRoomInfo PvEMatchJoin(1: i64 peerIndex, 2: i64 accountId, 3: i32 matchRoomId, 4: MatchUserData data)
    throws (1: Common.Orin2Exception Ex)
  void PvEMatchQuit(1: i64 accountId) throws (1: Common.Orin2Exception Ex)
  void PvEMatchReady(1: i64 accountId) throws (1: Common.Orin2Exception Ex)
  void PvEMatchReadyCancel(1: i64 accountId) throws (1: Common.Orin2Exception Ex)
  void PvEMatchStart(1: i64 accountId) throws (1: Common.Orin2Exception Ex)
}

service PvERoomServerNotiRpc {
  oneway void PvEMatchUserJoinNoti(1: Common.MatchUserInfo userInfo)
  oneway void PvEMatchUserQuitNoti(1: i64 playerId)
  oneway void PvEMatchUserReadyNoti(1: i64 accountId)
  oneway void PvEMatchUserUnReadyNoti(1: i64 accountId)
  oneway void PvEMatchStartNoti(1: Common.GameRoomConnectionInfo connectionInfo)
}

service FriendlyMatchRpc {
  void FriendlyMatchRequest(1: list<i64> playerIdList, 2: list<i32> consumableItems, 3: bool dontThrowBotException)
    throws (1: Common.Orin2Exception Ex)
  void FriendlyMatchCancel() throws (1: Common.Orin2Exception Ex)
  void FriendlyMatchAccept(1: i64 playerIdRequester, 2: list<i32> consumableItems) throws (1: Common.Orin2Exception Ex)
  void FriendlyMatchReject(1: i64 playerIdRequester) throws (1: Common.Orin2Exception Ex)
}

service FriendlyMatchNotiRpc {
  oneway void FriendlyMatchRequestNoti(1: Common.MatchUserInfo matchUser)
  oneway void FriendlyMatchCancelNoti()
  oneway void FriendlyMatchAcceptNoti(1: Common.MatchUserInfo matchUser)
  oneway void FriendlyMatchRejectNoti(1: i64 errorCode)
}

struct BattleRoomInfo {
  1: i32 ReadyRoomId
  2: string HostandPort
  3: list<UserGameConnectionKeyInfo> playerList
}

struct BattleJoinResult {
  1: i32 modeId
  2: list<Pve.c_BattlePlayer> battlePlayerList
  3: list<Pve.c_BattlePlayerAbility> battlePlayerAbilityList
  4: list<Common.c_BattlePlayerStatus> battlePlayerStatusList
  5: list<Common.c_BattlePlayerSkill> battlePlayerSkillList
  6: list<Pve.c_BattlePlayerBuff> battlePlayerBuffList
  7: list<Pve.c_BattlePlayerItem> battlePlayerItemList
  8: list<Pve.c_BattlePlayerWeapon> battlePlayerWeaponList
  9: list<Pve.c_BattlePlayerVehicle> battlePlayerVehicleList
  10: list<Common.c_BattlePlayerParts> battleBreakablePartsList
  11: list<Common.c_BattleMultiSlot> battleMultiSlotList
  12: list<Common.c_BattlePlayerPvpWeakPoint> battlePlayerPvpWeakPoint
  13: Pve.c_BattleSystemVariable battleSystemVariable
  14: i32 randomPveWeakPoint
  15: list<vv_Accuracy> battlePlayerAccuracyList
  16: i32 startPoint
  17: list<Pve.c_BattlePlayerSpecialOption> battlePlayerSpecialOptionList
}

struct PvPBattleResult {
  1: i64 WinnerAccountId
  2: Common.vt_Account Account
  3: Common.vt_Player Player
  4: Common.vt_Account EnemyAccount
  5: Common.vt_Player EnemyPlayer
  6: list<Common.vt_PlayerItem> RewardItemList
  7: i32 LeaguePoint
  8: i32 MysteriousCrystal
  9: i32 EarnedCharacterExp
  10: i32 EarnedGold
  11: i32 EarnedClearRank
  12: bool IsCharacterLevelUp
  13: bool IsGradeUp
  14: bool isClassUp
  15: i64 SkillInstanceId
  16: i32 EarnedClearRankExp
  17: i32 EarnedClearRankGold
  18: i32 EarnedClearRankCrystal
  19: i32 WinningStreakCount
  20: i32 WinningStreakRewardId
  21: i32 DailyPlayCount
  22: i32 DailyRewardId
  23: i32 EnemyWinningStreakCount
}

struct PvEBattleResult {
  1: i32 WinnerTeamId
  2: i64 elapsed
  3: Common.vt_Account Account
  4: Common.vt_Player Player
  5: list<Common.vt_PlayerItem> RewardItemList
  6: i32 EarnedCharacterExp
  7: list<Common.DiffMoney> EarnedMoney
  8: i32 EarnedClearRank
  9: bool IsCharacterLevelUp
  10: i64 SkillInstanceId
  11: list<Pve.c_BattlePlayer> battlePlayers
  12: list<Common.Buff> buffs
  13: i32 brokenPartsCount
  14: Common.DiffMoney brokenPartEarnedMoney
  15: i32 rewardBoxItemId
}

struct PvEBattleEndRequest {
  1: bool IsWin
  2: i32 playTimeSec
  3: i32 RemainHp
  4: i32 AccuracyPercent
  5: list<Common.c_BattlePlayerParts> MonsterParts
}

struct BattleArenaResult {
  1: Common.vt_Player me
  2: i32 accrueWinCount
  3: bool isWin
  4: bool isTimeOut
  5: i64 elapsed
  6: i32 currentArenaPoint
  7: i32 beforeArenaPoint
  8: i32 bonusArenaPoint
  9: bool isPromotion
  10: bool isRePromotion
  11: bool isLevelUp
  12: list<i32> seasonRewardIds
  13: list<Common.vt_PlayerItem> rewards
  14: i32 earnedExperience
  15: list<Common.DiffMoney> earnedMoney
  16: i32 clearRank
  17: i64 skillInstanceId
  18: i32 winningStreakCount
  19: bool isEnemyBlockWinningStreak
  20: i32 enemyWinningStreakCount
  21: Common.vRivalRankingStateInfo rivalRankingStateInfo
  22: Common.GetTimeBoxResult RewardBox
  23: bool preSeason
  24: Common.DateTime preSeasonRemainTime
  25: list<Common.Buff> buffs
  26: list<Common.Extra> Extras
  27: Common.vt_Profile enemy
  28: bool bot
  29: i32 enemyArenaPoint
  30: Common.ItemSubCategory enemyWeaponType
  31: i32 nationalWinCount
  32: i32 totalCount
  33: i32 hitCount
  34: i32 BuffedCharacterExp
  35: list<Common.DiffMoney> BuffedMoney
  36: EMatchingStyle matchStyle
  37: i32 enemyGuildCoin
  38: i32 itemId
  39: list<Common.vt_PlayerItem> newRankrewards
}

service BattleRoomRpc {
  BattleJoinResult Join(1: i64 playerId, 2: i64 roomNo) throws (1: Common.Orin2Exception Ex)
  void Ready(1: i64 playerId) throws (1: Common.Orin2Exception Ex)
  Common.DateTime Ping(1: Common.DateTime time) throws (1: Common.Orin2Exception Ex)
  void LoadingKeepAlive() throws (1: Common.Orin2Exception Ex) (offline)
  void PvEBattleEnd(1: PvEBattleEndRequest endRequest) throws (1: Common.Orin2Exception Ex) (offline)
}

service BattleRoomNotiRpc {
  oneway void OnAllReady()
  oneway void OnPvPBattleEnd(1: bool isWin)
  oneway void OnPvEBattleEnd(1: bool isWin)
  oneway void OnPvPBattleResult(1: PvPBattleResult result)
  oneway void OnPvEBattleResult(1: PvEBattleResult result)
  oneway void OnBattleArenaResult(1: BattleArenaResult result)
  oneway void OnPvPBattleEndEx01(1: bool isWin, 2: i64 tid)
  oneway void OnPvEBattleEndEx01(1: bool isWin, 2: i64 tid)
  oneway void OnNoContest()
  oneway void OnPracticeBattleResult(1: BattleArenaResult result, 2: Account.LastBattleStatisticsInfo logs)
}
