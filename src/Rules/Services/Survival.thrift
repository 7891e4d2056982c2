// The survival mode and the arena with its rankings.
include "Common.thrift"
include "Room.thrift"

typedef binary ESurvivalToastMsg
typedef binary ESurvivialMatchRequestType
typedef binary ESurvivialResultType
typedef binary SurvivalBattleStartRequestResult
typedef binary SurvivalUserData
typedef binary SurviveRewardType
typedef binary vv_ArenaAchievement

// Times of survival records are counted in 100 nanoseconds.
struct SurvivalBattleInfo {
  1: i32 highRank
  2: i32 highKillCnt
  3: i64 highSurvivedRecord
  4: i32 joinCnt
  5: i32 winCnt
  6: i32 topSurvivalCnt
  7: i32 accureKillCnt
  8: i32 deathCnt
  9: i64 accureSurviveRecord
  10: i32 runawayCnt
  11: i32 chaseCnt
}

struct vSurviveRewardItem {
  1: i32 id
  2: i32 curRecvCnt
}

struct vSurviveReward {
  1: i64 value
  2: list<vSurviveRewardItem> rewards
  3: bool isOpenAlterReward
}

struct vSurviveRewardPage {
  1: vSurviveReward rankReward
  2: vSurviveReward killReward
  3: vSurviveReward recordReward
  4: vSurviveReward pointReward
}

struct vSurvivalDetailInfo {
  1: Common.vt_Profile profile
  2: i32 equipSet
  3: SurvivalBattleInfo seasonInfo
  4: SurvivalBattleInfo accureInfo
  5: i32 curRank
  6: i32 score
  7: vSurviveRewardPage rewardPage
  8: Common.SkillPage skillPage
  9: Common.DateTime seasonOffDate
}

struct vSurviveRentGear {
  1: i32 gearSet
  2: Common.DateTime expireDate
}

struct vSurvivalRentGearInfo {
  1: i32 curGearSet
  2: list<vSurviveRentGear> gearSetList
}

struct vSurviveItemInfo {
  1: i32 SetNo
  2: Common.DateTime ExpireDate
}

struct vSurviveWeekLimitRow {
  1: i32 dayOfWeek
  2: i32 limitdayType
  3: i32 nameId
}

struct vSurviveWeekLimitInfo {
  1: list<vSurviveWeekLimitRow> rowList
}

service SurvivalLobbyRpc {
  vSurvivalDetailInfo GetDetailPage() throws (1: Common.Orin2Exception Ex)
  vSurvivalRentGearInfo GetRentGearInfo() throws (1: Common.Orin2Exception Ex)
  vSurvivalRentGearInfo SetCurRentGearSet(1: i32 _setNo) throws (1: Common.Orin2Exception Ex)
  vSurvivalRentGearInfo BuyRentGearSet(1: i32 _setNo) throws (1: Common.Orin2Exception Ex)
  vSurviveRewardPage BuySurvivalAlterReweardOpen(1: SurviveRewardType _rType) throws (1: Common.Orin2Exception Ex)
  Common.SkillPage GetSkillPage() throws (1: Common.Orin2Exception Ex)
  void SaveSkillStat(1: Common.vt_StatOption _option) throws (1: Common.Orin2Exception Ex)
  Common.SaveSkillPageResult SaveSkillStatPage(1: Common.SkillPage page) throws (1: Common.Orin2Exception Ex)
  void SetUsableSkillStat(1: Common.vt_StatOption skill) throws (1: Common.Orin2Exception Ex)
  void ClearSkillStatPage() throws (1: Common.Orin2Exception Ex)
  void RecvReward(1: i32 type, 2: i32 rewardId) throws (1: Common.Orin2Exception Ex)
  void MatchRequest(1: list<i32> consumableItems) throws (1: Common.Orin2Exception Ex)
  void MatchRequestCancel() throws (1: Common.Orin2Exception Ex) (offline)
}

// Gsk is the session key of the connection: it is never logged.
struct SurviveRoomConnectionInfo {
  1: string Ip
  2: i32 Port
  3: i64 Gsk
  4: i64 matchNo
}

struct SurviveRoom {
  1: Common.ReadyRoomInfo Room
  2: list<Common.MatchUserInfo> UserInfoList
  3: Common.DateTime SurvivalBattleStartDate
  4: i32 MaxUserLimit
}

