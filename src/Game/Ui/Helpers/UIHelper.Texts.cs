namespace Game.Ui;

public static partial class UIHelper
{
    /// <summary>A text with its values filled in.</summary>
    public static string GetLocalSwitchUI(UI_MESSAGE id, params object[] args) =>
        args.Length == 0 ? LocalSwitch.GetLocalUIString(id) : LocalSwitch.GetLocalUIString(id).SafeFormat(args);
}
