/*
 * Turns a screen's type into its title in two steps: IdOf picks a message id from a fixed table,
 * and Of has UIHelper turn that id into text. Nothing is kept between calls, so a title must be
 * asked for again once SurvivalUtil.bInnerSurvival has changed.
 */
namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>What the top bar calls each screen.</summary>
public static class ScreenTitles
{
    /// <summary>Empty for a screen without a title.</summary>
    public static string Of(EFormType type) => IdOf(type) is { } id ? UIHelper.GetLocalSwitchUI(id) : "";

    /// <summary>
    /// A type that is not listed gives null, which Of turns into an empty text, so a new screen
    /// stays untitled until it gets an arm here. Two arms depend on SurvivalUtil.bInnerSurvival:
    /// SurvivalSkillForm gives SurvivalTalentTitle while it is true and otherwise UIInven_03, the
    /// id that SkillForm has.
    /// </summary>
    private static UI_MESSAGE? IdOf(EFormType type) => type switch
    {
        EFormType.LobbyMainForm2 => TopBar_Lobby,
        EFormType.WorldRaidReadyForm2 => TopBar_Raid,
        EFormType.PVEChapterForm => TopBar_PveChapter,
        EFormType.CashShopForm => TopBar_CashShop,
        EFormType.PVPBattleReadyForm3 => TopBar_Arena,
        EFormType.MaterialEditForm => UIInven_Equip_01,
        EFormType.AdventureForm or EFormType.SurvivalAdventureForm => Adventure,
        EFormType.CharDetailInfo => TopBar_CharacterInfo,
        EFormType.GuildForm or EFormType.GuildForm_AfterJoin => LobbyMainForm_08,
        EFormType.ArenaInfoForm => PVPBattleReadyFormTab_16,
        EFormType.ItemBookForm => ItemBookTitle,
        EFormType.RankingForm or EFormType.SurvivalRankingForm => LobbyMainForm_07,
        EFormType.NationalRankingForm => InvenCharacterDetailInfoPopup_02,
        EFormType.SurvivalForm => SurvivalMainTitle,
        EFormType.InventoryForm => SurvivalUtil.bInnerSurvival ? SurvivalGearTitle : ButtonInven,
        EFormType.SkillForm => UIInven_03,
        EFormType.SurvivalSkillForm => SurvivalUtil.bInnerSurvival ? SurvivalTalentTitle : UIInven_03,
        EFormType.ItemEnchantForm => UIInven_EquipTab_12,
        EFormType.ItemAdvancementForm => UIInven_EquipTab_11,
        EFormType.RechargeForm => Shop_Tab_02,
        EFormType.EquipBuildForm => UIInven_01,
        EFormType.PassForm => BattlePass,
        EFormType.ShopNewForm => TopBar_Shop,
        EFormType.LeisureModeForm => LeisureTitle,
        EFormType.PatrolHuntForm => SevenDayEvent,
        EFormType.BattleTutorialForm => BeginnerTraining,
        EFormType.ExchangeForm => Exchange,
        _ => null,
    };
}
