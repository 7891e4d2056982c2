// Items, skill pages, the shop, purchases and passes.
include "Common.thrift"

typedef binary ProductStatus
typedef binary c_PlayerStatus
typedef binary vt_PlayerFreeGacha

struct InventoryResult {
  1: c_PlayerStatus PlayerStatus
  2: list<Common.vt_PlayerCostume> PlayerCostume
  3: list<Common.vt_PlayerItem> ItemList
}

struct AccountInventoryResult {
  1: list<Common.vt_PlayerCostume> Costumes
  2: list<Common.vt_Player> Players
  3: list<Common.vt_PlayerItem> Items
}

struct EquipResult {
  1: Common.vt_PlayerCostume PlayerCostume
}

struct SellResult {
  1: Common.vt_Account Account
  2: Common.vt_Player Player
}

struct StartChargeTime {
  1: Common.vt_Account Account
  2: Common.vt_Player Player
  3: i32 StartTimeForChargeGoldenArrow
  4: i32 StartTimeForChargeHonor
}

service InventoryRpc {
  InventoryResult GetInventoryItem() throws (1: Common.Orin2Exception Ex)
  AccountInventoryResult GetInventoryAccountItems() throws (1: Common.Orin2Exception Ex)
  SellResult SellItem(1: i64 itemuiid) throws (1: Common.Orin2Exception Ex)
  SellResult SellMaterialItem(1: i32 itemId) throws (1: Common.Orin2Exception Ex)
  EquipResult Equip(1: i64 itemuiid) throws (1: Common.Orin2Exception Ex)
  EquipResult UnEquip(1: i64 itemuiid) throws (1: Common.Orin2Exception Ex)
  Common.vt_Account IncreaseInventorySlot(1: Common.ItemSubCategory coinType) throws (1: Common.Orin2Exception Ex)
  StartChargeTime GetStartChargeTime() throws (1: Common.Orin2Exception Ex)
  SellResult SellItemList(1: list<i64> SellItemList) throws (1: Common.Orin2Exception Ex)
  Common.vt_PlayerItem SetItemLock(1: i64 itemUiid, 2: bool isLock) throws (1: Common.Orin2Exception Ex)
  Common.vt_Player SetCostumeLook(1: bool helmet, 2: bool chest, 3: bool arms, 4: bool boots) throws (1: Common.Orin2Exception Ex)
  void HideNewMark(1: list<i64> items) throws (1: Common.Orin2Exception Ex)
  InventoryResult GetTutorialItems(1: list<Common.vt_PlayerItem> tutorialItemList) throws (1: Common.Orin2Exception Ex)
  Common.vt_Player BuyInventory() throws (1: Common.Orin2Exception Ex)
  Common.GetTimeBoxResult GetTimeBoxes() throws (1: Common.Orin2Exception Ex)
  list<Common.vt_PlayerItem> OpenTimeBox(1: i64 itemuiid) throws (1: Common.Orin2Exception Ex)
  void StartTimeBox(1: i64 itemuiid) throws (1: Common.Orin2Exception Ex)
  list<Common.vt_PlayerItem> ChangeTimeBox(1: i64 itemuiid, 2: i32 choice) throws (1: Common.Orin2Exception Ex)
  list<Common.vt_PlayerItem> ShowAdTimeBox(1: i64 itemuiid) throws (1: Common.Orin2Exception Ex)
  list<Common.vt_PlayerItem> BuyExchangeItem(1: i64 exchangeid) throws (1: Common.Orin2Exception Ex)
}

struct EnchantResult {
  1: Common.vt_Account Account
  2: Common.vt_Player Player
  3: Common.vt_PlayerItem TargetItem
}

struct EvolutionResult {
  1: Common.vt_Account Account
  2: Common.vt_Player Player
  3: Common.vt_PlayerItem TargetItem
}

struct ItemMixResult {
  1: Common.vt_Account Account
  2: Common.vt_Player Player
}

struct ItemBreakResult {
  1: Common.vt_Account Account
  2: Common.vt_Player Player
}

service ItemRpc {
  EnchantResult Enchant(1: i64 itemuiid, 2: list<i64> materialList) throws (1: Common.Orin2Exception Ex)
  EnchantResult EnchantImmediately(1: i64 itemuiid) throws (1: Common.Orin2Exception Ex)
  void EnchantForTutorial() throws (1: Common.Orin2Exception Ex)
  EvolutionResult Evolution(1: i64 itemuiid, 2: list<i64> materialList) throws (1: Common.Orin2Exception Ex)
  ItemBreakResult Break(1: i32 itemid, 2: i32 breakCount) throws (1: Common.Orin2Exception Ex)
  ItemMixResult Mix(1: i32 itemid, 2: i32 mixCount) throws (1: Common.Orin2Exception Ex)
}

struct BuySkillPageResult {
  1: Common.DiffMoney moneyDiff
  2: i32 TotalPages
}

struct ResetSkillPointResult {
  1: Common.vt_Player Player
} (text)

