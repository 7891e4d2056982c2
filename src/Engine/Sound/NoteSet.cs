namespace Engine;

/// <summary>
/// The rendered notes of one piece of music. Parts with the same instrument share them, and what dies away by itself is made once for all
/// lengths.
/// </summary>
internal sealed class NoteSet(MusicRecipe music, Func<string, InstrumentRecipe?> findInstrument)
{
    /// <summary>Half the rate is half the work and memory, and music needs no more.</summary>
    public const int Rate = SoundWork.Rate / 2;

    private readonly InstrumentRecipe?[] instruments = [.. music.Parts.Select(p => findInstrument(p.Instrument))];
    private readonly ConcurrentDictionary<(InstrumentRecipe, int, float), short[]> made = new();

    public void Render(Synth synth, string path)
    {
        for (int i = 0; i < instruments.Length; i++)
            if (instruments[i] is null)
                EngineLog.Write(LogKind.Warning, $"{path}: no loaded bank has the instrument '{music.Parts[i].Instrument}'");
        var wanted = music.Sections.SelectMany(s => s.Notes).Where(n => instruments[n.Part] is not null).DistinctBy(KeyOf);
        Parallel.ForEach(wanted, SoundWork.Quarter,
            n => made[KeyOf(n)] = synth.Render(instruments[n.Part]!, n.Frequency, n.Beats * music.SecondsPerBeat));
    }

    public short[]? Find(MusicNote note) => instruments[note.Part] is null ? null : made.GetValueOrDefault(KeyOf(note));

    private (InstrumentRecipe, int, float) KeyOf(MusicNote note) =>
        instruments[note.Part]! is var instrument && instrument.HasPitch
            ? (instrument, note.Key, instrument.HoldsNote ? note.Beats : 0)
            : (instrument, 0, 0);
}
