// Calls of game masters and of development clients. Whether the caller may make them is the server's to check.
include "Common.thrift"

service GmRpc {
  i64 GmGetAccountId(1: string nick) throws (1: Common.Orin2Exception Ex)
  void GmSetBotMatchingData(1: i64 accountid, 2: bool on, 3: i64 target, 4: string aicontrol, 5: string aiaccuracy)
    throws (1: Common.Orin2Exception Ex)
  void GmClearPresence(1: i64 accountid) throws (1: Common.Orin2Exception Ex)
  void GmFinishedTutorial(1: i64 accountid, 2: bool on) throws (1: Common.Orin2Exception Ex)
  i64 GmSendCommand(1: i64 commandid, 2: i64 value1, 3: i64 value2, 4: i64 value3, 5: i64 value4, 6: i64 value5)
    throws (1: Common.Orin2Exception Ex)
}

struct CheatItem {
  1: i32 itemId
  2: i32 count
}

struct CheatGoods {
  1: i32 gold
  2: i32 cash
  3: i32 honor
}

service CheatRpc {
  void SendCheatItem(1: list<CheatItem> itemList) throws (1: Common.Orin2Exception Ex)
  void SendCheatGoods(1: CheatGoods goods) throws (1: Common.Orin2Exception Ex)
  void SendCheatArenaPoint(1: i32 arenaPoint) throws (1: Common.Orin2Exception Ex)
  void SendCheatChangeLevel(1: i32 level) throws (1: Common.Orin2Exception Ex)
  void SendCheatOpenStage() throws (1: Common.Orin2Exception Ex)
  void SendCheatCloseStage() throws (1: Common.Orin2Exception Ex)
  void SendCheatResetAccount() throws (1: Common.Orin2Exception Ex)
  void SendCheatTestMatching(1: bool on) throws (1: Common.Orin2Exception Ex)
  void SendCheatClearStage(1: i32 chapter, 2: i32 stage, 3: i32 clearRank) throws (1: Common.Orin2Exception Ex)
  void SendCheatGuildExp(1: i32 level, 2: i32 exp) throws (1: Common.Orin2Exception Ex)
  void SendCheatGuildMoney(1: i32 moneyCount) throws (1: Common.Orin2Exception Ex)
  void SendCheatItemEnchant(1: i32 itemId, 2: i32 level, 3: i32 exp) throws (1: Common.Orin2Exception Ex)
  void SendCheatSpecialItem(1: i32 itemId, 2: i32 value) throws (1: Common.Orin2Exception Ex)
  void SendCheatClearStat() throws (1: Common.Orin2Exception Ex)
  void SendCheatArenaWinninStreak(1: i32 count) throws (1: Common.Orin2Exception Ex)
  void SendCheatArenaWinCount(1: i32 count) throws (1: Common.Orin2Exception Ex)
  void SendCheatCharacterExp(1: i32 count) throws (1: Common.Orin2Exception Ex)
  void SendCheatArenaToken(1: i32 count) throws (1: Common.Orin2Exception Ex)
  void SendCheatArenaTotalPoint(1: i32 point) throws (1: Common.Orin2Exception Ex)
  void SendCheatRivalRankingResult(1: i32 rank) throws (1: Common.Orin2Exception Ex)
  void SendCheatTimeBoxCount(1: i32 arena, 2: i32 star) throws (1: Common.Orin2Exception Ex)
  void SendCheatClearTutorial() throws (1: Common.Orin2Exception Ex)
  void SendCheatBotMatching(1: bool on, 2: bool mirror, 3: i64 targetplayer, 4: string aicontrol, 5: string aiaccuracy)
    throws (1: Common.Orin2Exception Ex)
  void SendCheatOptionPoint(1: i32 point) throws (1: Common.Orin2Exception Ex)
  void SendCheatClearInven() throws (1: Common.Orin2Exception Ex)
  void SendCheatAggroPoint(1: i32 point) throws (1: Common.Orin2Exception Ex)
}

service CheatBattleRpc {
  void SendCheatBattleImmortal(1: i32 whom, 2: bool onImmortal) throws (1: Common.Orin2Exception Ex)
  void SendCheatBattleEnd(1: i32 type) throws (1: Common.Orin2Exception Ex)
  void SendCheatBattleUseSkillResource(1: i32 whom, 2: bool onUseSkillResource) throws (1: Common.Orin2Exception Ex)
  void SendCheatBattleWithOutTimeOut() throws (1: Common.Orin2Exception Ex)
  void SendCheatBattleSetUserGauge(1: i32 whom, 2: i32 type) throws (1: Common.Orin2Exception Ex)
}
