// Types that several services share. "typedef binary X" names a type of the game that travels in its serialised form.
// Notes in brackets: (offline) on a call lets a handler that leaves it out answer with an empty value instead of a refusal;
// (text) on a struct gives it a readable ToString. Servers share every number, name and order in these files,
// but two things are not as Thrift's own compiler would write them: in a call's result the value is field 1 and the exception field 2
// (field 1 where nothing is returned), whatever stands behind "throws"; and a field of a typedef'd binary is announced as a struct.

typedef binary DateTime
typedef binary HitPoint
typedef binary HitType
typedef binary ItemSubCategory
typedef binary MatchUserInfo
typedef binary ReadyRoomInfo
typedef binary RivalRankingState
typedef binary c_BattleMultiSlot
typedef binary c_BattlePlayerParts
typedef binary c_BattlePlayerPvpWeakPoint
typedef binary c_BattlePlayerSkill
typedef binary c_BattlePlayerStatus
typedef binary vt_Account
typedef binary vt_Player
typedef binary vt_PlayerCostume
typedef binary vt_PlayerItem
typedef binary vt_Profile
typedef binary vt_StatOption

enum ContentsErrorCode {
  // General
  UnKnownError = 1, NotEnoughGold = 2, NotEnoughCash = 3, NotEnoughArrow = 4, NotEnoughHonor = 5, NotEnoughEnchantStone = 6,
  NotEnoughMaterialItem = 7, DiscordLevelCondition = 8, DiscordModeClearCondition = 9, UnknownUser = 10, DoneRequestFriendship = 11,
  CantRequestFriendship = 12, AlreadyFriendship = 13, NotEnoughOppositeFriendList = 14, NotEnoughMyFriendList = 15, BreakFriendship = 16,
  AlreadyBreakFriendship = 17, AlreadyMaxPurchasedStatPoint = 18, NotEnoughStatPoint = 19, NoAttendanceEvent = 20,
  AlreadyRewardedForAttendance = 21, OverRewardedCountForMiniGame = 22, RemainCoolTimeForMiniGame = 23, EndThisTimeAttendanceReward = 24,
  NoTimeForPartTimeReward = 25, AlreadyRewardedForPartTimeReward = 26, ServerOnChecking = 27, CantBuyFreeGacha = 28,
  NotEnoughArenaToken1 = 29, InvalidCoupon = 30, NotEnoughGoldenArrow = 31, SkillNotForEquip = 32, OverEatingSkillPage = 33,
  AiDoesNotExist = 34, NotEnoughGuildCoin = 35, DeactivatedFunction = 36, NoSuchMoneyType = 37,
  // Text-carrying codes
  ErrorWithMessage = 1000, KickPeopleMessage = 2000,
  // Items, account, inventory and boxes
  ItemDoesNotExist = 4001, MaxRankReached = 4002, MaxElvReached = 4003, NotEnoughElvForUpRank = 4004, NotEnoughMaterialForUpRank = 4006,
  UnEqualRankForVehicleUpRank = 4007, NotEnoughtMaterialForEnchant = 4008, MaxItemCountReached = 4009, ItemUpRankFail = 4011,
  NotEnoughItemCount = 4012, NeedAppUpdate = 4013, ItemAlreadyRegistered = 4015, BodyTypesDoNotMach = 4016,
  SuccessiveWinReviveTimeOver = 4017, InventoryUnInitialized = 4018, EquippedInventoryUnInitialized = 4019, ShopUnInitialized = 4020,
  MissingDetailItemInformation = 4021, MailBoxUnInitialized = 4022, PlayernameAlreadyExists = 4023, PvEWorldUnOpened = 4024,
  AchievementDataUnInitialized = 4025, NotEnoughLevel = 4026, MaxSkillLevelReached = 4027, SkillDoesNotExist = 4028,
  MyPlayerInfoUnInitialized = 4029, MailBoxNeedsUpdate = 4030, MailDoesNotExist = 4031, InvalidAchievementData = 4032,
  ProxyDataNeedsUpdate = 4033, InvalidComebackLeagueLevel = 4034, MaxInvenTabSizeReached = 4035, NeedToCreateAccount = 4037,
  MaterialItemDoesNotExist = 4038, AccountNameTooLong = 4040, DuplicateAccountNameExists = 4041, AlreadyCustomizing = 4042,
  NotEnoughMysteryCrystal = 4043, NotEnoughFreeCash = 4044, CantUseMysteryCrystal = 4045, InvalidTaskId = 4046, CantFindTask = 4047,
  TaskDontComplete = 4048, NotEnoughClearRank = 4049, InventoryIsFull = 4050, MaxStatLevelReached = 4051, MaxInventoryReached = 4052,
  AlreadyOpeningOtherBox = 4061, AlreadyOpenedBox = 4062, LockedBox = 4063, NotFoundBox = 4064,
  // Login state and maintenance
  SilentMaintenance = 4096, InvalidAuthorization = 4097, DuplicationAccess = 4098, UnderMaintenance = 4099, ExpiredAuthorization = 4100,
  InvalidToken = 4101, BTypeWeaponIdError = 4102, NeedDataPatch = 4103,
  // Raids and friendly matches
  NotEnoughMonster = 8193, NotHaveEnoughPermissions = 8194, ExpireRaidTime = 8195, FriendlyMatchAlreadyRequested = 8196,
  FriendlyMatchOffline = 8197, FriendlyMatchRequestFail = 8198, FriendlyMatchRequestRefuse = 8199, FriendlyMatchAlreadStared = 8200,
  // Private rooms, matching and limits
  PrivateAlreadyHasCode = 9001, PrivateFailMakeCode = 9002, PrivateNotFoundCode = 9003, MatchAlreadyCompleted = 9004,
  WaitAutoRefresh = 9005, RaidLevelCondition = 9006, StealCountExcess = 9007, PracticeCannotExe = 9008,
  GoldArrowExceedingLimitCount = 9009,
  // Purchases, names and shop limits
  IapErrorButFinish = 24576, IapInvalidProductId = 24577, IapInvalidSignature = 24578, IapInvalidTransaction = 24579,
  IapWaitStoreResponse = 24580, IapNotVerifiedReceipt = 24581, IapAlreadyProviedProduct = 24582, IapCannotPurchaseProduct = 24583,
  IapNotFoundPurchsedPackage = 24584, IapWebPayFail = 24585, AbusingUserPopup = 24586, PlayerNameHasInvalidSpecialCharacter = 24587,
  PlayerNameHasProhibitWord = 24588, PlayerNameNotUseTest = 24589, PlaerNameMismatchLengthRule = 24590, GuildNameHasProhibitWord = 24591,
  IapCanceled = 24592, ShopProductExceedBuyCount = 24593, ShopProductInvalidCondition = 24594, IapAskWaiting = 24595,
  // Server directory service
  ZarnConnectionException = 24833, ZarnMaintenanceException = 24834, ZarnNotFindMessage = 24835, ZarnNotFindCode = 24836,
  ZarnNotFindUrl = 24837, ZarnNotFindData = 24838,
  // Identity providers
  GoogleConnectFailed = 25089, GameCenterConnectFailed = 25090, FacebookConnectFailed = 25091,
  // Mail
  NotFindUser = 28673, MailSendFail = 28674, DeletemailFail = 28675, NotFindReadMail = 28676, NotFindGiftMail = 28677,
  // Friends
  FriendGiftCountFull = 32769, FriendGiftTimeLimit = 32770, FriendDeleteLimit = 32771, TargetUserFriendListFull = 32772,
  NotTargetUserRequest = 32773, FriendDoesNotExist = 32774, AlreadyInvitedByPlayer = 32775, CantRequestFriendshipToMyself = 32776,
  CantSearchMyself = 32777,
  // Guilds
  GuildNotEnoughResource = 36865, GuildNameInvalid = 36866, GuildNameProhibited = 36867, GuildNameUsedAlready = 36868,
  GuildNotFound = 36869, GuildJoinClosed = 36870, GuildMemberLevelLimit = 36871, GuildMemberCountLimit = 36872,
  GuildMemberAlready = 36873, GuildMemberNotFound = 36880, GuildEntryAlready = 36881, GuildEntryNotFound = 36882,
  GuildSubmittedAlready = 36883, GuildNotSubmitted = 36884, GuildInvitedAlready = 36885, GuildNotInvited = 36886,
  GuildJoinSuspended = 36887, GuildCannotDeactivate = 36888, GuildSubmittedTooMany = 36889, GuildExpShort = 36896,
  GuildPointInsufficient = 36897, GuildFundInsufficient = 36898, GuildRankUnauthorized = 36899, GuildRankNotQualified = 36900,
  GuildRankFullyFilled = 36901, GuildNameTooShortOrTooLong = 36912, GuildNameNoSpecialCharsAllowed = 36913, GuildReentryRequired = 39320,
  GuildRequestInvalid = 39321,
  // Survival
  SurvivalMatchDoesnotCancle = 50000, CanotFindJoinableSurvivalMatch = 50001, CantFindSurvivalGearSet = 50002,
  CantFindSurvivalGearSetData = 50003, InvalidSurvivalSetting = 50004, InvalidSurvivalSkillSet = 50005, InvalidSurvivalGearSet = 50006,
  // Server faults
  UndefinedException = 65537, DatabaseException = 65538,
  // Content and request checks
  ContentDoesNotOpen = 70001, ContentIsChecking = 70002, CantFindItemFromCostume = 70003, CantFindStealVictimPlayer = 70004,
  DisableServiceCheat = 70005, UnhandledEquipSlot = 70006, InvalideMainCategory = 70007, InvalideSubCategory = 70008,
  InvalidRequest = 70009, CantFindBattleRoom = 70010, CantFindActionItemFromCostume = 70011, TeamNotExist = 70012, Killkalade = 70013,
  ChannelFull = 70014, NotPopUpThrowOut = 70017,
}

