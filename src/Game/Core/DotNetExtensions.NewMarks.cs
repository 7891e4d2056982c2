using System.Globalization;

namespace Game.Core;

/// <summary>What carries a "new" mark in the lobby.</summary>
[Flags]
public enum EUINewBasic
{
    Mail = 1 << 1, Reward = 1 << 2, Inventory = 1 << 3, Achievement = 1 << 4, DailyAchievement = 1 << 5, Friend = 1 << 6, Skill = 1 << 7,
    Shop = 1 << 8, AccrueAttendance = 1 << 9, ContinueAttendance = 1 << 10, ArenaRankingReward = 1 << 11, ArenaSeasonStart = 1 << 12,
    RivalRankingResult = 1 << 13, Guild = 1 << 14, Advertisement = 1 << 15, Pass = 1 << 16,
}

/// <summary>Values that may come with the marks.</summary>
[Flags]
public enum EUINewExtra
{
    ServerTime = 1 << 1, ShopSignBoard = 1 << 2, EventAchievement = 1 << 3, NationalAthlete = 1 << 4, ExpectedNextAdEnable = 1 << 5,
}

public static partial class DotNetExtensions
{
    public static bool isNew(this UINewEx ui, EUINewBasic flag) => HasAll(ui.BasicBoolValue, (int)flag);

    /// <summary>The server said whether it is new.</summary>
    public static bool hasValue(this UINewEx ui, EUINewBasic flag) => HasAll(ui.BasicSetFlags, (int)flag);
    public static bool hasValue(this UINewEx ui, EUINewExtra flag) => HasAll(ui.ExtraSetFlags, (int)flag);

    /// <summary>False when the server did not send it, and for several flags at once.</summary>
    public static bool GetValue<T>(this UINewEx ui, EUINewExtra flag, out T? output)
    {
        output = default;
        if (!ui.hasValue(flag) || !Enum.IsDefined(flag)) return false;
        object? value = flag switch
        {
            EUINewExtra.ServerTime => ui.ServerTime,
            EUINewExtra.ShopSignBoard => ui.ShopSignBoard,
            EUINewExtra.EventAchievement => ui.EventAchievement,
            EUINewExtra.NationalAthlete => ui.NationalAthlete,
            _ => ui.ExpectedNextAdEnable,
        };
        if (value is not null) output = (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture);
        return true;
    }

    private static bool HasAll(int bits, int wanted) => (bits & wanted) == wanted;
}
