using System.Collections.Concurrent;

namespace Engine;

/// <summary>A loaded bank. Its samples are made on other threads; until then its events are starting.</summary>
internal sealed class SoundBank(long handle, BankRecipe recipe)
{
    public readonly long Handle = handle;
    public readonly BankRecipe Recipe = recipe;
    public SoundEvent[] Events = [];
}

internal sealed class SoundEvent(long handle, SoundBank bank, EventRecipe recipe)
{
    public readonly long Handle = handle;
    public readonly SoundBank Bank = bank;
    public readonly EventRecipe Recipe = recipe;
    public readonly string Id = IdOf(bank.Recipe.Name, recipe.Name);
    /// <summary>What is heard: the event itself, or the notes of its music by part, key and length.</summary>
    public volatile float[]? Samples;
    public volatile ConcurrentDictionary<(int, int, float), float[]>? Notes;

    public string Path => $"event:/{Bank.Recipe.Name}/{Recipe.Name}";
    public bool IsRendered => Samples is not null || Notes is not null;

    /// <summary>Stays the same as long as bank and event keep their names.</summary>
    public static string IdOf(string bank, string name) =>
        new Guid(System.Security.Cryptography.MD5.HashData(System.Text.Encoding.UTF8.GetBytes($"{bank}/{name}"))).ToString("B");

    public void Render(Synth synth, Func<string, InstrumentRecipe?> findInstrument)
    {
        if (Recipe.Music is not { } music)
        {
            Samples = synth.Render(Recipe);
            return;
        }
        var notes = new ConcurrentDictionary<(int, int, float), float[]>();
        var wanted = music.Sections.SelectMany(s => s.Notes).DistinctBy(KeyOf);
        Parallel.ForEach(wanted, note =>
        {
            if (findInstrument(music.Parts[note.Part].Instrument) is { } instrument) notes[KeyOf(note)] = synth.Render(instrument, note.Frequency, note.Beats * music.SecondsPerBeat);
        });
        Notes = notes;
    }

    public static (int, int, float) KeyOf(MusicNote note) => (note.Part, note.Key, note.Beats);
}
