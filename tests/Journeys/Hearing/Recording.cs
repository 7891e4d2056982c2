/*
 * Writes the game's sound to a 16-bit stereo WAV file and measures it as it goes. The constructor
 * opens itself as the sound output and starts a routine that calls TakeFrame at the end of each
 * frame; there the mixer's fill, handed over in Begin, gives the samples for the file and for the
 * whole. Follow gives each new voice a copy in one of the tracks, which are only measured. End
 * must be called once, after the last frame: it completes the header, closes the file and returns
 * the report.
 */
using System.Globalization;
using System.Text;

namespace Journeys;

/// <summary>
/// Stands where a sound device would, and takes from each frame of the game the samples of its time. Beside the whole it mixes each kind of
/// sound by itself, to measure it.
/// </summary>
internal sealed class Recording : ISoundOutput
{
    private const int HeaderSize = 44, BytesPerSample = 2;
    private static readonly string[] kinds = ["music", "surroundings", "interface", "effects"];

    private readonly BinaryWriter file;
    private readonly Track whole = new("whole");
    private readonly Track[] tracks = [.. kinds.Select(kind => new Track(kind))];
    private readonly List<(SoundInstance Source, Voice Heard, Voice Copy)> sounding = [];
    private readonly List<string> notes = [];
    private Action<Span<float>> fill = null!;
    private double seconds, heldNow, heldLong;

    public Recording(string path)
    {
        file = new(File.Create(path));
        file.Write(new byte[HeaderSize]);
        World.Current.Sound.Open(this);
        new SceneObject("Recording") { Survives = true }.Add<Runner>().StartRoutine(TakeFrames());
    }

    /// <summary>Decibels by which the whole had to be quieter at the worst moment.</summary>
    public double Held { get; private set; }

    public bool IsHeard => true;

    public void Begin(Action<Span<float>> fill) => this.fill = fill;

