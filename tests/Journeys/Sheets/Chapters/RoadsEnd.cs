namespace Journeys;

/// <summary>The film at the road's end, after the first victory in its last stage.</summary>
public sealed class HomecomingFilmSheet() : FilmsSheet(new() { StageId = 80 }, 0.8f);
