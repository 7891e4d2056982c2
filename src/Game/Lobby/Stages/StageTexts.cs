namespace Game.Lobby;

/// <summary>How the campaign's screens name chapters and stages, and what stands in the way.</summary>
public static class StageTexts
{
    // Texts whose own names speak of other things.
    public const UI_MESSAGE NoGoldenArrows = UI_MESSAGE.DailyRaidTakingPartInEndPopup, NoTriesLeft = UI_MESSAGE.ChapterNumer,
        ClearsToday = UI_MESSAGE.AttendanceReset;
    private const UI_MESSAGE StageNumber = UI_MESSAGE.ResultRewardTitleMain;

    public static string Chapter(int chapterId) =>
        UIHelper.GetLocalSwitchUI(UI_MESSAGE.ChapterNumber, chapterId, LocalSwitch.GetLocalChapterMessage(chapterId).Name);

    public static string Number(l_Stage stage) => Number(stage.ChapterId, stage.Id);

    public static string Number(int chapterId, int stageId) =>
        UIHelper.GetLocalSwitchUI(StageNumber, chapterId, (stageId - 1) % PVEDataHelper.StagesOfChapter + 1);
}
