/*
 * Shows the member's blessing, or the off sign if he carries none. While it is enchanted, the time
 * left takes the place of its level in the same label.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>The blessing that the player carries, and how long it stays stronger.</summary>
public sealed class GuildBuffInfo : Component
{
    public SceneObject BuffOnObj, BuffOffObj;
    public GameUITexture BuffIconTexture;
    public Label BuffNameLabel;
    public Countdown EnchantBuffExpirationTimeLabel;

    public void SetBuffInfo(vt_Guild guild, vt_GuildMember? member)
    {
        var carried = GuildBlessing.CarriedBy(member);
        (BuffOnObj.IsActive, BuffOffObj.IsActive) = (carried is not null, carried is null);
        if (carried is not { } blessing) return;
        BuffNameLabel.Text = blessing.Name;
        UIHelper.ReplaceImage(BuffIconTexture, blessing.Icon);
        var left = EnchantBuffExpirationTimeLabel;
        // A countdown from an earlier call could otherwise write over the level set next.
        left.Stop();
        left.Text = Level(blessing.Level);
        if (blessing.IsEnchanted) left.Run(guild.EnchantBuffExpirationTime, TimeLeft, () => SetBuffInfo(guild, member));
    }
}
