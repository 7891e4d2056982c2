namespace Game.Ui;

/// <summary>Beside the text field of a dialog: when a message that stood before the dialog has gone, the player types on.</summary>
public sealed class TypesOn : Component
{
    private bool wasCovered;

    protected override void OnFrame()
    {
        // In the frame in which the game begins anew, the root has gone before its dialogs.
        if (UIManager.BaseScene == null) return;
        var isCovered = UIManager.BaseScene.Asking != this.Above<BaseDialog>();
        if (wasCovered && !isCovered) this.Require<TextInput>().Selected = true;
        wasCovered = isCovered;
    }
}
