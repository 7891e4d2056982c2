namespace Game.Lobby;

/// <summary>All chapters in a list, beside the map of the one that is picked.</summary>
public sealed class ChooseChapterPopup : BasePopupForm
{
    public UIDraggablePanel2 _scroll;
    public Picture ChapterBG;

    /// <summary>Lies over the button while the picked chapter is locked, or is the one that the player is in.</summary>
    public SceneObject ImPossibleButton;

    private PVEChapterForm _ChapterForm = null!;
    private int _ChapterId;

    public override EFormType Type => EFormType.ChooseChapterPopup;

    private bool CanOpen => IsClear(_ChapterId) && _ChapterId != _ChapterForm.ChapterID;

    /// <summary>The player has come as far as this chapter.</summary>
    public static bool IsClear(int chapterId) => chapterId <= PVEDataHelper.NextStage.ChapterId;

    public void Init(PVEChapterForm form, int chapterId)
    {
        (_ChapterForm, _ChapterId) = (form, chapterId);
        SetScrollList();
        ClickChapterAction(chapterId);
    }

    public void ClickChapterAction(int chapterId)
    {
        _ChapterId = chapterId;
        ChapterController.ShowMap(ChapterBG, chapterId);
        ImPossibleButton.IsActive = !CanOpen;
        _scroll.Refill();
    }

    public void ClickOk()
    {
        // A double click may end on a popup that is leaving.
        if (rootMain!.GetActiveForm<ChooseChapterPopup>() != this) return;
        if (!CanOpen)
        {
            UIManager.I.Tell(UI_MESSAGE.ChapterRefused);
            return;
        }
        OnClose();
        _ChapterForm.OpenChapter(_ChapterId);
    }

    private void SetScrollList()
    {
        var limit = l_SystemVariable.GetData<int>(SystemVariable.ChapterOpenLimit);
        var chapters = l_Chapter.List.FindAll(chapter => chapter.Id <= limit);
        _scroll.Fill<ChooseChapterItem>(
            chapters.Count, (row, i) => row.SetData(this, chapters[i], chapters[i].Id == _ChapterId, ClickChapterAction));
        _scroll.StartSetPosition(chapters.FindIndex(chapter => chapter.Id == _ChapterId));
    }
}
