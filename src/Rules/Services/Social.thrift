// Guilds, chat, friends, mail and theft.
include "Common.thrift"

typedef binary BroadCastType
typedef binary ChatType
typedef binary GiftType
typedef binary GuildAttendanceRewardState
typedef binary GuildChat
typedef binary TeamChat
typedef binary vt_FriendState
typedef binary vt_Gift
typedef binary vt_Guild
typedef binary vt_GuildMember
typedef binary vt_Mail
typedef binary vt_PlayerArena
typedef binary vv_Friend

struct GuildEntrance {
  1: i32 GuildId
  2: i32 Grade
  3: GuildAttendanceRewardState State
  4: bool ExistRequestJoin
  5: list<string> PopupMsgs
  6: list<string> PopupParams
}

struct GuildAttendanceReward {
  1: i32 YesterdayAttendanceLevel
  2: i32 YesterdayAttendanceCount
  3: i32 AttendanceLevel
  4: i32 AttendanceCount
  5: GuildAttendanceRewardState State
}

struct vGuildRanking {
  1: vt_Guild guild
  2: i32 ranking
  3: i32 point
}

struct vGuildRankingInfo {
  1: i32 point
  2: i32 globalRanking
  3: i32 globalPrevRanking
}

service GuildRpc {
  GuildEntrance EnterGuild() throws (1: Common.Orin2Exception Ex)
  list<vt_Guild> GetGuildList(1: i32 offset, 2: i32 count) throws (1: Common.Orin2Exception Ex) (offline)
  bool SubmitGuildMember(1: i32 guildId) throws (1: Common.Orin2Exception Ex)
  list<vt_Guild> SubmitGuildList() throws (1: Common.Orin2Exception Ex)
  void CancelGuildMember(1: i32 guildId) throws (1: Common.Orin2Exception Ex)
  list<vt_Guild> FindGuildList(1: string keyword) throws (1: Common.Orin2Exception Ex)
  vt_Guild BuildGuild(1: string guildName, 2: i32 flagId, 3: i32 joinType) throws (1: Common.Orin2Exception Ex)
  vt_Guild GetGuild(1: i32 guildId) throws (1: Common.Orin2Exception Ex) (offline)
  list<vt_GuildMember> GetGuildMembers(1: i32 guildId, 2: i32 offset, 3: i32 count) throws (1: Common.Orin2Exception Ex) (offline)
  vt_GuildMember GetGuildMember(1: i64 playerId) throws (1: Common.Orin2Exception Ex)
  void UpdateGuildNotice(1: string notice) throws (1: Common.Orin2Exception Ex)
  void UpdateGuildIntroduce(1: string introduce) throws (1: Common.Orin2Exception Ex)
  void ChangeGuildJoinType(1: i32 joinType) throws (1: Common.Orin2Exception Ex)
  void BanishGuildMember(1: i64 playerId) throws (1: Common.Orin2Exception Ex)
  void ChangeMemberGrade(1: i64 playerId, 2: i32 grade) throws (1: Common.Orin2Exception Ex)
  list<Common.vt_Profile> GetRequestedMembers() throws (1: Common.Orin2Exception Ex)
  void AcceptGuildMember(1: i64 playerId) throws (1: Common.Orin2Exception Ex)
  void RejectGuildMember(1: i64 playerId) throws (1: Common.Orin2Exception Ex)
  list<Common.vt_Profile> SearchGuildMember(1: string name) throws (1: Common.Orin2Exception Ex)
  void InviteGuildMember(1: i64 playerId) throws (1: Common.Orin2Exception Ex)
  void AcceptInvitedGuild(1: i32 guildId) throws (1: Common.Orin2Exception Ex)
  void RejectInvitedGuild(1: i32 guildId) throws (1: Common.Orin2Exception Ex)
  void ChangeGuildFlag(1: i32 flagId) throws (1: Common.Orin2Exception Ex)
  void DropOutGuild() throws (1: Common.Orin2Exception Ex)
  void DeactivateGuild() throws (1: Common.Orin2Exception Ex)
  GuildAttendanceRewardState GetAttedanceReward() throws (1: Common.Orin2Exception Ex)
  GuildAttendanceReward GetAttendanceRewardInfo() throws (1: Common.Orin2Exception Ex)
  vt_GuildMember SelectGuildBuff(1: i32 buffType, 2: i32 buffLevel) throws (1: Common.Orin2Exception Ex)
  vt_Guild EnableGuildBuff(1: i32 buffType, 2: i32 buffNextLevel) throws (1: Common.Orin2Exception Ex)
  vt_Guild EnchantGuildBuff(1: i32 buffType, 2: i32 buffLevel) throws (1: Common.Orin2Exception Ex)
  vt_Guild LevelUpGuildAttendance(1: i32 nextLevel) throws (1: Common.Orin2Exception Ex)
  vt_Guild LevelUpGuild(1: i32 nextLevel) throws (1: Common.Orin2Exception Ex)
  string GuildinPastLife() throws (1: Common.Orin2Exception Ex)
  i32 GuildContribution(1: i32 gold) throws (1: Common.Orin2Exception Ex)
  void GuildContributionCoin(1: i32 gold) throws (1: Common.Orin2Exception Ex)
  bool SetPrivateGuild(1: bool isPrivateGuild) throws (1: Common.Orin2Exception Ex)
  list<vGuildRanking> GetGuildRankings(1: i32 offset, 2: i32 count, 3: bool passed) throws (1: Common.Orin2Exception Ex)
  vGuildRankingInfo GetGuildRankingInfo(1: i32 guildId)
  string GuildRename(1: string name) throws (1: Common.Orin2Exception Ex)
}