exception Orin2Exception {
  1: ContentsErrorCode ErrorCode
  2: string Why
}

struct Buff {
  1: i32 BuffId
  2: DateTime BuffUntil
  3: i32 RemainCount
  4: i64 RemainSecond
}

struct Extra {
  1: i32 ExtraId
  2: i32 Value
  3: DateTime Updated
}

struct DiffMoney {
  1: ItemSubCategory moneyCategory
  2: i32 moneyAmount
}

struct TimeBox {
  1: DateTime OpenTime
  2: i32 State
  3: i32 itemId
  4: i64 itemuiid
}

struct GetTimeBoxResult {
  1: list<TimeBox> Boxes
  2: i32 ArenaBoxRewardBattleCount
  3: i32 StarBoxRewardStarCount
  4: DateTime StarBoxRewardCoolTimeStamp
  5: list<Buff> Buffs
  6: list<Extra> Extras
  7: i32 StarBoxGotRewardCount
}

struct SkillPage {
  1: list<vt_StatOption> Skills
}

struct SkillBook {
  1: list<SkillPage> Pages
  2: i32 SkillPoints
  3: i32 SelectedPage
}

struct SaveSkillPageResult {
  1: DiffMoney moneyDiff
  2: SkillPage skillPage
}

struct vRivalRankingStateInfo {
  1: RivalRankingState state
  2: i32 beforeMyRank
  3: i32 curMyRank
  4: DateTime remainTime
  5: i32 curMyPoint
}

// Where a battle room is. Gsk is the session key of the connection: it is never logged or recorded.
struct GameRoomConnectionInfo {
  1: string Ip
  2: i32 Port
  3: i64 Gsk
  4: i64 roomNo
}
