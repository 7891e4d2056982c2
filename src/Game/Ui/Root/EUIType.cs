/*
 * Numbers the windows, grouped by marker members that are values like the rest. No member is given
 * a number, so each is one more than the member before it, and a name put in the middle moves the
 * numbers of those behind it.
 */
namespace Game.Ui;

/// <summary>The windows that lists of templates may name. Members between double underscores begin a group.</summary>
public enum EUIType
{
    /// <summary>
    /// None is 0, so it is also what an unset field of this type holds. The markers take numbers
    /// too: ComboBox is 1, __LOGIN__ 4, Agreement 5 and __LOBBY__ 7.
    /// </summary>
    None, ComboBox, InvenSubCategoryComboBox, VehicleEncahntSubCategoryComboBox, __LOGIN__, Agreement, LoginButton, __LOBBY__,
    TutorialSpeech, Lobby, MakeItemUI, CharacterSelectUI, CharacterCreation, CharCustomize, CharacterSelection, ChInfoUI, SmithMainUI,
    SmithyUI, AccountCreation, miniChatUI, BattleMenuArena, BattleMenu, BattleMenuWorld, DisassembleUI, Enchant, HelperUI, InventoryUI,
    MakeItemListUI, MakeItemInfoUI, SkillWindow, PostGift, FriendRequest, FriendList, FriendSuggetPage, GuildUI, PostReceivePage,
    PostSendPage, RandomShop, ShopUI, BattleShopPage, BattleShopWindow, BattleShopBuyPopUp, ArrowSkillPage, DisassembleResultUI, TopBar,
    PVEGuildStage, PVEMonsterStationUI, PVEModeSelect, PVESkip, PVESkipSetting, PVEMatchingRoom, PVESkipError, PVEWolrdSelect,
    PVEWolrdSelect1, PVEWolrdSelect2, __GAME__, EventLevelUp, EventRankUp, PVPLoseResult, PVPWinResult, SuccessiveWinReward, PVEGachaReward,
    PVEResult, PVEBossResult, BattleShop, __COMMON__, GolobbyUI, OKCanclePopUp, OKPopUp, BackButtonUI, LoadingView, ItemOKCanclePopUp,
    PriceOKCanclePopUp, MoneyBuyResultUI, __POPUP__, ChattingUI, ConsumeItemInfoMiniPopUp, PVENextDifficultOpenPopup,
    PVEStageRankingDetailPopup, PVEStageRankingPopup, PVEStageInfoUI, PVEMonsterStationOptionUI, EnchantResult, SkillEquipPopUp,
    SkillTreePopUp, GradeSale, VehicleEnchant, VehicleGearEnchantUI, AchevementUI, ShopBuyResultPopUp, ShopManyResultPopUp, MatchUp,
    LeagueRewardInfo, LeagueRankWindow, LeagueRankInfo, LeagueCombackPopUp, LeagueRewardTooltip, MakeItemResult, OtherPlayerVisitPopupUI,
    WinSpeechSelectUI, ItemLocationUI, DailyMissionUI, FriendWindow, OptionWindow, PostReceive, PostSenderPopup, PostWindow, CashShop,
    PartyRecruitUI, PointShop, AttendanceUI, ItemEquipPopUp, SpecialArrow, ItemInfoPopup, InventoryItemInfoMiniPopup,
    /// <summary>
    /// ConsumeItemInfoMiniPopup differs from ConsumeItemInfoMiniPopUp above only in the case of one
    /// letter, yet they are two values; a lookup by name that ignores case could not tell them
    /// apart.
    /// </summary>
    EquipItemInfoMiniPopup, InventoryItemInfoPopup, ConsumeItemInfoMiniPopup, RandomShopItem, EnchantResultPopUp, AlchemistEnchant,
    PVPFinishWordUI, TotalRankingPopup, RankingRewardPopup,
}
