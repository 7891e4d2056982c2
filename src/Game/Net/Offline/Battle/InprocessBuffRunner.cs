namespace Game.Net;

/// <summary>Lets buffs work over time: a step at once, then one each tick until the rules end it.</summary>
public sealed class InprocessBuffRunner(RoomCache room, TimeScheduler scheduler)
{
    private const float WatchSecs = 1;

    public delegate void BuffTick(c_BattleTriggeredBuff triggered, c_BattleFiredBuff fired, c_BattlePlayerStatus target);

    public event BuffTick? OnBuffTick;

    public BattleRuleRunner Rules { private get; set; } = null!;

    public void StartBuff(c_BattleTriggeredBuff buff)
    {
        var fired = Rules.ApplyBuff(buff);
        var target = room.BattlePlayerStatusList.First(buff.targetId, static (row, id) => row.playerId == id)
            ?? throw new Orin2ClientException($"The battle has no status of player {buff.targetId}");
        OnBuffTick?.Invoke(buff, fired, target);
        if (!Rules.UpdateBuffState(buff)) return;
        scheduler.AddSchedule(buff.buffTick * 0.001f, StartBuff, buff);
        if (buff.totalBuffTickCount <= 0) scheduler.AddSchedule(WatchSecs, OnBuffUpdate, buff);
    }

    /// <summary>A buff that the rules have taken away takes its last step.</summary>
    public void RemoveBuff(c_BattleTriggeredBuff buff) => StartBuff(buff);

    /// <summary>A buff with long ticks may have to end between two of them.</summary>
    private void OnBuffUpdate(c_BattleTriggeredBuff buff)
    {
        if (Rules.CheckForceBuffEnd(buff)) StartBuff(buff);
        else scheduler.AddSchedule(WatchSecs, OnBuffUpdate, buff);
    }
}
