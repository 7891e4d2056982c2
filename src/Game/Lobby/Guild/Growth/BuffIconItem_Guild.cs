/*
 * Draws the carried blessing's icon from the cache whenever it is enabled, and a countdown while
 * that blessing is enchanted.
 */
namespace Game.Lobby;

/// <summary>The player's blessing as a sign for any screen. It fills itself.</summary>
public sealed class BuffIconItem_Guild : Component
{
    public GameUITexture IconTexture;
    public SceneObject TimeObj;
    public Countdown RemainTime;

    protected override void OnEnabled()
    {
        var (guild, carried) = (Cache.Me.GetSelectedGuildInfo(), GuildBlessing.CarriedBy(Cache.Me.GetSelectedGuildMemberInfo()));
        UIHelper.ReplaceImage(IconTexture, guild is null ? "" : carried?.Icon ?? "");
        TimeObj.IsActive = carried?.IsEnchanted == true;
        // Total minutes keep hours in the count, so 90 minutes and 5 seconds reads 90:05. At the
        // end OnEnabled draws it all anew.
        if (TimeObj.IsActive)
            RemainTime.Run(guild!.EnchantBuffExpirationTime, left => $"{(int)left.TotalMinutes:00}:{left.Seconds:00}", OnEnabled);
    }
}
