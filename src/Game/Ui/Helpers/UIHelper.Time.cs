namespace Game.Ui;

public static partial class UIHelper
{
    /// <summary>The server's time, as far as this machine knows it.</summary>
    public static DateTime GetNowServerTime() => ServerClock.Now;
}
