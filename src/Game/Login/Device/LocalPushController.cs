namespace Game.Login;

using static SYSTEM_MESSAGE;

/// <summary>Reminds the player of his chests while he is away. What is due is reckoned as he goes, and forgotten when he is back.</summary>
public sealed class LocalPushController : Component
{
    /// <summary>The hours in which only those are woken who want it.</summary>
    private const int nightTime = 21, morningTime = 8;
    /// <summary>Seconds before he hears of what was ready already.</summary>
    private const int ReadyDelay = 10;

    private bool isBackground;

    protected override void OnStarted() => PushClear();

    protected override void OnPaused(bool away)
    {
        isBackground = away;
        if (away) Push();
        else PushClear();
    }

    protected override void OnQuit()
    {
        if (!isBackground) Push();
    }

    private static void PushClear()
    {
        AndroidHelper.AllClearPush();
        AndroidHelper.RemoveLocalNotification();
    }

    private static void Push()
    {
        if (!OptionInfo.isAlive() || OptionInfo.I.Push != 1) return;
        var now = ServerClock.Now;
        foreach (var (message, time) in Due(now))
        {
            if (time <= now || time.Hour is >= nightTime or < morningTime && OptionInfo.I.NightPush != 1) continue;
            var delay = time - now;
            AndroidHelper.SendLocalNotification(
                LocalSwitch.GetLocalUIString(UI_MESSAGE.GameTitle), LocalSwitch.GetLocalSystemMassage(message),
                (int)delay.TotalHours, delay.Minutes, delay.Seconds);
        }
    }

    /// <summary>One of each kind. A locked chest counts only while no other is being opened.</summary>
    private static IEnumerable<(SYSTEM_MESSAGE Message, DateTime Time)> Due(DateTime now)
    {
        var ready = Cache.Me.StarBoxRewardCoolTimeStamp;
        if (Cache.Me.GetStarChestBox() is not null)
            yield return (PushGetStarBoxReward, ready > now ? ready : now.AddSeconds(ReadyDelay));
        if (First(TimeBox.cnst_iBoxStateFreeOpening) is { } free) yield return (PushGetFreeBoxReward, free.OpenTime);
        if (First(TimeBox.cnst_iBoxStateOpening) is { } opening) yield return (PushGetArenaBoxReward, opening.OpenTime);
        else if (First(TimeBox.cnst_iBoxStateLocked) is not null)
            yield return (PushArenaBoxOpen, now.AddSeconds(l_SystemVariable.GetData<int>(SystemVariable.WaitSecPushArenBoxOpen)));

        static TimeBox? First(int state) => Cache.Me.ListTimeBox.Find(box => box.State == state);
    }
}
