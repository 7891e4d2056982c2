namespace Game.Ui;

using static UI_MESSAGE;

/// <summary>A buff that the account carries: its sign, what is left of it, and as a tooltip what it does.</summary>
public sealed class BuffItem : UIScrollListBase
{
    private const int BasicBuff = 1, GuildBuff = 2, ByTime = -1;

    public Picture buffTexture;
    public Countdown buffTimeLabel;
    public SceneObject buffFx, timeObj, guildTagObj;

    public static void Fill(UIDraggablePanel2 list, List<Buff> buffs) =>
        list.Fill<BuffItem>(buffs.Count, (row, i) => row.SetBuffItem(buffs[i], Cache.Me.ServerTimeInterval));

    /// <summary>Its two largest units. Hours blink, so that they are not taken for minutes.</summary>
    public static string TimeText(TimeSpan left) => left switch
    {
        { Days: > 0 } => UIHelper.GetLocalSwitchUI(BuffDaysLeft, left.Days),
        { Hours: > 0 } => UIHelper.GetLocalSwitchUI(left.Seconds % 2 == 0 ? Time2 : Time2_1, left.Hours, left.Minutes),
        { Ticks: > 0 } => UIHelper.GetLocalSwitchUI(Time2, left.Minutes, left.Seconds),
        _ => "0",
    };

    public void SetBuffItem(Buff buff, TimeSpan serverInterval) =>
        SetBuffItem(buff.BuffId, buff.BuffUntil, buff.RemainCount, buff.RemainSecond, serverInterval);

    /// <param name="remainCount">Its uses; -1 for one that runs on time.</param>
    /// <param name="remainSecond">From 1 on, a time that stands still.</param>
    public void SetBuffItem(int buffId, DateTime until, int remainCount, long remainSecond, TimeSpan serverInterval)
    {
        var row = l_Buff.Find(buffId) is { NameMsgId: not 0 } named ? named : null;
        ShowIcon(row);
        (buffFx.IsActive, guildTagObj.IsActive) = (row is { BuffType: not BasicBuff }, row is { BuffType: GuildBuff });
        this.Require<ClickController>().SetLongClick(null);
        if (row is null) return;
        this.Require<ClickController>().SetToolTip(
            EtcMessage.GetMessage(row.NameMsgId).ETC_MSG, EtcMessage.GetMessage(row.DecsMsgId).ETC_MSG);

        var now = Clock.Local - serverInterval;
        timeObj.IsActive = remainSecond > 0 || remainCount != ByTime || until <= now.AddYears(1);
        if (remainSecond > 0) buffTimeLabel.Text = TimeText(TimeSpan.FromSeconds(Math.Min(remainSecond, int.MaxValue)));
        else if (timeObj.IsActive)
            buffTimeLabel.Run(until - now, left =>
                remainCount == ByTime || left == TimeSpan.Zero ? TimeText(left) : UIHelper.GetLocalSwitchUI(BuffLeftCount, remainCount));
    }

    public void SetBuffItemIcon(int buffId) => ShowIcon(l_Buff.Find(buffId));

    private void ShowIcon(l_Buff? row)
    {
        buffTimeLabel.Stop();
        (buffTexture.Owner.IsActive, timeObj.IsActive) = (row is not null, false);
        if (row is not null) UIHelper.ShowImage(buffTexture, row.Icon);
    }
}
