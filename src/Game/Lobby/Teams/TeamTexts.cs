namespace Game.Lobby;

/// <summary>What the screens of a team tell in the same way.</summary>
public static class TeamTexts
{
    public static string Highlighted(string? playerName) => $"[FFE300]{ForeignText.Line(playerName)}[-]";

    /// <summary>In the words in which the server would refuse.</summary>
    public static void Refuse(int errorCode)
    {
        var told = LocalSwitch.GetLocalErrorMessage(errorCode);
        UIManager.I.ShowLabelOnlyPopup(told.TitleText, told.Text, E_BUTTONSTYLE.BUTTON_SYSTEM, E_LABELSTYLE.LABEL_ONLY);
    }
}
