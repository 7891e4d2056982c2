namespace Game.Lobby;

/// <summary>Each friend can be sent one gift a day. That day begins at an hour of the server's choosing.</summary>
public static class FriendGifts
{
    /// <summary>Until a friend who had a gift then can have the next; none when he can now.</summary>
    public static TimeSpan? Wait(DateTime lastSent, DateTime now)
    {
        var dayBegan = now.Date.AddHours(UIHelper.GetSystemVariable(SystemVariable.GiftsForFriendsCooltime) % 24);
        if (dayBegan > now) dayBegan = dayBegan.AddDays(-1);
        return lastSent < dayBegan ? null : dayBegan.AddDays(1) - now;
    }
}