    /// <summary>Closes the file, and tells what was in it.</summary>
    public string End()
    {
        var size = (int)file.BaseStream.Length - HeaderSize;
        file.Seek(0, SeekOrigin.Begin);
        file.Write("RIFF"u8);
        // RIFF counts what follows this field: the header without its first 8 bytes, and the
        // samples.
        file.Write(size + HeaderSize - 8);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)2);
        file.Write(SoundWork.Rate);
        file.Write(SoundWork.Rate * 2 * BytesPerSample);
        file.Write((short)(2 * BytesPerSample));
        file.Write((short)(8 * BytesPerSample));
        file.Write("data"u8);
        file.Write(size);
        file.Dispose();

        var report = new StringBuilder();
        foreach (var line in notes) report.AppendLine(line);
        report.AppendLine("\n               LUFS  laptop  peak dB");
        // Tracks in which nothing sounded are left out; their peak of 0 has no decibels.
        foreach (var track in tracks.Prepend(whole).Where(track => track.Peak > 0)) report.AppendLine(track.ToString());
        report.Append(CultureInfo.InvariantCulture, $"held back at most {Held:0.0} dB, 1 dB or more for {heldLong:0.0} s");
        return report.ToString();
    }

    public void Dispose() => file.Dispose();

    private IEnumerator TakeFrames()
    {
        while (true)
        {
            yield return Wait.FrameEnd;
            TakeFrame();
        }
    }

    private void TakeFrame()
    {
        // Other threads make the samples: the game's time waits for them, so that each recording is the same.
        while (World.Current.Sound.Instances.Any(one => one is { State: SoundState.Starting, Source.IsRendered: false })) Thread.Sleep(1);
        // Copies must be in their tracks before fill moves the mixer on, or they would start
        // behind the voices they follow.
        Follow();
        // Two floats for each moment, rounded to whole pairs: a frame of 1/30 second at 48000
        // gives 1600 pairs, so 3200 floats.
        var buffer = new float[(int)(Clock.RealFrameTime * SoundWork.Rate + 0.5f) * 2];
        fill(buffer);
        foreach (var sample in buffer) file.Write((short)(sample * short.MaxValue));
        whole.Add(buffer);
        // Take overwrites the buffer with the track's own mix, so the file and the whole come
        // first.
        foreach (var track in tracks) track.Take(buffer);
        // Held is a factor here: 1 gives 0 dB, 0.5 about 6 dB.
        NoteHeld(-20 * Math.Log10(World.Current.Sound.Held));
        seconds += Clock.RealFrameTime;
    }

    private void NoteHeld(double decibels)
    {
        if (decibels >= 1) heldLong += Clock.RealFrameTime;
        // Noted only while it grows and is above 1 dB: 0.5, 1.4, 2.0, 1.8 leave notes at 1.4 and
        // 2.0.
        if (decibels > Math.Max(1, heldNow)) Note($"held back by {decibels:0.0} dB");
        (heldNow, Held) = (decibels, Math.Max(Held, decibels));
    }

    private void Note(FormattableString what) => notes.Add(FormattableString.Invariant($"{seconds,7:0.00} s  {what}"));

    /// <summary>What plays in the mixer plays once more in the track of its kind.</summary>
    private void Follow()
    {
        foreach (var one in World.Current.Sound.Instances)
        {
            var (source, recipe) = (one.Source, one.Source.Recipe);
            if (one.Voice is not { } heard || one.State == SoundState.Stopped || sounding.Exists(known => known.Heard == heard))
                continue;
            Voice copy = recipe.Music is { } music
                ? new MusicVoice(music, source.Notes!, one.WantedSection)
                : new SampleVoice(source.Samples!, recipe.Loops, recipe.Room);
            sounding.Add((one, heard, copy));
            tracks[KindOf(source)].Mix.Add(copy);
            Note($"{source.Bank.Recipe.Name}/{recipe.Name}");
        }
        // A voice's values can change while it plays, so the copies get them again before every
        // buffer.
        foreach (var (_, heard, copy) in sounding)
        {
            (copy.Left, copy.Right, copy.Pitch, copy.Wanted) = (heard.Left, heard.Right, heard.Pitch, heard.Wanted);
            (copy.IsPaused, copy.FadeOut) = (heard.IsPaused, heard.FadeOut);
            heard.PartGains.CopyTo(copy.PartGains, 0);
        }
        // An instance that has got another voice is dropped too; the next frame takes up the new
        // voice as an entry of its own.
        sounding.RemoveAll(static one => one.Source.State == SoundState.Stopped || one.Source.Voice != one.Heard);
    }

    /// <summary>
    /// The number is an index into kinds, so both must change together. A sound from a bank whose
    /// type begins with BGM counts as music only if it has a music recipe, else as surroundings.
    /// </summary>
    private static int KindOf(SoundEvent source) => source.Bank.Recipe switch
    {
        { Type: ['B', 'G', 'M', ..] } => source.Recipe.Music is null ? 1 : 0,
        { Type: "LOBBY" or "MASTER" } or { Name: "UI_Battle" } => 2,
        _ => 3,
    };

    private sealed class Runner : Component;

    private sealed class Track(string name)
    {
        private readonly Loudness all = new(), laptop = new(isLaptop: true);

        public SoundMix Mix { get; } = new();
        public float Peak { get; private set; }

        /// <param name="buffer">For the samples that this track's own mix has.</param>
        public void Take(float[] buffer)
        {
            Mix.Fill(buffer);
            Add(buffer);
        }

        public void Add(float[] samples)
        {
            Peak = Math.Max(Peak, samples.Max(MathF.Abs));
            all.Add(samples);
            laptop.Add(samples);
        }

        public override string ToString() => string.Create(CultureInfo.InvariantCulture,
            $"{name,-12} {all.Value,6:0.0}  {laptop.Value,6:0.0}  {20 * Math.Log10(Peak),7:0.0}");
    }
}
