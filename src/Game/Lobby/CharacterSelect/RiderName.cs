namespace Game.Lobby;

/// <summary>What a character may be called. The lobby checks once more for itself.</summary>
public static class RiderName
{
    public static int Shortest => l_SystemVariable.GetData<int>(SystemVariable.CharacterNameStringMin);
    public static int Longest => l_SystemVariable.GetData<int>(SystemVariable.CharacterNameStringMax);

    /// <summary>False for a name that cannot be had; the player has then been told why.</summary>
    public static bool Check(string name)
    {
        if (UIManager.I.IsHasSpecial(name)) return false;
        var fault = name.Length < Shortest ? LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.LIMIT_CREATE_NAME)
            : name.Length > Longest ? LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.LIMIT_CREATE_NAME_MAX)
            : !IsValidChar(name) ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.RiderNameSigns)
            : ChattingManager.I.IncludeBadWordForName(name) ? LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.CREATE_NAME_BAD)
            : null;
        if (fault is null) return true;
        UIManager.I.Tell(fault);
        return false;
    }

    /// <summary>Letters of the player's language. Where that has no list of its own: any letters, with their accents, and digits.</summary>
    public static bool IsValidChar(string text) => LocalSwitch.CheckValidInput("CharName", text)
        && text.All(c => char.IsLetterOrDigit(c) || char.GetUnicodeCategory(c) == System.Globalization.UnicodeCategory.NonSpacingMark);
}
