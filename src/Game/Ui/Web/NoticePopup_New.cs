/*
 * Fills the list with notices and shows the one at selectIndex, which the rows also read to light
 * their button. Show starts with the downloaded list, Initialize selects the first, and a pressed
 * row calls ShowNotice.
 */
namespace Game.Ui;

/// <summary>The notices of the content server: their titles on the left, one of them on the right. Their texts came at the start.</summary>
public sealed class NoticePopup_New : BaseDialog
{
    public UIDraggablePanel2 _leftScroll;
    public ScrollView _rightScroll;
    public Label titleLabel, textLabel;
    public SceneObject Notices, NoNotices;

    /// <summary>
    /// Shared by these dialogs and kept after a close, until another is set.
    /// </summary>
    private static Action? ClosePopupCallback;

    private List<NoticeInfoData.Notice> NoticeListData = [];
    private int selectIndex = -1;

    public override EPopUpType Type => EPopUpType.NoticePopup_New;

    /// <summary>Runs whenever any of these dialogs closes.</summary>
    public static void SetCloseCallback(Action? callback) => ClosePopupCallback = callback;

    public override void Show()
    {
        base.Show();
        Initialize(AppCdnDataManager.NoticeListData ?? []);
    }

    public void Initialize(List<NoticeInfoData.Notice> notices)
    {
        (NoticeListData, selectIndex) = (notices, -1);
        (Notices.IsActive, NoNotices.IsActive) = (NoticeListData.Count > 0, NoticeListData.Count == 0);
        if (NoticeListData.Count == 0) return;
        _leftScroll.Fill<EventTabItem>(NoticeListData.Count, (row, index) =>
        {
            row.SetData(this, NoticeListData[index]);
            row.SetActiveButton(index == selectIndex);
        });
        // Gets past the check for the same index because selectIndex was set to -1 above, even if
        // 0 was chosen before.
        ShowNotice(0);
    }

    public void ShowNotice(int index)
    {
        if (index == selectIndex) return;
        var notice = NoticeListData[selectIndex = index];
        notice.IsNew = false;
        titleLabel.Text = notice.NoticeTitle ?? "";
        textLabel.Text = AppCdnDataManager.TextOf(notice);
        _rightScroll.ResetPosition();
        // Comes last, so that the rows are filled with the new selection and without the mark of
        // the notice just opened.
        _leftScroll.Refill();
    }

    public override void OnClose()
    {
        // A second close must not run the callback again.
        if (!IsShow) return;
        ClosePopupCallback?.Invoke();
        base.OnClose();
    }
}
