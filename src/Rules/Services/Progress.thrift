// Achievements, events, attendance and quests.
include "Common.thrift"
include "Economy.thrift"

typedef binary vt_Attendance
typedef binary vv_Achievement
typedef binary vv_AchievementDaily
typedef binary vv_AchievementEvent
typedef binary vv_EventElement
typedef binary vv_Quest

service AchievementRpc {
  i32 Action(1: i32 code, 2: i32 count) throws (1: Common.Orin2Exception Ex)
  list<i32> ActionList(1: list<i32> codeList, 2: list<i32> countList) throws (1: Common.Orin2Exception Ex)
  list<vv_Achievement> GetAccrueAchievements() throws (1: Common.Orin2Exception Ex)
  list<vv_AchievementDaily> GetDailyAchievements() throws (1: Common.Orin2Exception Ex)
  Common.vt_Account Compensate(1: i32 achieveId) throws (1: Common.Orin2Exception Ex)
  i32 CompletedCount(1: i32 type) throws (1: Common.Orin2Exception Ex)
  list<vv_Achievement> GetPassAccrueAchievements() throws (1: Common.Orin2Exception Ex)
  list<vv_AchievementDaily> GetPassDailyAchievements() throws (1: Common.Orin2Exception Ex)
  list<vv_AchievementDaily> GetPassWeekAchievements() throws (1: Common.Orin2Exception Ex)
  Common.vt_Account CompensateList(1: list<i32> achieveId) throws (1: Common.Orin2Exception Ex)
  void ReportBattleData(1: i64 weaponId, 2: list<string> shootTimeList) throws (1: Common.Orin2Exception Ex) (offline)
}

struct EventResult {
  1: vv_EventElement eventElement
  2: list<Common.vt_PlayerItem> rewardItems
  3: bool hasReward
  4: i32 rewardCount
}

service EventAchievementRpc {
  list<vv_AchievementEvent> GetAchieveEventList(1: i64 evtid) throws (1: Common.Orin2Exception Ex) (offline)
  i64 CompensateAchieveEvent(1: i64 evtid, 2: i32 achieveId) throws (1: Common.Orin2Exception Ex)
  list<vv_EventElement> GetEventList() throws (1: Common.Orin2Exception Ex) (offline)
  EventResult ActionEvent(1: i64 eventId, 2: string jsonParam) throws (1: Common.Orin2Exception Ex)
  list<Economy.ShopProduct> GetEventProductDisplays(1: i64 eventId) throws (1: Common.Orin2Exception Ex) (offline)
  list<vv_EventElement> GetEventBuffList() throws (1: Common.Orin2Exception Ex)
  i64 CompensateAchieveEventList(1: i64 evtid, 2: list<i32> achieveId) throws (1: Common.Orin2Exception Ex)
}

service EventAchievementNoti {
  oneway void EventReflesh(1: EventResult result)
}

struct AttendanceReward {
  1: i32 AttendanceMasterId
  2: Common.vt_PlayerItem Reward
}

service AttendanceRpc {
  Common.DateTime CheckTime() throws (1: Common.Orin2Exception Ex)
  list<vt_Attendance> GetAttendanceList() throws (1: Common.Orin2Exception Ex)
  Common.vt_PlayerItem GetAttendanceReward() throws (1: Common.Orin2Exception Ex)
  list<AttendanceReward> ClaimAttendanceReward() throws (1: Common.Orin2Exception Ex)
}

service QuestRpc {
  void QuestAction(1: i32 code, 2: i32 count) throws (1: Common.Orin2Exception Ex)
  list<vv_Quest> GetQuests() throws (1: Common.Orin2Exception Ex)
  Common.vt_Account QuestCompensate(1: i32 questId) throws (1: Common.Orin2Exception Ex)
}
