namespace Game.Ui;

/// <summary>Where a duel has left the rider: his arena's emblem, his stars or his place, and the arena that pays next.</summary>
public sealed class ArenaStanding : Component
{
    public Picture ArenaIcon;
    public Label ArenaLevelLabel, ArenaNameLabel, NextArenaLabel, NextArenaNameLabel, ArenaCurRankLabel, StarCountLabel;
    public Sprite[] ArenaStars = [];

    /// <param name="place">Among his rivals.</param>
    public void Show(BattleArenaResult result, int place)
    {
        var (rank, points) = (result.Me.ArenaRank, result.CurrentArenaPoint);
        ArenaShowUtil.SetAraneStar(rank, points, ArenaStars);
        ArenaShowUtil.CountStars(StarCountLabel, rank, points);
        ArenaShowUtil.SetArenaIcon(
            rank, points, ArenaIcon, ArenaLevelLabel, ArenaNameLabel, NextArenaLabel, NextArenaNameLabel, place, ArenaCurRankLabel);
    }
}
