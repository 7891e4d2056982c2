namespace Game.Support;

// For whoever writes a recipe: one sound from GetSoundEvent, heard again and again with other values.
public sealed partial class SoundController
{
    public long TestPlayEvent { get; set; }
    /// <summary>In the order of the event's parameters.</summary>
    public float[] TestPlayParamValue { get; set; } = [];

    public void TestPlay()
    {
        foreach (var (index, value) in TestPlayParamValue.Index()) Mixer.SetParameter(TestPlayEvent, index, value);
        SetTestVolume(BGMVolume);
        Mixer.Start(TestPlayEvent);
    }

    public void SetTestVolume(float volume) => Mixer.SetVolume(TestPlayEvent, volume);
    public void TestStop() => Mixer.Stop(TestPlayEvent);
}
