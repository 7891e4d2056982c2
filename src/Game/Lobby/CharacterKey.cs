namespace Game.Lobby;

/// <summary>Names what this computer keeps apart for each account and build of character.</summary>
public static class CharacterKey
{
    /// <param name="format">{0} is the account, {1} the build, {2} the slot.</param>
    public static string Of(string format, int slot = 0) =>
        string.Format(format, Cache.Me.Account.AccountId, Cache.Me.SelectedPlayer?.BodyType, slot);
}
