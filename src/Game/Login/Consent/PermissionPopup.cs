namespace Game.Login;

/// <summary>Tells, at the first start in Korea, what the game asks of the device. Needs nothing that is downloaded.</summary>
public sealed class PermissionPopup : BaseDialog
{
    private const string Key = "Permission";
    private const float SystemsTurn = 0.3f;

    public Label TitleLabel, MessageLabel, ButtonLabel;
    public Action? endCallback;

    public override EPopUpType Type => EPopUpType.PermissionPopup_China;
    public bool IsComplate { get; private set; }

    public static bool GetPermission() => Preferences.Number(Key) != 0;
    public static void SetPermission(bool isGiven) => Preferences.Set(Key, isGiven ? 1 : 0);

    public override void Show()
    {
        base.Show();
        (TitleLabel.Text, MessageLabel.Text) = (StartText.Notice.Text(), StartText.Permissions.Text());
        ButtonLabel.Text = StartText.Ok.Text();
    }

    public void OnPermission()
    {
        IsComplate = true;
        RunOnce(ref endCallback);
        OnClose();
    }

    /// <summary>Also asks the system; the start goes on whatever that answers.</summary>
    public void CheckPermission()
    {
        AndroidHelper.RequestPermission();
        CallLater(OnPermission, SystemsTurn);
    }

    /// <summary>The start waits for an answer.</summary>
    public override void OnBack() => OnPermission();

    public override void OnClose() => OnHide();
}
