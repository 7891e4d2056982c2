namespace Rules;

/// <summary>The texts of <c>EventUiMessage</c> that the screens of events call by name. Servers name others by their numbers.</summary>
public enum EVENT_MESSAGE
{
    DaysTaken = 12, DayNumber = 13, LastOfAll = 16, DaysAndHours = 32, Hours = 33, TimeLeft = 34, DrawsLeft = 48, Times = 49, LastHour = 63,
    GoldBars = 70, DaysLeft = 208, UntilMidnight = 283, ToGo = 780, Claim = 782, Claimed = 783,
}
