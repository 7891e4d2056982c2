namespace Game.Lobby;

/// <summary>A dialog of events that the lobby may open by itself, unless the player has switched that off for the day.</summary>
public abstract class EventPopupBase : BaseDialog
{
    /// <summary>The types of event, by <see cref="vv_EventElement.EvtType"/>, that make up a group.</summary>
    public static readonly IReadOnlyList<int> SuperBoxType = [322], EventType = [2, 306, 0], GiftBagType = [302, 325, 326, 321];

    /// <summary>No such dialog has closed since the program began.</summary>
    public static bool IsShowFirst = true;

    private Action? CloseCallback;

    /// <summary>Without a server there is nothing to offer.</summary>
    public static bool CanOpenPopup(EPopUpType type) => !NetworkNevlinController.IsOffline && !IsOffForToday(type);

    public static void SetNotOpenPopup(EPopUpType type, bool notOpening) =>
        Preferences.Set(DayMark(type), notOpening ? Clock.Local.Day : 0);

    /// <param name="notOpened">Runs in place of the other when the player is not on the main screen.</param>
    public static void CreatePopup(EPopUpType type, Action? closed, Action? notOpened)
    {
        var root = UIManager.BaseScene;
        var dialog = root && root.currentForm.OrNull() is LobbyMainForm ? root.ShowPopUpType<EventPopupBase>(type) : null;
        if (dialog) dialog.CloseCallback = closed;
        else notOpened?.Invoke();
    }

    public override void OnClose()
    {
        base.OnClose();
        RunOnce(ref CloseCallback);
    }

    protected static bool IsOffForToday(EPopUpType type) => Preferences.Number(DayMark(type)) == Clock.Local.Day;

    private static string DayMark(EPopUpType type) => $"{type}_{Cache.SelectedPlayerid}";
}
