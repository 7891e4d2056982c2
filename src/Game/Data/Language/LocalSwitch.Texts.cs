namespace Game.Data;

/// <summary>All texts of the game, in the player's language.</summary>
public static partial class LocalSwitch
{
    /// <summary>For a number that stands in a table. What code calls has a name.</summary>
    public static string GetLocalUIString(int id) => UiMessage.GetUIString(id);
    public static string GetLocalUIString(UI_MESSAGE id) => UiMessage.GetUIString((int)id);
    public static string GetLocalSystemMassage(int id) => SystemMessage.GetSystemMassage(id);
    public static string GetLocalSystemMassage(SYSTEM_MESSAGE id) => SystemMessage.GetSystemMassage(id);
    public static string GetLocalEventUIString(int id) => EventUiMessage.GetUIString(id);
    public static string GetExUiMessage(int id) => ExUiMessage.GetExUiMessage(id).Text;
    public static string GetQuestDialog(int dialogGroup) => QuestDialog.GetQuestDialog(dialogGroup);
    public static ErrorMessage GetLocalErrorMessage(int errorCode) => ErrorMessage.GetErrorMessage(errorCode);
    public static ItemMessage GetLocalItemMessage(int itemId) => ItemMessage.GetItemMessage(itemId);
    public static StatOptionMessage GetLocalStatOptionMessage(int id) => StatOptionMessage.GetStatOptionMessage(id);
    public static SpecialOptionMessage GetSpecialOptionMessage(int id) => SpecialOptionMessage.GetSpecialOptionMessage(id);
    public static MonsterMessage GetLocalMonsterName(int id) => MonsterMessage.GetMonsterName(id);
    public static SkillTabMessage GetLocalSkillTabMessage(int id) => SkillTabMessage.GetTabName(id);
    public static StageMessage GetLocalStageMessage(int stageId) => StageMessage.GetStageMessage(stageId);
    public static RaidMessage GetLocalRaidMessage(int raidId) => RaidMessage.GetRaidMessage(raidId);
    public static ChapterMessage GetLocalChapterMessage(int chapterId) => ChapterMessage.GetChapterMessage(chapterId);
    public static AchievementMessage GetLocalAchievementMessage(int id) => AchievementMessage.GetAchievementMessage(id);
    public static EventAchievementMessage GetLocalEventAchievementMessage(int id) => EventAchievementMessage.GetAchievementMessage(id);
    public static SevenDayEventMessage GetLocalSevenDayEventMessage(int id) => SevenDayEventMessage.GetSevenDayEventMessage(id);
    public static GuideMessage GetLocalGuideMessage(int id) => GuideMessage.GetGuideMessage(id);
    public static TipMessage GetLocalTipMessage(int id) => TipMessage.GetTipMessage(id);
    public static GuildBuffMessage GetLocalGuildBuffMessage(int id) => GuildBuffMessage.GetGuildBuffMessage(id);
    public static ShopMessage GetLocalShopMessage(int id) => ShopMessage.GetShopMessage(id);
    public static TutorialMessage GetLocalTutorialMessage(int id) => TutorialMessage.GetTutorialMessage(id);
    public static Quest GetQuestMessage(int id) => Quest.GetQuestMessage(id);
    public static List<Quest> GetQuestList() => Quest.GetQuestList();
    public static ArenaRankMessage GetArenaRankMessage(int id) => ArenaRankMessage.GetArenaRankMessage(id);
    public static ArenaSeasonRewardMessage GetArenaSeasonRewardMessage(int id) => ArenaSeasonRewardMessage.GetArenaSeasonRewardMessage(id);
    public static ArenaRankRewardMessage GetArenaRankRewardMessage(int id) => ArenaRankRewardMessage.GetArenaRankRewardMessage(id);
    public static SpeechMessage GetSpeechMessage(int id) => SpeechMessage.GetSpeechMessage(id);
    public static SetItemMessage GetSetItemMessage(int id) => SetItemMessage.GetSetItemMessage(id);
    public static EtcMessage GetLocalEtcMessage(int id) => EtcMessage.GetMessage(id);
}
