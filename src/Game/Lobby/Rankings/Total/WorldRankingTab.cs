namespace Game.Lobby;

/// <summary>A page of the <see cref="PvpTotalRankingForm"/>; it has no entries.</summary>
public sealed class WorldRankingTab : BaseTab;