service SurvivalNotiRPC {
  oneway void SurviveMatchComplete(1: list<Common.vt_Profile> matchUsers, 2: SurviveRoomConnectionInfo cInfo)
  oneway void SurviveUserMatchJoin(1: Common.vt_Profile matchUser)
  oneway void SurviveUserMatchOut(1: i64 playerId)
  oneway void SurviveUserMatchExpired()
  oneway void SurviveUserMatchCountDownFirst(1: Common.DateTime startDate)
  oneway void SurviveUserMatchCountDownSecond()
}

service SurvivalBattleRoomRPC {
  SurvivalBattleStartRequestResult BattleStartRequset(1: i64 matchNo, 2: i64 playerId) throws (1: Common.Orin2Exception Ex)
  Room.BattleJoinResult SurvivalBattleJoin(1: i64 playerId, 2: i64 roomNo) throws (1: Common.Orin2Exception Ex)
  void SurvivalBattleReady(1: i64 playerId) throws (1: Common.Orin2Exception Ex)
  void SurvivalBattleRunaway() throws (1: Common.Orin2Exception Ex)
  void SurvivalResultChoice(1: i32 choiceType, 2: i32 itemId) throws (1: Common.Orin2Exception Ex)
  Common.DateTime SurvivalBattlePing(1: Common.DateTime time) throws (1: Common.Orin2Exception Ex)
  void SurvivalBattleLoadingKeepAlive() throws (1: Common.Orin2Exception Ex)
}

struct BattleSurvivalMessage {
  1: ESurvivalToastMsg msgType
  2: i32 remainMember
  3: string senderName
  4: string targetName
}

struct BattleSurvivalResult {
  1: i64 playerId
  2: i32 killCount
  3: i32 rank
  4: i64 skillInstanceId
  5: i64 enemyPlayerId
  6: list<Common.vt_PlayerItem> rewardItemList
  7: list<Common.vt_PlayerItem> rootableItemList
  8: i64 battleDuration
  9: i64 surviveAccureTime
  10: ESurvivialResultType ResultType
  11: i64 getPoints
}

service BattleSurvivalNotiRPC {
  oneway void SurviveBattleStart(1: SurvivalUserData battleUser, 2: ESurvivialMatchRequestType reqType, 3: i32 battleNo, 4: i32 mapId,
    5: i32 environmentId, 6: i32 startPoint)
  oneway void SurviveBattleToastMsg(1: BattleSurvivalMessage battleMessage)
  oneway void SurvivalMatchResult(1: BattleSurvivalResult result)
  oneway void OnChoiceFinish()
}

service BattleSurvivalRoomNotiRpc {
  oneway void OnAllReady()
  oneway void OnSurvivalBattleEnd(1: bool isWin)
  oneway void OnSurvivalBattleResult(1: BattleSurvivalResult result)
  oneway void OnSurvivalRunawayCastingStart(1: Common.DateTime castCompleteData)
  oneway void OnSurvivalBattleRunawayStart(1: i64 playeId, 2: Common.DateTime successDate)
  oneway void OnSurvivalBattleRunawaySuccess(1: i64 playeId)
  oneway void OnSurvivalBattleEndEx01(1: bool isWin, 2: i64 roomNo)
  oneway void OnNoContest()
}

struct vArenaInfo {
  1: Common.vRivalRankingStateInfo rivalRankingInfo
  2: i32 arenaPoint
  3: bool preSeason
  4: Common.DateTime preSeasonRemainTime
  5: i32 continuityWinCount
  6: bool longestContinuityWinCount
  7: i32 globalRanking
  8: i32 localRanking
  9: i32 nationScore
  10: i32 myNationScore
  11: i32 mySurviveScore
  12: i32 extraArenaStar
}

struct vArenaRanking {
  1: Common.vt_Profile profile
  2: i32 level
  3: i32 ranking
  4: i32 point
}

struct vArenaRankingInfo {
  1: i32 globalRanking
  2: i32 localRanking
  3: i32 globalAccureRanking
  4: i32 arenaAccurePoint
  5: i32 globalPrevRanking
  6: i32 arenaPrevPoint
  7: i32 nationRanking
  8: i32 surviveRanking
}

