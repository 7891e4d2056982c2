/*
 * Gathers what the random player does across starts and sums it up in a few lines, where the
 * unseen screens are those in Stage.Screens that Seen lacks, sorted by name.
 */
namespace Journeys;

/// <summary>What the random player did and saw, over all starts of the game.</summary>
internal sealed class Trail
{
    public List<string> Moves { get; } = [];
    /// <summary>
    /// Keyed by control, so its Count in the report gives distinct controls, not presses.
    /// </summary>
    public Dictionary<string, int> Presses { get; } = [];
    public HashSet<Type> Seen { get; } = [];
    public SortedSet<string> Warnings { get; } = [];
    public int FightMoves { get; set; }

    public void Tell(int seed, TextWriter report)
    {
        report.WriteLine($"Seed {seed}: {Moves.Count} moves, {FightMoves} of them in fights, {Presses.Count} controls.");
        foreach (var warning in Warnings) report.WriteLine($"The log warned: {warning}");
        report.WriteLine($"Never seen: {string.Join(", ", Stage.Screens.Except(Seen).Select(type => type.Name).Order())}");
    }
}
