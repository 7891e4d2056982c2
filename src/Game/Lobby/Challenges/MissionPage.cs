namespace Game.Lobby;

/// <summary>
/// A page of missions, claimed one by one or all at once. It asks for its list each time that it is shown: the server counts much by
/// itself. A request that fails says nothing; the page then shows what is known.
/// </summary>
public abstract class MissionPage : BaseTab
{
    public UIDraggablePanel2 scrollContent;
    /// <summary>Above the list, for the mission that counts the others; without it that one stands in the list.</summary>
    public MissionRow? allClearMissionItem;

    private List<Mission> listed = [];
    private bool isClaiming, staysScrolled;

    /// <summary>The list has been filled anew.</summary>
    public Action? Drawn { get; set; }

    /// <summary>Of the whole list, in view or not. The row above it has its own button.</summary>
    public List<Mission> Claimable => listed.FindAll(mission => mission.CanClaim);

    /// <summary>What the cache has now.</summary>
    protected abstract IEnumerable<Mission> Missions { get; }
    protected virtual bool ClaimedLast => true;

    public override void Show()
    {
        base.Show();
        staysScrolled = false;
        Reload();
    }

    public override void UpdateData()
    {
        var missions = Missions.ToList();
        if (allClearMissionItem)
        {
            var allClear = missions.FindLast(mission => mission.IsAllClear);
            missions.RemoveAll(mission => mission.IsAllClear);
            allClearMissionItem.Owner.IsActive = allClear is not null;
            if (allClear is not null) allClearMissionItem.OnSetItemData(allClear, Claim);
        }
        listed = Mission.InOrder(missions, ClaimedLast);
        if (staysScrolled) scrollContent.Refill(listed.Count);
        else scrollContent.Fill<MissionRow>(listed.Count, (row, i) => row.OnSetItemData(listed[i], Claim));
        (staysScrolled, isClaiming) = (true, false);
        Drawn?.Invoke();
    }

    public void Reload() => Request(_ => Redraw());

    public void Claim(Mission mission) => Claim([mission]);

    public void ClaimAll() => Claim(Claimable);

    /// <summary>Brings the list into the cache, and ends in any case.</summary>
    protected abstract void Request(Action<Exception?> end);

    /// <summary>At the end of a request. The page may have gone meanwhile.</summary>
    protected void Redraw()
    {
        if (this) UpdateData();
    }

    /// <summary>Until the list has been drawn again its rows offer what may be paid already, so nothing more is sent.</summary>
    private void Claim(List<Mission> missions)
    {
        if (isClaiming || missions is not [var first, ..]) return;
        isClaiming = true;
        var ids = missions.ConvertAll(mission => mission.Id);
        switch (first.EventId, ids.Count)
        {
            case ({ } eventId, 1): EventAchievementRpcHelper.RequestCompensateAchieveEvent(eventId, first.Id, End); break;
            case ({ } eventId, _): EventAchievementRpcHelper.RequestCompensateListAchieveEvent(eventId, ids, End); break;
            case (null, 1): AchievementRpcHelper.RequestCompensate(first.Id, End); break;
            default: AchievementRpcHelper.RequestCompensateList(ids, End); break;
        }

        void End(Exception? failure)
        {
            if (failure is null)
            {
                RewardToast.Show(missions.Select(mission => mission.Reward),
                    isMailed: item => item.SubCategory is not (ItemSubCategory.Goldbar or ItemSubCategory.PassExp));
                LobbyTopHud.Refresh();
                if (first.EventId is null) AchievementUtil.ForgetPaid(ids);
            }
            if (this) Reload();
        }
    }
}
