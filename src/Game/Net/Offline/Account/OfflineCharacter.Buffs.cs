namespace Game.Net;

/// <summary>What helps for some days in the camp. Such an item never lies in the bag; its id is that of its row in l_Buff.</summary>
public sealed partial class OfflineCharacter
{
    public int ChestsAtATime => HasBuff(UserCache.MoreOpeningBoxes) ? l_Buff.Find(UserCache.MoreOpeningBoxes)!.Value1 : 1;

    /// <summary>What is over stays in the list: on a clock that was ahead for an evening, it only seems to be.</summary>
    public List<Buff> RunningBuffs => Buffs.FindAll(buff => buff.BuffUntil > Clock.Local);

    public bool HasBuff(int buffId) => RunningBuffs.Exists(buff => buff.BuffId == buffId);

    /// <summary>Another key is one use more; any other buff lasts longer. Both count from now on.</summary>
    private void AddBuff(int buffId, int count)
    {
        if (RunningBuffs.Find(known => known.BuffId == buffId) is not { } buff)
        {
            Buffs.RemoveAll(known => known.BuffId == buffId);
            Buffs.Add(buff = new() { BuffId = buffId, BuffUntil = Clock.Local });
        }

        var (isKey, since) = (buffId == UserCache.ChestKey, BeginningOf(buff) ?? Clock.Local);
        var time = TimeSpan.FromMilliseconds(l_Buff.Find(buffId)!.ActionTime);
        buff.BuffUntil = isKey ? Clock.Local + time : buff.BuffUntil + time * count;
        buff.RemainSecond = (long)(buff.BuffUntil - since).TotalSeconds;
        buff.RemainCount = isKey ? Sum(buff.RemainCount, count) : UserCache.cnst_iUnlimitedRemainCount;
    }

    /// <summary>The account keeps how long a buff lasts in all. Those from before it did have no beginning.</summary>
    private static DateTime? BeginningOf(Buff buff) => buff.RemainSecond > 0 ? buff.BuffUntil.AddSeconds(-buff.RemainSecond) : null;

    /// <summary>What was bought on a clock that was far ahead begins when that is right again.</summary>
    private void CatchUpBuffs()
    {
        foreach (var buff in Buffs)
            if (BeginningOf(buff) is { } since) buff.BuffUntil -= since - SavedTime.Believe(since);
    }

    public void UseKey()
    {
        var key = RunningBuffs.Find(buff => buff.BuffId == UserCache.ChestKey) ?? throw Refusal.Of(ContentsErrorCode.InvalidRequest);
        if (--key.RemainCount == 0) Buffs.Remove(key);
    }
}