struct ChatMessage {
  1: ChatType chatType
  2: Common.DateTime dateTime
  3: i64 SenderNumber
  4: string SenderName
  5: string Text
  6: string codePage
  7: i32 level
  8: i32 arenaLevel
  9: i32 profileImage
  10: i32 profileFrame
  11: i32 guildId
  12: i64 accountId
  13: string guildName
  14: i32 myRank
}

struct GuildMessage {
  1: GuildChat type
  2: i32 guildId
  3: i64 playerId
  4: string playerName
  5: string message
  6: i64 boardID
  7: i32 level
  8: i32 arenaLevel
  9: i32 profileImage
  10: i32 profileFrame
  11: i64 accountId
  12: string guildName
  13: Common.DateTime dateTime
  14: i32 myRank
}

struct TeamInviteMessage {
  1: TeamChat type
  2: Common.DateTime dateTime
  3: i64 teamId
  4: i32 raidId
  5: i32 channelNo
  6: i64 playerId
  7: string playerName
  8: string Text
  9: string codePage
  10: i32 MinArenaLevel
  11: i32 MaxArenaLevel
  12: i32 profileImage
  13: i32 profileFrame
  14: i32 level
  15: string RaidName
  16: string RoomTitle
  17: i32 ArenaLevel
  18: i32 guildId
  19: i64 accountId
  20: string guildName
  21: i32 myRank
}

struct BroadCastMessage {
  1: string name
  2: i32 itemId
  3: i32 rank
  4: BroadCastType type
}

struct ReservedSystemMessage {
  1: i32 MessageCode
  2: list<string> Parameters
}

struct InstantSystemMessage {
  1: string Message
  2: list<string> Parameters
}

struct ChatLoginResult {
  1: string usn
  2: string token
  3: string address
  4: i32 port
}

struct ChatMessageHistory {
  1: list<ChatMessage> message
  2: i32 isProhibit
  3: Common.DateTime endTime
  4: list<i64> blockPlayerId
}

service ChatRpc {
  ChatLoginResult ChatLogin() throws (1: Common.Orin2Exception Ex) (offline)
  void TestSystemMessage(1: string systemString, 2: i32 type) throws (1: Common.Orin2Exception Ex)
  i32 EnterChatChannel(1: i32 channelNo) throws (1: Common.Orin2Exception Ex)
  void LeaveChatChannel() throws (1: Common.Orin2Exception Ex)
  void SendChatMessage(1: ChatMessage message) throws (1: Common.Orin2Exception Ex)
  void SendTeamInviteMessage(1: TeamInviteMessage message) throws (1: Common.Orin2Exception Ex)
  ChatMessageHistory GetChatMessageHistory(1: i32 channelNo, 2: i32 length) throws (1: Common.Orin2Exception Ex)
  void ReportOtherPlayer(1: ChatMessage message, 2: i32 reason) throws (1: Common.Orin2Exception Ex)
  void SendGuildMessage(1: GuildMessage message) throws (1: Common.Orin2Exception Ex)
  list<GuildMessage> GetGuildBoard(1: i32 offset, 2: i32 length) throws (1: Common.Orin2Exception Ex) (offline)
}

