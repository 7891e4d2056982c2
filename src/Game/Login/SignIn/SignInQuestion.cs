namespace Game.Login;

/// <summary>A question in the shared message box, for steps that wait for an answer: Back closes that box without giving one.</summary>
public static class SignInQuestion
{
    /// <summary>Exactly one of the three runs, unless the <paramref name="asker"/> goes first.</summary>
    public static void Ask(Component asker, string title, string text, E_BUTTONSTYLE buttons, Action first, Action second, Action dismissed)
    {
        var isAnswered = false;
        var box = UIManager.I.ShowLabelOnlyPopup(title, text, buttons, E_LABELSTYLE.LABEL_ONLY, () => Answer(first), () => Answer(second));
        asker.StartRoutine(Watch());

        void Answer(Action answer)
        {
            isAnswered = true;
            answer();
        }

        IEnumerator Watch()
        {
            while (!isAnswered && box && box.IsShow) yield return null;
            if (!isAnswered) dismissed();
        }
    }
}
