namespace Game.Lobby;

/// <summary>The row of the <see cref="WorldRankingTab"/>.</summary>
public sealed class WorldRankingListItem : RankingListItem;
