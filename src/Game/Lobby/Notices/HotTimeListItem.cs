namespace Game.Lobby;

/// <summary>A running bonus, and how long it lasts.</summary>
public class HotTimeListItem : UIScrollListBase
{
    public Picture tex_Icon;
    public Label label_Title, label_Info;
    public Countdown label_Time;

    public void SetData(vv_EventElement bonus) => Show(bonus.PrefabName, LocalSwitch.GetLocalEventUIString(bonus.TitleId),
        LocalSwitch.GetLocalEventUIString(bonus.TitleInfoId), bonus.EndTime);

    public void SetData(Buff buff)
    {
        if (l_Buff.Find(buff.BuffId) is not { } row) return;
        Show(row.Icon, LocalSwitch.GetLocalEtcMessage(row.NameMsgId).ETC_MSG, LocalSwitch.GetLocalEtcMessage(row.DecsMsgId).ETC_MSG,
            buff.BuffUntil);
    }

    private void Show(string? icon, string title, string info, DateTime end)
    {
        UIHelper.ShowImage(tex_Icon, icon ?? "");
        (label_Title.Text, label_Info.Text) = (title, info);
        label_Time.Run(end, left =>
            left > TimeSpan.Zero ? EventModuleBase.EventText(EVENT_MESSAGE.LastHour, (int)left.TotalHours, left.Minutes) : "0");
    }
}
