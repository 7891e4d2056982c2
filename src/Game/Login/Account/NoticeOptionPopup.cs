/*
 * Ask opens the dialog and hands it to Initialize, which shows one confirming button for the type
 * and keeps the callback; pressing that button runs the callback and closes the dialog.
 */
namespace Game.Login;

public enum NoticeOptionType
{
    /// <summary>
    /// The numeric values index the button array in Initialize, so both must keep the same order:
    /// LogOut is 4 and shows byType[4], LogOutBtn.
    /// </summary>
    Ok, Ok_Cencel, SocialLoad, SocialDisConnect, LogOut, DropOut,
}

/// <summary>A question about the account, whose confirming button says what will happen.</summary>
public sealed class NoticeOptionPopup : BaseDialog
{
    public Label Contents;
    public SceneObject CenterOKBtn, OKBtn, LoadBtn, DisConnectBtn, LogOutBtn, DropOutBtn, CencelBtn;

    private Action? OKCallback;

    public override EPopUpType Type => EPopUpType.NoticeOptionPopup;

    public static void Ask(string text, NoticeOptionType type, Action? confirmed) =>
        Open<NoticeOptionPopup>(EPopUpType.NoticeOptionPopup).OrNull()?.Initialize(text, type, confirmed);

    public void Initialize(string text, NoticeOptionType type, Action? callback)
    {
        SceneObject[] byType = [CenterOKBtn, OKBtn, LoadBtn, DisConnectBtn, LogOutBtn, DropOutBtn];
        foreach (var (i, button) in byType.Index()) button.IsActive = i == (int)type;
        CencelBtn.IsActive = type is > NoticeOptionType.Ok and <= NoticeOptionType.DropOut;
        (Contents.Text, OKCallback) = (text, callback);
    }

    /// <summary>Where there is nothing to decline, Back goes on as OK does.</summary>
    public override void OnBack()
    {
        // Initialize activates CenterOKBtn for Ok alone, the type that shows no CencelBtn.
        if (CenterOKBtn.IsActive) OnPushButton();
        else OnClose();
    }

    public void OnPushButton()
    {
        RunOnce(ref OKCallback);
        OnClose();
    }
}
