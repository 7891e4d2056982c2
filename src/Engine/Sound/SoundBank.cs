namespace Engine;

/// <summary>A loaded bank. Samples are made on other threads; until then its events are starting.</summary>
internal sealed class SoundBank(long handle, BankRecipe recipe)
{
    public readonly long Handle = handle;
    public readonly BankRecipe Recipe = recipe;
    public SoundEvent[] Events = [];
}
