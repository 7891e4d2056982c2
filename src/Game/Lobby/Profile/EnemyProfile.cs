namespace Game.Lobby;

/// <summary>The same panel for another rider.</summary>
public sealed class EnemyProfile : LobbyProfile
{
    public void Set(MatchUserInfo opponent) => ShowLevel(opponent.player.Level, opponent.player.Exp);

    public void SetEnemy(vt_Player player, vt_Account? account = null)
    {
        ShowLevel(player.Level, player.Exp);
        (profileNameLabel.Text, profileLevelLabel.Text) = (ForeignText.Line(player.PlayerName), $"{player.Level}");
    }
}
