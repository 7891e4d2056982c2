using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Net;

/// <summary>What a player without servers begins with and whom he meets, as written in the content of the program.</summary>
public sealed record OfflineContent
{
    private static readonly JsonSerializerOptions Format = new()
    {
        PropertyNameCaseInsensitive = true, ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter() },
    };

    public required Outfit Beginner { get; init; }
    /// <summary>From the first arena to the last, and there by the stars that bring them out.</summary>
    public required List<Opponent> Opponents { get; init; }

    /// <param name="folder">Of the answers that ship with the program.</param>
    public static OfflineContent Load(string folder) =>
        JsonSerializer.Deserialize<OfflineContent>(File.ReadAllText(PathIn(folder)), Format)!;

    public static string PathIn(string folder) => Path.Combine(folder, "offline", "beginner.json");

    /// <summary>Items by id. Those that do not fit a build are left out, so that one list serves all.</summary>
    public record Outfit
    {
        public required List<int> Worn { get; init; }
        /// <summary>Further items and how many of each.</summary>
        public Dictionary<int, int> Bag { get; init; } = [];
        /// <summary>Levels of what was learned. The first two that are arrows stand in the skill slots.</summary>
        public Dictionary<StatOption, int> Skills { get; init; } = [];
    }

    public sealed record Opponent : Outfit
    {
        public required int Arena { get; init; }
        /// <summary>He rides against those who have so many in his arena.</summary>
        public int Stars { get; init; }
        public required string Name { get; init; }
        /// <summary>A row of <see cref="l_CharacterProfile"/>.</summary>
        public int Portrait { get; init; }
        public required BodyType Body { get; init; }
        /// <summary>An item, as those that stand for a choice of looks; without one he has the plain face of his build.</summary>
        public int Face { get; init; }
        public required int Level { get; init; }
        /// <summary>How far all that he wears has been strengthened.</summary>
        public int GearLevel { get; init; } = 1;
        /// <summary>Of 100 shots, how many hit.</summary>
        public required int Accuracy { get; init; }
        /// <summary>Of 100 hits, where they land: head, body, mount's head, mount's body, weak point.</summary>
        public required int[] Hits { get; init; }
    }
}
