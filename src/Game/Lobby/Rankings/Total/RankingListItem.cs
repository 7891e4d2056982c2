namespace Game.Lobby;

/// <summary>The row of a simple ranking: it can be marked, and loses the mark when it is filled again.</summary>
public abstract class RankingListItem : UIScrollListBase
{
    public SceneObject TotalRankingSelectSprite;

    public void OnSetItemData() => TotalRankingSelectSprite.IsActive = false;

    public void OnTotalRankingSelect() => TotalRankingSelectSprite.IsActive = true;
}