service ChatNotiRpc {
  oneway void OnReceiveChatMessage(1: ChatMessage message)
  oneway void OnReceiveBroadCastMessage(1: BroadCastMessage message)
  oneway void OnReceiveTeamInviteMessage(1: TeamInviteMessage message)
  oneway void OnReceiveGuildMessage(1: GuildMessage message)
  oneway void OnReservedSystemMessage(1: ReservedSystemMessage message)
  oneway void OnInstantSystemMessage(1: InstantSystemMessage message)
}

struct FriendCandidate {
  1: Common.vt_Player Player
  2: Common.vt_Profile Profile
}

struct FriendPresence {
  1: vv_Friend Friend
  2: Common.vt_Profile Profile
}

struct FriendInfo {
  1: Common.vt_Player Player
  2: list<Common.vt_PlayerItem> EquipItem
  3: Common.vt_PlayerCostume CostumeItem
  4: vt_PlayerArena PlayerArena
}

service FriendRpc {
  vt_FriendState GetFriendState() throws (1: Common.Orin2Exception Ex)
  list<FriendCandidate> SearchFriendCandidateList(1: string friendName) throws (1: Common.Orin2Exception Ex)
  list<FriendCandidate> GetFriendCandidateList(1: bool domesticSearch) throws (1: Common.Orin2Exception Ex)
  list<FriendCandidate> GetFriendInviteList(1: i32 offset, 2: i32 count) throws (1: Common.Orin2Exception Ex)
  list<FriendPresence> GetFriendList(1: i32 offset, 2: i32 count) throws (1: Common.Orin2Exception Ex)
  FriendInfo GetFriendInfo(1: i64 accountId, 2: i64 playerId) throws (1: Common.Orin2Exception Ex)
  vt_FriendState SendGift(1: i64 accountId, 2: i64 playerId) throws (1: Common.Orin2Exception Ex)
  vt_FriendState SendAllGift() throws (1: Common.Orin2Exception Ex)
  void ProposeFriends(1: i64 accountId, 2: i64 playerId) throws (1: Common.Orin2Exception Ex)
  void DimissFriends(1: i64 accountId, 2: i64 playerId) throws (1: Common.Orin2Exception Ex)
  void AcceptFriend(1: i64 accountId, 2: i64 playerId) throws (1: Common.Orin2Exception Ex)
  void RejectFriend(1: i64 accountId, 2: i64 playerId) throws (1: Common.Orin2Exception Ex)
  bool AddBlockPlayer(1: i64 accountId, 2: i64 playerId) throws (1: Common.Orin2Exception Ex)
}

service MailRpc {
  list<vt_Mail> GetMails(1: i32 offset, 2: i32 count) throws (1: Common.Orin2Exception Ex)
  list<vt_Gift> GetGifts(1: i32 offset, 2: i32 count) throws (1: Common.Orin2Exception Ex)
  void ReadMail(1: i64 mailId) throws (1: Common.Orin2Exception Ex)
  void WriteMail(1: i64 accountId, 2: i64 playerId, 3: string title, 4: string contents) throws (1: Common.Orin2Exception Ex)
  void WriteMail2(1: string name, 2: string title, 3: string contents) throws (1: Common.Orin2Exception Ex)
  void DeleteMail(1: i64 mailId) throws (1: Common.Orin2Exception Ex)
  void SendGift(1: i64 accountId, 2: i64 playerId, 3: string title, 4: string contents, 5: i32 itemId, 6: i32 itemCount,
    7: GiftType giftType) throws (1: Common.Orin2Exception Ex)
  list<Common.vt_PlayerItem> ReceiveGift(1: i64 giftId) throws (1: Common.Orin2Exception Ex)
  void DeleteMultiMails(1: i32 tabKind, 2: bool onlyRead) throws (1: Common.Orin2Exception Ex)
  list<Common.vt_PlayerItem> ReceiveAllGifts() throws (1: Common.Orin2Exception Ex)
  Common.vt_Player CheckUser(1: string nickName) throws (1: Common.Orin2Exception Ex)
  list<Common.vt_PlayerItem> ReceiveCanSelectGift(1: i64 giftId, 2: i32 itemid) throws (1: Common.Orin2Exception Ex)
}

struct StealResult {
  1: i64 Thief_PlayerId
  2: i64 Victim_PlayerId
  3: i32 StolenItemId
  4: i32 StolenItemCount
  5: string Thief_Name
  6: i32 RemainSteal
  7: bool Victim_Excess
}

service ThiefRpc {
  StealResult Steal(1: i64 PlayerId, 2: bool a_bot, 3: i32 a_place, 4: string a_name) throws (1: Common.Orin2Exception Ex)
}

service ThiefNotiRpc {
  oneway void Stolen(1: StealResult result)
}
