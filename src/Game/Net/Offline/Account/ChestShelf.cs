namespace Game.Net;

/// <summary>The chests that wins in the arena bring, and the stars that fill the star box.</summary>
public sealed class ChestShelf
{
    public List<TimeBox> Boxes { get; set; } = [];
    /// <summary>Towards the next chest.</summary>
    public int Wins { get; set; }
    public int Stars { get; set; }
    /// <summary>How many steps of the star box were paid in this round.</summary>
    public int StarStepsTaken { get; set; }

    public static int StarsOfAStep => l_SystemVariable.GetData(SystemVariable.ConditionCountGetStarBox, 1);
    public static int StarSteps => l_SystemVariable.GetData(SystemVariable.StarBoxRewardStackCount, 1);

    /// <summary>
    /// A win is worth a star, and every few a chest, unless all slots are taken. Answers what the result screen shows: the wins with
    /// this one, and only the new chest, since any chest there counts as won.
    /// </summary>
    public GetTimeBoxResult CountWin(int chestId, OfflineAccount account, bool isDueAtOnce = false)
    {
        Stars = Math.Min(Stars + 1, StarsOfAStep * StarSteps);
        Wins++;
        var shown = Show([]);
        if (!isDueAtOnce && Wins < l_SystemVariable.GetData(SystemVariable.ConditionWinCountGetArenaBox, int.MaxValue)) return shown;
        Wins = 0;
        if (chestId == 0 || Boxes.Count >= l_SystemVariable.GetData(SystemVariable.ArenaBoxSlotMax, 0)) return shown;
        Boxes.Add(new() { ItemId = chestId, Itemuiid = account.NextId(), State = TimeBox.cnst_iBoxStateLocked, OpenTime = Clock.Local });
        shown.Boxes.Add(Boxes[^1]);
        return shown;
    }

    /// <summary>Wherever the clock is set, no chest has more than its whole time left, which is also what its price goes by.</summary>
    public void CatchUp()
    {
        foreach (var box in Boxes.Where(box => box.State == TimeBox.cnst_iBoxStateOpening))
        {
            var latest = Clock.Local.AddSeconds(l_Item.find(box.ItemId).CoolTime);
            if (box.OpenTime > latest) box.OpenTime = latest;
            if (box.OpenTime <= Clock.Local) box.State = TimeBox.cnst_iBoxStateUnLocked;
        }
    }

    /// <summary>The counters, with the boxes that the answer is about.</summary>
    public GetTimeBoxResult Show(List<TimeBox> boxes) => new()
    {
        Boxes = boxes, ArenaBoxRewardBattleCount = Wins, StarBoxRewardStarCount = Stars, StarBoxGotRewardCount = StarStepsTaken,
        Buffs = [], Extras = [],
    };
}
