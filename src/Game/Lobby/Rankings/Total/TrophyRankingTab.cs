namespace Game.Lobby;

/// <inheritdoc cref="WorldRankingTab"/>
public sealed class TrophyRankingTab : BaseTab;
