/*
 * Shows one notice or event and passes a press back to the dialog that filled it. Each SetData
 * remembers its own kind of dialog, and the matching click method does nothing while that dialog
 * is not set or is gone.
 */
namespace Game.Ui;

/// <summary>A row in the list on the left of a dialog with notices or events.</summary>
public sealed class EventTabItem : UIScrollListBase
{
    public Label label_EventName, label_EventInfo;
    public SceneObject obj_OnButton, obj_OffButton;
    /// <summary>
    /// May be left out of a row: both SetData methods then skip the mark.
    /// </summary>
    public SceneObject? obj_NewMark;

    private NoticePopup_New? noticePopup_New;
    private EventModulePopup? parentsPopup;
    private long eventId;

    public void SetData(EventModulePopup centre, vv_EventElement element, bool isNew)
    {
        (parentsPopup, eventId) = (centre, element.EventId);
        label_EventName.Text = EventModuleBase.EventText(element.TitleId);
        label_EventInfo.Text = EventModuleBase.EventText(element.TitleInfoId);
        if (obj_NewMark) obj_NewMark.IsActive = isNew;
    }

    public void SetData(NoticePopup_New dialog, NoticeInfoData.Notice notice)
    {
        noticePopup_New = dialog;
        label_EventName.Text = notice.NoticeTitle ?? "";
        label_EventInfo.Text = notice.NoticeSubTitle ?? "";
        if (obj_NewMark) obj_NewMark.IsActive = notice.IsNew;
    }

    public void Click_Button() => parentsPopup.OrNull()?.ShowEvent(eventId);

    public void Click_Notice_Button()
    {
        // ShowNotice takes the place in the list, so the row must already belong to one; events go
        // by their id instead.
        if (noticePopup_New) noticePopup_New.ShowNotice(ListItem!.Index);
    }

    public void SetActiveButton(bool isOn) => (obj_OnButton.IsActive, obj_OffButton.IsActive) = (isOn, !isOn);
    public void ReleaseButton() => SetActiveButton(false);
}
