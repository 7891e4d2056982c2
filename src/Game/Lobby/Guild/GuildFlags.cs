namespace Game.Lobby;

/// <summary>The flags that guilds ride under.</summary>
public static class GuildFlags
{
    public static l_GuildFlag? Find(int flagId) => l_GuildFlag.List.Find(flag => flag.Id == flagId);

    /// <summary>A flag that the table lacks shows nothing.</summary>
    public static void Show(GameUITexture picture, int flagId) => UIHelper.ReplaceImage(picture, Find(flagId)?.AssetName ?? "");
}