service SkillStatRpc {
  Common.SaveSkillPageResult SaveSkillStatPage(1: i32 pageIndex, 2: Common.SkillPage page) throws (1: Common.Orin2Exception Ex)
  BuySkillPageResult BuySkillStatPage() throws (1: Common.Orin2Exception Ex)
  void SelectSkillStatPage(1: i32 pageIndex) throws (1: Common.Orin2Exception Ex)
  Common.SkillBook EnterSkillStatPage() throws (1: Common.Orin2Exception Ex)
  void SaveSkillStat(1: i32 pageIndex, 2: Common.vt_StatOption skill) throws (1: Common.Orin2Exception Ex)
  void SetUsableSkillStat(1: i32 pageIndex, 2: Common.vt_StatOption skill) throws (1: Common.Orin2Exception Ex)
  void ClearSkillStatPage(1: i32 pageIndex) throws (1: Common.Orin2Exception Ex)
}

struct ShopProduct {
  1: i32 ProductId
  2: i32 Discount
  3: i32 Stock
  4: i32 Sales
  5: Common.DateTime Limited
  6: i32 Ribbon
  7: ProductStatus Status
  8: i32 InitType
  9: i32 EventType
  10: i32 EventParam
}

struct ShopTable {
  1: i32 TabId
  2: bool New
  3: list<ShopProduct> Products
  4: i32 RefreshCount
}

struct ShopDisplayResult {
  1: list<ShopTable> Tables
  2: Common.DateTime Goldenzone
}

struct ShopResult {
  1: list<Common.vt_PlayerItem> ItemList
  2: Common.vt_Account Account
  3: Common.vt_Player Player
  4: ShopTable Table
}

struct TermProduct {
  1: i64 productId
  2: Common.DateTime expiredDate
  3: i32 repurchaseRemainingDays
} (text)

service ShopRpc {
  ShopResult Buy(1: i32 productId) throws (1: Common.Orin2Exception Ex)
  list<vt_PlayerFreeGacha> GetFreeGachaList() throws (1: Common.Orin2Exception Ex)
  ShopDisplayResult ProductDisplays() throws (1: Common.Orin2Exception Ex)
  void TableApproach(1: i32 TabId) throws (1: Common.Orin2Exception Ex) (offline)
  ShopTable TableRefresh(1: i32 TabId) throws (1: Common.Orin2Exception Ex)
  bool HaveNotBought(1: i32 TabId, 2: i32 startDate, 3: bool isTabDetected) throws (1: Common.Orin2Exception Ex) (offline)
}

// The store's receipt and its signature prove a payment: they are never logged.
struct Receipt {
  1: bool isComplete
  2: i64 transactionId
  3: string marketCode
  4: i64 accountId
  5: i64 playerId
  6: i32 productId
  7: double price
  8: string currency
  9: string receipt
  10: string signature
}

struct IapMaterial {
  1: i64 tid
  2: string extraData
}

service IapRpc {
  i64 IssueTransactionID(1: i64 accountId, 2: i64 playerId, 3: string marketCode, 4: i32 productId, 5: string marketProductId)
    throws (1: Common.Orin2Exception Ex)
  ShopResult ConfirmTransaction(1: Receipt receipt) throws (1: Common.Orin2Exception Ex)
  string CalcPaywallSig(1: string key, 2: string sig) throws (1: Common.Orin2Exception Ex)
  ShopResult QueryThirdPartyIap(1: i64 tid) throws (1: Common.Orin2Exception Ex)
  IapMaterial IssueIapMaterial(1: string marketCode, 2: i32 productId, 3: string marketProductId) throws (1: Common.Orin2Exception Ex)
  IapMaterial IssueIapMaterialEx(1: string marketCode, 2: i32 productId, 3: string marketProductId, 4: string authToken)
    throws (1: Common.Orin2Exception Ex)
}

struct BattlePassInfo {
  1: i32 BattlePassLevel
  2: i32 BattlePassExp
  3: i32 BattlePassHaveBuy
  4: i32 BattlePassGetLevel
  5: i32 BattlePassExGetLevel
  6: i32 BattlePassPeriod
}

// BPId is the number of levels to buy.
service PassBattleRpc {
  BattlePassInfo GetBattlePassInfo()
  bool BuyBattlePassLevel(1: i32 BPId) throws (1: Common.Orin2Exception Ex)
  bool GetBattlePassBonus(1: i32 BPLevel) throws (1: Common.Orin2Exception Ex)
}

service PassBattleNotiRpc {
  oneway void BattlePassLevelChange(1: i32 newLevel)
}

struct RechargeActivityInfo {
  1: i32 rechargeActivityId
  2: i32 activityStatus
  3: string haveGetDays
  4: i32 canGetDays
  5: Common.DateTime beginTime
  6: bool isPush
}

struct RechargeActivityList {
  1: list<RechargeActivityInfo> taskList
  2: i32 haveRecharge
}

service RechargeActivityRpc {
  RechargeActivityList GetRechargeActivityList(1: i32 type)
  bool GetRechargeActivityReward(1: i32 activityId, 2: i32 day) throws (1: Common.Orin2Exception Ex)
}

service RechargeActivityNotiRpc {
  oneway void RechargeActivityNotify(1: RechargeActivityInfo info)
  oneway void RechargeAmountNotify(1: i32 haveRecharge)
}
