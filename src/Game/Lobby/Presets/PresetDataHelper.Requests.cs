namespace Game.Lobby;

public static partial class PresetDataHelper
{
    /// <summary>Changes to another page.</summary>
    /// <param name="endCallback">Runs only when the server has agreed.</param>
    public static void RefreshPrestPage(int page, Action? endCallback) => SkillStatRpcRpcHelper.SelectSkillStatPage(page, _ =>
    {
        Me.CharacterDetailInfo = null;
        endCallback?.Invoke();
    });

    /// <param name="text">Empty: that the page was saved.</param>
    /// <param name="callback">None: the skill screen is drawn anew, if it is open.</param>
    public static void RefreshToast(string? text, Action? callback)
    {
        SimpleToastPopup.CreateSimpleToastPopup(
            string.IsNullOrEmpty(text) ? LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.StatOptionSaveSuccess) : text,
            static () => TutorialManager.I.Tell(LessonSignal.CloseToast));
        if (callback is null) SkillStatForm.Instance.OrNull()?.Refresh();
        else callback();
    }
}
