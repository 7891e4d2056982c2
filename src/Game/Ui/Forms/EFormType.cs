namespace Game.Ui;

/// <summary>
/// The full screens. A screen's template carries exactly the member's name; the order is part of the rules: screens before
/// <see cref="_FADE_FORM_"/> open behind a fade.
/// </summary>
public enum EFormType
{
    LobbyMainForm2, WorldRaidReadyForm2, PVEChapterForm, CashShopForm, ShopForm, PVEMatchingRoom, CharSelectForm, PVPBattleReadyForm3,
    ForgeForm, IntroForm, MaterialEditForm, AdventureForm, CharDetailInfo, GuildForm, SkillForm, ArenaInfoForm, ItemBookForm, RankingForm,
    NationalRankingForm, SurvivalForm, SurvivalAdventureForm, InventoryForm, SurvivalSkillForm, SurvivalRankingForm,
    SurvivalMatchingRoomForm, _FADE_FORM_, PVEBossResultForm, PVEResultForm, PVPResultForm, SurvivalResultForm, PVPMatchingRoomForm,
    OptionForm, MailForm, FriendForm, PostForm, PvpTotalRankingForm, ChallengeForm, ActiveSkillChangeForm, EvolveSuccessPopup, LevelUpPopup,
    EventLevelUpForm, BattleResultRewardPopup, ArenaSeasonResultPopup, ItemDetailInfoPopup, MaterialDetailPopup, RaidSearchPopup,
    RaidSearchPopup2, PVPGradeUpDownGazeForm, PVPGradeUpDownGazeForm2, PVPGradeUpDownPopup, PVPSeasonRewardPopup, PVPRankingViewPopup,
    PVPReady_ArenaInfoPopup, CharacterStatInfoDetailPopup, CharacterStatInfoDetailFriendPopup, CharacterStatInfoDetailFriendModelForm,
    AttendancePopup, QuestPopup, GuildForm_AfterJoin, GuildInviteRequestPopup, GuildInvitePopup, GuildFlagEditPopup,
    GuildMemberManagementPopup, GuildAttendancePopup, GuildBuffManagementPopup, GuildLevelManagementPopup, ItemEnchantForm,
    ItemAdvancementForm, ItemAdvanceResultForm, ArenaDailyPopup, ArenaSeasonStartFinishPopup, RivalRankingViewPopup, RivalRankingEventPopup,
    RivalRankingStartPopup, PVPRewardResultForm, ArenaChestInfoPopup, PVPDetailResult, ContentsEventPopup, ItemDetailInfoPopup_Itembook,
    CharDetailSKillInfo, CharDetailStatInfo, SurvivalRewardPopup, RechargeForm, ChoosePictureForm, EquipBuildForm, PassForm,
    PassRewardInfoPopup, RewardReceivePopup, ShopNewForm, TeamFindPopup, LeisureModeForm, ChooseChapterPopup, PatrolHuntForm,
    ArenaSeasonStartPopup, ArenaSeasonFinishPopup, BattleTutorialForm, ExchangeForm, ArenaUpPopup, MAX,
}
