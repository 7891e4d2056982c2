namespace Game.Core;

/// <summary>A message with one button, for which a routine can wait.</summary>
public sealed class LoadingPopupViewer : Component
{
    [Filled] private Label CommonPopupTitleLabel;
    [Filled] private Label CommonPopupMentLabel;
    [Filled] private Button CommonPopupCenterOKButton;

    /// <summary>The button was pressed since the message came.</summary>
    public bool OnClick { get; private set; }

    /// <summary>It is hidden until <see cref="ClickChecking"/>.</summary>
    public static LoadingPopupViewer Create(Transform parent) =>
        SceneObjectAllocator.ResAllocate(SystemResourcePath.UIPath + "CommonPopup", parent)!.Require<LoadingPopupViewer>();

    public IEnumerator ClickChecking(string title, string contents)
    {
        (OnClick, CommonPopupTitleLabel.Text, CommonPopupMentLabel.Text) = (false, title, contents);
        Owner.IsActive = true;
        yield return Wait.Until(() => OnClick);
        Owner.IsActive = false;
    }

    protected override void OnCreated()
    {
        CommonPopupCenterOKButton.Clicked.Set(() => OnClick = true);
        Owner.IsActive = false;
    }
}
