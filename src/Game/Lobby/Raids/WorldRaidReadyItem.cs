/*
 * Writes one rider's figures into six labels in a single call; level 12 reads "Lv.12", and attack,
 * health and energy are grouped by thousands, without decimals.
 */
namespace Game.Lobby;

/// <summary>One rider's figures before a raid.</summary>
public sealed class WorldRaidReadyItem : Component
{
    public Label _myLevel, _myName, _myGuildName, _myAttack, _myHealth, _myEnergy;

    public void SetCharInfo(int level, string name, string guild, int attack, int health, int energy)
    {
        (_myLevel.Text, _myName.Text, _myGuildName.Text) = ($"Lv.{level}", ForeignText.Line(name), ForeignText.Line(guild));
        (_myAttack.Text, _myHealth.Text, _myEnergy.Text) = ($"{attack:N0}", $"{health:N0}", $"{energy:N0}");
    }
}
