namespace Game.Lobby;

/// <summary>A chapter in the list of all, with the face of its giant. A double click opens it.</summary>
public sealed class ChooseChapterItem : UIScrollListBase
{
    private const float LockedAlpha = 0.7f;

    public Transform chapterBossTrans;
    public Label chapterName;
    public SceneObject LockObj;
    public Widget LockAlpha;
    public Toggle toggle;

    public void SetData(ChooseChapterPopup parent, l_Chapter chapter, bool isCurrent, Action<int> action)
    {
        var touch = TouchListener.Of(Owner);
        touch.Clicked = _ => action(chapter.Id);
        touch.DoubleClicked = _ =>
        {
            action(chapter.Id);
            parent.ClickOk();
        };
        chapterName.Text = StageTexts.Chapter(chapter.Id);
        foreach (var face in chapterBossTrans.Children.ToArray()) face.Owner.DestroyNow();
        if (l_Stage.List.FindLast(stage => stage.ChapterId == chapter.Id) is { } last) ChapterController.ShowBoss(last, chapterBossTrans);
        toggle.Value = isCurrent;
        LockObj.IsActive = !ChooseChapterPopup.IsClear(chapter.Id);
        LockAlpha.Alpha = LockObj.IsActive ? LockedAlpha : 1;
    }
}
