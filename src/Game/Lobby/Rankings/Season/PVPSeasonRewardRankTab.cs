namespace Game.Lobby;

/// <summary>The player's rank, beside what each rank and place earns.</summary>
public sealed class PVPSeasonRewardRankTab : BaseTab
{
    public SceneObject ArenaShowObj;
    public Picture ArenaIcon;
    public Label ArenaLevelLabel, ArenaNameLabel, NextArenaLabel, NextArenaNameLabel, ArenaCurRankLabel;
    public Sprite[] ArenaStars = [];
    public UIDraggablePanel2 scrollContent;

    public override void Show()
    {
        base.Show();
        var (rank, points) = (Cache.Me.SelectedPlayer!.ArenaRank, Cache.Me.ArenaInfo?.ArenaPoint ?? 0);
        ArenaShowObj.IsActive = rank != 0;
        ArenaShowUtil.SetAraneStar(rank, points, ArenaStars);
        ArenaShowUtil.SetArenaIcon(rank, points, ArenaIcon, ArenaLevelLabel, ArenaNameLabel, NextArenaLabel, NextArenaNameLabel,
            OwnRanking.Places.LocalRanking, ArenaCurRankLabel);
        var rows = l_ArenaRankReward.List;
        scrollContent.Fill<ArenaRewardPreviewItem>(rows.Count, (row, i) => row.SetArenaRewardData(rows[i]));
    }
}
