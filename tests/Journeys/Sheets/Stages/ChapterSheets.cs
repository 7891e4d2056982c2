namespace Journeys;

public class ChapterSheet : ScreenSheet<PVEChapterForm>
{
    /// <summary>0: the next one on the road.</summary>
    protected virtual int StageId => 0;

    public override IEnumerator Open()
    {
        OpenRoad.ToItsEnd();
        PVEDataHelper.DirectGoStage(StageId);
        return Root.AsyncShowFormType(EFormType.PVEChapterForm, null);
    }
}

/// <summary>The map of one chapter, turned to a stage, for somebody who has won so many.</summary>
public abstract class ChapterMapSheet(int stage, int won) : ChapterSheet
{
    protected override int StageId => stage;

    protected override void Prepare(OfflineAccount saved) => SeasonedAccount.WinStages(saved, won);
}

/// <summary>For a newcomer, the giant is out of reach: no stage is chosen.</summary>
public sealed class ChapterWonSheet : ChapterSheet
{
    protected override int StageId => 10;
}

/// <summary>Behind the last stage that is open.</summary>
public sealed class RoadEndSheet : ChapterSheet
{
    protected override void Prepare(OfflineAccount saved) =>
        SeasonedAccount.WinStages(saved, l_Stage.List.Find(static stage => stage is { ChapterId: > 0, NextStage: 0 })!.Id);
}

public sealed class ChapterLockedSheet : ChapterSheet
{
    protected override int StageId => 11;

    protected override void Prepare(OfflineAccount saved) => SeasonedAccount.WinStages(saved, 4);
}

public sealed class ChapterChoiceSheet : ScreenSheet<ChooseChapterPopup>
{
    public override IEnumerator Open()
    {
        yield return Root.AsyncShowFormType(EFormType.PVEChapterForm, null);
        Scenes.First<PVEChapterForm>()!.ShowAllChapterUI();
        Shown.ClickChapterAction(1);
    }
}
