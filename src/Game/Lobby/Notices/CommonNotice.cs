namespace Game.Lobby;

/// <summary>A text to be read before playing: the age limit, or the operator's newest notice.</summary>
public class CommonNotice : BaseDialog
{
    public Label TitleLabel, AgeLimitScrollLabel, NoticeScrollLabel;
    public ScrollView m_SV;

    private Action? _endCallback;

    public override EPopUpType Type => EPopUpType.CommonNotice;

    public void AgeLimitPopupSetting(Action? onClose)
    {
        _endCallback = onClose;
        ShowBody(AgeLimitScrollLabel, LocalSwitch.GetLocalUIString(UI_MESSAGE.AgeLimitTitle));
    }

    public void NewNoticePopupSetting(Action? onClose)
    {
        _endCallback = onClose;
        if (AppCdnDataManager.NoticeListData is not [var notice, ..]) return;
        NoticeScrollLabel.Text = AppCdnDataManager.TextOf(notice);
        ShowBody(NoticeScrollLabel, notice.NoticeTitle ?? "");
    }

    public override void OnClose()
    {
        base.OnClose();
        RunOnce(ref _endCallback);
    }

    private void ShowBody(Label body, string title)
    {
        TitleLabel.Text = title;
        AgeLimitScrollLabel.Owner.IsActive = body == AgeLimitScrollLabel;
        NoticeScrollLabel.Owner.IsActive = body == NoticeScrollLabel;
        m_SV.ResetPosition();
    }
}
