namespace Rules;

public sealed partial class vt_FriendState
{
    /// <summary>Begins a new day of gifts, once after each daily reset hour.</summary>
    public static vt_FriendState SetGiftCount(vt_FriendState friendState)
    {
        if (friendState.SendGiftCount == 0) return friendState;
        const int setting = (int)SystemVariable.InitializeFriendSystem;
        var hour = l_SystemVariable.Find(setting) ?? throw new Orin2Exception
        {
            ErrorCode = ContentsErrorCode.UndefinedException,
            Why = $"Can't Find l_SystemVariable by Id : {setting}",
        };
        var now = Clock.Local;
        var reset = now.Date.AddHours(int.Parse(hour.Data));
        if (reset > now) reset = reset.AddDays(-1);
        if (reset < friendState.LastGiftDateTime) return friendState;
        friendState.SendGiftCount = 0;
        friendState.LastGiftDateTime = now;
        return friendState;
    }
}