struct vEnterArena {
  1: i32 arenaPoint
  2: i32 arenaRank
  3: i32 duration
  4: i32 winCount
  5: i32 continuityWinCount
  6: i32 topArenaPoint
  7: i32 globalRanking
  8: i32 localRanking
  9: i32 dailyTotalCount
  10: list<i32> dailyRewardReceivedIds
  11: bool preSeason
  12: bool newSeason
  13: i32 globalAccureRanking
  14: i32 globalPrevRanking
  15: i32 arenaPrevPoint
  16: i32 arenaAccurePoint
}

struct vNationRanking {
  1: string NationCode
  2: i32 ranking
  3: i32 point
}

struct vNationRankingInfo {
  1: list<vNationRanking> rankings
  2: vNationRanking myRank
}

struct vRewardArenaAccure {
  1: i32 accureWinCount
  2: i32 seasonRemainTime
  3: list<vv_ArenaAchievement> achievements
}

struct vRewardArenaStreak {
  1: i32 continuityWinCount
  2: i64 seasonRemainTime
  3: list<vv_ArenaAchievement> achievements
}

struct vRewardArenaRanking {
  1: i32 globalRanking
  2: i32 localRanking
  3: i32 rankRewardId
  4: i32 arenaPoint
  5: i32 nationalAthlete
  6: i32 nationRanking
}

struct vRivalRanking {
  1: Common.vt_Profile profile
  2: i32 rank
  3: i32 totalArenaPoint
}

struct vRivalRankingInfo {
  1: Common.vRivalRankingStateInfo stateInfo
  2: list<vRivalRanking> rivalRankings
}

struct vSurvivalRanking {
  1: Common.vt_Profile profile
  2: i32 level
  3: i32 ranking
  4: i32 point
}

struct vSurvivalRankInfo {
  1: Common.vt_Profile profile
  2: i32 level
  3: i32 ranking
  4: i32 point
}

struct vSurviveRanking {
  1: vSurvivalRanking stateInfo
  2: list<vSurvivalRanking> rivalRankings
}

struct vWeaponRankingInfo {
  1: list<vArenaRanking> rankings
  2: vArenaRanking myRank
}

service ArenaRPC {
  vEnterArena EnterArena() throws (1: Common.Orin2Exception Ex)
  i32 RequestDailyReward(1: i32 dailyAchievementId) throws (1: Common.Orin2Exception Ex)
  vRewardArenaStreak GetRewardArenaStreak() throws (1: Common.Orin2Exception Ex)
  vRewardArenaAccure GetRewardArenaAccure() throws (1: Common.Orin2Exception Ex)
  vRewardArenaRanking RequestRankReward() throws (1: Common.Orin2Exception Ex)
  list<vArenaRanking> GetRankings(1: i32 offset, 2: i32 count, 3: bool passed, 4: bool accure, 5: bool local)
    throws (1: Common.Orin2Exception Ex)
  vRivalRankingInfo GetRivalRankingInfo() throws (1: Common.Orin2Exception Ex)
  vArenaInfo GetArenaInfo() throws (1: Common.Orin2Exception Ex)
  vArenaRankingInfo GetArenaRankingInfo()
  vWeaponRankingInfo GetWeaponRankings(1: i32 offset, 2: i32 count, 3: bool passed, 4: bool local, 5: Common.ItemSubCategory weapon)
    throws (1: Common.Orin2Exception Ex)
  list<vArenaRanking> GetNationalRankings(1: i32 offset, 2: i32 count) throws (1: Common.Orin2Exception Ex)
  list<vArenaRanking> GetNationalWeaponRankings(1: i32 offset, 2: i32 count, 3: Common.ItemSubCategory weapon)
    throws (1: Common.Orin2Exception Ex)
  vNationRankingInfo GetNationRankings(1: i32 offset, 2: i32 count) throws (1: Common.Orin2Exception Ex)
  list<vSurvivalRanking> GetSurvivalRankings(1: i32 offset, 2: i32 count) throws (1: Common.Orin2Exception Ex)
  vSurviveRanking GetSurviveRanking(1: i32 offset, 2: i32 count) throws (1: Common.Orin2Exception Ex)
}
