namespace Game.Lobby;

/// <summary>One rank: its emblem, the stars that it takes, and whether it can be lost.</summary>
public sealed class ArenaPreviewItem : UIScrollListBase
{
    public Picture ArenaIcon;
    public Label ArenaLevelLabel;
    public SceneObject Star2Obj, Star3Obj, ProtectLabelObj;

    public void SetArenaPreviewItem(l_ArenaRank rank)
    {
        var hasLevel = rank.ArenaRankId < ArenaShowUtil.TopRank;
        (Star2Obj.IsActive, Star3Obj.IsActive) = (rank.ArenaStar == 2, hasLevel && rank.ArenaStar == 3);
        UIHelper.ShowImage(ArenaIcon, rank.AssetName);
        (ArenaLevelLabel.Owner.IsActive, ArenaLevelLabel.Text) = (hasLevel, $"{ArenaShowUtil.GetArenaLevel(rank.ArenaRankId)}");
        ProtectLabelObj.IsActive = rank.Relegation == 1;
    }
}
