namespace Game.Lobby;

/// <summary>The row of the <see cref="NationRankingTab"/>.</summary>
public sealed class NationRankingListItem : RankingListItem;
