namespace Game.Lobby;

/// <summary>The way from the lobby to the choice of a character, and back if the player thinks better of it.</summary>
public static class RiderChange
{
    /// <param name="root">Runs it: the screen that asks is gone before it has ended.</param>
    public static void Begin(BaseFormScene root)
    {
        root.StartRoutine(SyncGuilds());
        root.StartRoutine(root.FadeShowForm(EFormType.CharSelectForm, true, () =>
        {
            if (root.GetActiveForm<CharSelectForm>() is var form && form) form.hasBackMainForm = true;
        }));
    }

    private static IEnumerator SyncGuilds()
    {
        foreach (var player in Cache.Me.ListPlayer.ToArray()) yield return GuildRpcHelper.SyncMyGuildInfo(player.PlayerId);
    }
}
