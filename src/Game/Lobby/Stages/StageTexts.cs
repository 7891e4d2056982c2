namespace Game.Lobby;

/// <summary>How the campaign's screens name chapters and stages, and what stands in the way.</summary>
public static class StageTexts
{
    // Texts whose names, where they have any, speak of other things.
    public const UI_MESSAGE NoGoldenArrows = (UI_MESSAGE)1244, StageClosed = (UI_MESSAGE)1247, ChapterRefused = (UI_MESSAGE)1307,
        NoTriesLeft = (UI_MESSAGE)1975, ClearsToday = (UI_MESSAGE)1062, StarsOfAll = (UI_MESSAGE)2113;
    private const UI_MESSAGE StageNumber = (UI_MESSAGE)1249;

    public static string Chapter(int chapterId) =>
        UIHelper.GetLocalSwitchUI(UI_MESSAGE.ChapterNumber, chapterId, LocalSwitch.GetLocalChapterMessage(chapterId).Name);

    public static string Number(l_Stage stage) => Number(stage.ChapterId, stage.Id);

    public static string Number(int chapterId, int stageId) =>
        UIHelper.GetLocalSwitchUI(StageNumber, chapterId, (stageId - 1) % PVEDataHelper.StagesOfChapter + 1);
}
