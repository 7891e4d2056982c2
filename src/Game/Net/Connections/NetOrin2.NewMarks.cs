namespace Game.Net;

/// <summary>Tells the lobby when to ask anew which of its buttons carry a "new" mark.</summary>
public sealed partial class NetOrin2
{
    private static bool _newDirty;
    private static float _uiNewUpdateInterval;

    /// <summary>Seconds; the server may set another value.</summary>
    public static float UiNewInterval = 60;

    public static bool UiNewDirty_Get => _newDirty;

    public static void UiNewDirty()
    {
        _newDirty = true;
        Cache.ControlTower?.LobbyFullRefresh();
    }

    /// <summary>Whether it is time; the time then begins anew.</summary>
    public static bool UiNewDirty_TakeAndInit()
    {
        var isDue = _newDirty || _uiNewUpdateInterval > UiNewInterval;
        if (isDue) UiNewClean();
        return isDue;
    }

    public static void UiNew_TimeGo() => _uiNewUpdateInterval += Clock.FrameTime;
    public static void UiNew_Expire() => _uiNewUpdateInterval = UiNewInterval + 1;

    public static void UiNewClean()
    {
        _newDirty = false;
        _uiNewUpdateInterval = 0;
    }
}
