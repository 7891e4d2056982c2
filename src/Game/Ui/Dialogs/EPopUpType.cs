/*
 * Gives each dialog one value that serves as the key for opening it and as its identity
 * afterwards. BaseDialog.Open hands a member to ShowPopUpType, a dialog class returns its own from
 * Type, and BaseDialog.Show compares that to single out one dialog.
 */
namespace Game.Ui;

/// <summary>
/// The dialogs. A dialog's template carries exactly the member's name. The first ones are also the places of the dialogs that stand ready
/// with every scene.
/// </summary>
public enum EPopUpType
{
    /// <summary>
    /// Values count up from 0 in the order written: Popup_LabelOnlyPopup is 0, LoadingView 1,
    /// FadeView 7. A member put in between moves all later ones, so the order of these first ones
    /// has to stay in step with the places they stand for.
    /// </summary>
    Popup_LabelOnlyPopup, LoadingView, NetConnectView, SocialConnectView, LoginAgreement, PermissionPopup, WebViewPopup_Notice, FadeView,
    WebViewPopup_Pelvaro, PermissionPopup_China, PrivacyPolicyPopup, Login_LogoDunmar, OTPPopup, OTPRequestPopup, PostSendBox,
    PostReceiveBox, CommonPricePopUp, NoticeBox, AttendanceBox, BossRankingBox, DailyEvent, ItemToolTip, ItemDetailPopUp, PVPRewardPopUp,
    PVEPartyPopUp, PVESkipPopUp, PVESkipErrorPopUp, OptionPopup, ShopResultPopup, ShopResultManyPopup, BuyResourcesResultPopup,
    NoResourcesPopup, NoticePopup, NoticePopup_New, SkillPointResetPopup, SkillPointBuyPopup, SkillDetailPopup, ToastPopup,
    ToastMissionCompletedPopup, ToastArenaResultPopup, BattleItemSettingPopup, CharacterNameInputPopup, NoticeOptionPopup,
    PVPRankingRewardPopup, NoticeFriendPopup, NoticeMakePopup, BattleReadySettingPopup, BattleEliminatePopup, HelpPopup, SimpleToastPopup,
    Popup_IconLabelPopup, AttendancePopup_CBT, AttendancePopup_Month, AttendancePopup_Continue, WebViewPopup_Instance, GameClosePopup,
    Tutorial_Popup_Dialogue, Popup_TitleIconTipPopup, Popup_NationalAthletePopup, OptionLanguagePopup, ItemPowerUpPopup, ChangeOptionPopup,
    SellPopup, CreditPopup, ItemEnchantPopup3, InvenItemSimpleSellPopup, InvenSimpleSellPopup, InvenAddPopup, ShopGatchyaPopup,
    ShopItemBuyPopup, BattleMessageBox, BattleGiveUpPopup, BattleRevivalPopup, BattleWordBox, Popup_SellBigPopup, MaxEnchantLvPopup,
    /// <summary>
    /// Popup_ReconnectPopup is the member that BaseDialog.Show looks for: showing a dialog of this
    /// Type also calls LobbyPopupController.EndIgnore. Spellings such as ServeyPopup are part of
    /// the template's name and cannot be changed here alone.
    /// </summary>
    ServeyPopup, Tutorial_Popup_Notice, CharacterStatInfoDetailFriendPopup, Popup_ReconnectPopup, ReviewPopup, Popup_LabelMessageInput,
    MaterialEditPopup, Tutorial_Popup_BossBattle, ShopPackagePopup, ArenaChestOpenPopup, ArenaChestOpenPopupAds, BattleSettingPopup,
    SystemNoticePopup, GuildContributionPopup, FriendlymatchSettingPopup, FriendlyMatchWaitPopup, FriendDetailButtonPopup, CodeGenPopup,
    CodeRequestPopup, EventModulepopup, SuperBoxPopup, GiftBagPopup, HotTimepopup, SurvivalRestrictionPopup, SurvivalRankPopup,
    ContinuousToastPopup, CommonNotice, ContractCanclePopup, PayFirstPopup, PayPushPopup, PayWealthPopup, RewardOptionalPopup,
    ArenaRewardPopup, ArenaRewardPreviewPopup, ExchangeConfimPopup, BattleTutorialChoosePopup, Tutorial_Popup_UseShield, ArenaPreviewPopup,
    /// <summary>
    /// MAX names no dialog. Being last, it equals the number of members before it, and it is what
    /// BaseDialog.Type returns for a class that does not override it, such as
    /// BuyResourcesResultPopup.
    /// </summary>
    PayMountBoxPopup, PayGrowUpBoxPopup, MAX,
}
