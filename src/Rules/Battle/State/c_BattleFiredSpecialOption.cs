namespace Rules;

public sealed partial class c_BattleFiredSpecialOption
{
    public c_BattleFiredSpecialOption()
    {
    }

    /// <param name="now">Start and end come from one reading: an effect without duration must end when it started.</param>
    public c_BattleFiredSpecialOption(
        long playerID, c_BattleSpecialOptionEffect effect, int specialID, long skillInstanceID, DateTime now)
    {
        PlayerID = playerID;
        Effect = effect;
        SpecialID = specialID;
        OverlapCount = 1;
        EffectCycleMS = effect.CycleMS;
        RemainCount = effect.InvokeCount;
        IsPassive = effect.InvokeCount == 0;
        Run(skillInstanceID, now);
    }

    /// <summary>It waits for a shot that uses it up, however long its time is over.</summary>
    public bool IsOneShot => !IsPassive && Effect.TimeMS == 0;

    /// <summary>Lets the option's time begin at this moment.</summary>
    public void Run(long skillInstanceID, DateTime now)
    {
        RecentSkillInstanceId = skillInstanceID;
        CycleCount = 0;
        StartTime = now.Ticks;
        EndTime = now.Ticks + Effect.TimeMS * TimeSpan.TicksPerMillisecond;
        IsActive = IsNeedToShowEffect = IsNeedToSecondEffect = true;
    }

    public void DoOverlap()
    {
        OverlapCount++;
        RemainCount = Effect.InvokeCount;
    }

    public void ResetOverlap()
    {
        OverlapCount = 1;
        RemainCount = Effect.InvokeCount;
    }
}
