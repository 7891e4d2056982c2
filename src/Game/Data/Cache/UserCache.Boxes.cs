namespace Game.Data;

public sealed partial class UserCache
{
    /// <summary>The uses left of a buff that may be used without end.</summary>
    public const int cnst_iUnlimitedRemainCount = -1;

    /// <summary>The buffs that let several chests open at a time, and one at once.</summary>
    public const int MoreOpeningBoxes = 10022, ChestKey = 10025;

    private const int Fatigue = 90001, BattleCounter = 4;

    /// <summary>The boxes that arena wins bring.</summary>
    public List<TimeBox> ListTimeBox = [];

    /// <summary>A box that has just come, until it was announced.</summary>
    public TimeBox? newTimeBox;

    /// <summary>Arena wins towards the next box.</summary>
    public int ArenaBoxRewardBattleCount;
    public int StarBoxRewardStarCount;
    public int StarBoxGotRewardCount;
    public DateTime StarBoxRewardCoolTimeStamp;
    public bool IsBuyOpenBoxBuff;

    /// <summary>The player was told that the next box will find no place.</summary>
    public bool IsShowMaxBoxSlotWarningPopup;

    public List<Buff> Buffers = [];
    public List<vv_EventElement> HotBuffers = [];
    public List<Extra> ExtraList = [];

    /// <summary>The player was told of this fatigue; see <see cref="GetTiredBuff"/>.</summary>
    public bool debuffOnce;

    public bool IsBlankTimeBox() => Cache.Me.ListTimeBox.Exists(box => box.State == TimeBox.cnst_iBoxVacancy);

    public TimeBox? GetStarChestBox() => Cache.Me.ListTimeBox.Find(box => box.State == TimeBox.cnst_iBoxStateStarBox);

    /// <summary>How many boxes may be opening at a time.</summary>
    public int GetTimeBoxOpenMax() =>
        Cache.Me.Buffers.Exists(buff => buff.BuffId == MoreOpeningBoxes) && l_Buff.Find(MoreOpeningBoxes) is { } row ? row.Value1 : 1;

    /// <summary>Whether no further box may begin to open.</summary>
    public bool IsAnyOpeningTimeBox() =>
        ListTimeBox.Count(box => box.State == TimeBox.cnst_iBoxStateOpening) >= GetTimeBoxOpenMax();

    /// <summary>True once when a fatigue has begun: it is time to tell the player.</summary>
    public bool GetTiredBuff()
    {
        var me = Cache.Me;
        var isTired = me.Buffers.Exists(buff => buff.BuffId == Fatigue)
            || me.ExtraList.Find(extra => extra.ExtraId == BattleCounter) is { } battles
                && battles.Value == l_SystemVariable.GetData<int>(SystemVariable.BattleFatigueWinCount);
        var isNews = isTired && !me.debuffOnce;
        me.debuffOnce = isTired;
        return isNews;
    }

    /// <summary>By how much the running buffs lower the price of a revival.</summary>
    public int GetRaidBuff_ReduceRevivalCost()
    {
        var now = ServerClock.Now;
        return (from buff in Buffers
                where buff.BuffUntil > now && buff.RemainCount != 0
                let row = l_Buff.Find(buff.BuffId)
                where row is not null
                select BuffHelper.getBuffValue(row, SkillFunction.RaidReduceRevivalCost)).Sum();
    }
}
