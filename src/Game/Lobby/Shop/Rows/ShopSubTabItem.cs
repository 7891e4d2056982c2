namespace Game.Lobby;

using static ShopDataHelper;

/// <summary>A sub tab of the shop, or the tab of one day of an offer that pays over several.</summary>
public sealed class ShopSubTabItem : UIScrollListBase
{
    private const int NoTab = -1;

    public SceneObject TopLockObj, NewMarkObj;
    public Label label_SubTabNameOn, label_SubTabNameOff;

    private int _tabid = NoTab, _index = -1;
    private Action? _click;
    private Action<int>? _payClick;

    /// <summary>While no sub tab is chosen, the first one is.</summary>
    /// <param name="click">The player has chosen this one.</param>
    public void SetData(int index, int tabId, Action click)
    {
        (_tabid, _click) = (tabId, click);
        label_SubTabNameOn.Text = label_SubTabNameOff.Text = GetTabTilteStr(tabId);
        if (SelectSubTab == NoneSelect && index == 0) Choose();
        this.Require<Toggle>().Value = tabId == SelectSubTab;
    }

    public void SetPayActTopTabData(int titleId, int index, RechargeActivityInfo info, Action<int> click)
    {
        (_index, _payClick) = (index, click);
        label_SubTabNameOn.Text = label_SubTabNameOff.Text = LocalSwitch.GetLocalUIString(titleId);
        var isReached = info.ActivityStatus == Offer.Running && index < info.CanGetDays;
        TopLockObj.IsActive = info.ActivityStatus is Offer.Locked or Offer.Running && !isReached;
        NewMarkObj.IsActive = isReached && index > 0 && UIHelper.StringSplit(info.HaveGetDays ?? "", ';')?.ElementAtOrDefault(index) == "0";
    }

    public void OnSubTabToggleClick()
    {
        if (_tabid == NoTab)
        {
            NewMarkObj.IsActive = false;
            _payClick?.Invoke(_index);
        }
        else if (_tabid != SelectSubTab)
        {
            Choose();
            _click?.Invoke();
        }
    }

    private void Choose() => (SelectbeforeTab, SelectSubTab) = (SelectSubTab, _tabid);
}
