namespace Engine;

internal sealed class SoundEvent(long handle, SoundBank bank, EventRecipe recipe)
{
    public readonly long Handle = handle;
    public readonly SoundBank Bank = bank;
    public readonly EventRecipe Recipe = recipe;
    public readonly string Id = IdOf(bank.Recipe.Name, recipe.Name);
    /// <summary>What is heard: the event itself, or the notes of its music.</summary>
    public volatile short[]? Samples;
    public volatile NoteSet? Notes;
    public bool IsAsked;

    public string Path => $"event:/{Bank.Recipe.Name}/{Recipe.Name}";
    public bool IsMadeWhenAsked => Recipe.IsLong || Bank.Recipe.IsMadeWhenAsked;
    public bool IsRendered => Samples is not null || Notes is not null;

    /// <summary>Stays the same as long as bank and event keep their names.</summary>
    public static string IdOf(string bank, string name) =>
        new Guid(System.Security.Cryptography.MD5.HashData(System.Text.Encoding.UTF8.GetBytes($"{bank}/{name}"))).ToString("B");

    /// <summary>What fails stays silent, and nobody waits for it.</summary>
    public void Render(Func<string, EventRecipe?> findEvent, Func<string, InstrumentRecipe?> findInstrument)
    {
        if (Recipe.Music is not { } music)
        {
            short[] samples = [0];
            EngineLog.Guard(() => samples = new Synth(SoundWork.Rate, findEvent).Render(Recipe), Path);
            Samples = samples;
            return;
        }
        var notes = new NoteSet(music, findInstrument);
        EngineLog.Guard(() => notes.Render(new Synth(NoteSet.Rate, findEvent), Path), Path);
        Notes = notes;
    }
}
