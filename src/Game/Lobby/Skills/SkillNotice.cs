/*
 * Looks up a system message by its id, fills in the arguments, and shows it as a toast or as a
 * popup with only an OK button.
 */
namespace Game.Lobby;

/// <summary>How the skill screens say no.</summary>
public static class SkillNotice
{
    public static void Toast(SYSTEM_MESSAGE id, params object[] args) => SimpleToastPopup.CreateSimpleToastPopup(Text(id, args));

    public static void Tell(SYSTEM_MESSAGE id, params object[] args) => Tell(Text(id, args));

    /// <summary>
    /// Takes finished text, so that SkillDetailPopup can pass a UI_MESSAGE line.
    /// </summary>
    public static void Tell(string text) =>
        UIManager.I.ShowLabelOnlyPopup(Text(SYSTEM_MESSAGE.MESSAGE_TITLE), text, E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);

    private static string Text(SYSTEM_MESSAGE id, params object[] args) => LocalSwitch.GetLocalSystemMassage(id).SafeFormat(args);
}
