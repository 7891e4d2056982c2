namespace Game.Tutorial;

/// <summary>The names of the controls at which the guide and the lessons point. Templates keep them exactly.</summary>
public static class TutorialButtonName
{
    public const string QuestLinkButton = "UI_Basic_Button_Link_On", SimpleQuestButton = "UI_Main_Button_Quest";
    public const string SkillButton = "UI_Main_Button_Skill", InvenButton = "UI_Main_Button_Inven", GuildButton = "UI_Main_Button_Guild";
    public const string ArenaButton = "UI_Arena_Button_PVP", RankingButton = "UI_Main_Button_Rivalranking";
    public const string ArenaStartButton = "UI_Lobby_Battle_Start", PvEBattleStartButton = ArenaStartButton;
    public const string StarTutorialBattle = ArenaStartButton, RideOutButton = "Start";
    public const string PostButton = "UI_Basic_Button_Post", StarBox = "UI_Basic_Button_StarChest";
    public const string FriendButton = "UI_Basic_Button_Friend", AddFriendTabButton = "UI_TabButton3";
    public const string SuperBoxButton = "UI_Main_Button_SuperBox";
}

/// <summary>The names by which the guide tells apart who asks it for a pointer.</summary>
public static class TutorialUIName
{
    public const string RootUI = "RootUI", LoadingView = "LoadingView", QuestPopup = "QuestPopup", FriendForm = "FriendForm";
    public const string PVEChapterForm = "PVEChapterForm", BattleSettingPopUp = "BattleSettingPopup";
    public const string BattleTutorialForm = "BattleTutorialForm";
}
