namespace Engine;

/// <summary>The sequencer of music: starts the notes of each bar when they are due.</summary>
internal sealed class MusicVoice(MusicRecipe music, NoteSet notes, float first) : Voice(music.Parts.Count)
{
    private struct Sounding
    {
        public short[] Samples;
        /// <summary>In samples of the output; below 0 it has not begun.</summary>
        public int At, Part;
        public float Left, Right, Room;
    }

    private const int Most = 64;
    /// <summary>Players are never quite together: a note is up to so many samples late, and up to this share weaker.</summary>
    private const float Late = 0.007f * SoundWork.Rate, Weaker = 0.15f;
    private readonly Sounding[] sounding = new Sounding[Most];
    private readonly float[] gains = new float[music.Parts.Count];
    private readonly double samplesPerBeat = music.SecondsPerBeat * SoundWork.Rate;
    private MusicPlace place = MusicPlace.Start(music, first);
    private int count, next;
    private double beat;
    private bool hasStarted;
    private uint chance = 1;

    public override bool IsEndless => true;

    protected override bool Begin(int samples)
    {
        if (!hasStarted) SeekBar();
        // Parts come and go softly: a step would click.
        for (int i = 0; i < gains.Length; i++) gains[i] = hasStarted ? gains[i] + (PartGains[i] - gains[i]) * 0.1f : PartGains[i];
        hasStarted = true;
        return true;
    }

    protected override (float Left, float Right, float Room) Next()
    {
        var section = music.Sections[place.Section];
        double inSection = place.Bar * music.Beats + beat;
        while (next < section.Notes.Count && section.Notes[next].Beat <= inSection
            && section.Notes[next].Beat < (place.Bar + 1) * music.Beats)
            Start(section.Notes[next++]);
        float left = 0, right = 0, room = 0;
        for (int i = 0; i < count; i++)
        {
            ref var s = ref sounding[i];
            if (s.At < 0)
            {
                s.At++;
                continue;
            }
            int whole = s.At / 2;
            float between = (s.At++ & 1) == 0 ? s.Samples[whole] : (s.Samples[whole] + s.Samples[whole + 1]) / 2f;
            float sample = between / short.MaxValue * gains[s.Part];
            left += sample * s.Left;
            right += sample * s.Right;
            room += sample * s.Room;
            if (s.At / 2 + 1 < s.Samples.Length) continue;
            // The note that takes its place has its turn too: one sample left out is heard as a click.
            s = sounding[--count];
            i--;
        }
        beat += 1 / samplesPerBeat;
        if (beat >= music.Beats)
        {
            beat -= music.Beats;
            place.NextBar(music, Wanted);
            SeekBar();
        }
        return (left, right, room);
    }

    private void SeekBar()
    {
        var section = music.Sections[place.Section];
        for (next = 0; next < section.Notes.Count && section.Notes[next].Beat < place.Bar * music.Beats;) next++;
    }

    private void Start(MusicNote note)
    {
        if (notes.Find(note) is not { } samples) return;
        var part = music.Parts[note.Part];
        float strength = note.Strength * (1 - Weaker * Chance());
        // The oldest one makes room.
        int slot = count < Most ? count++ : 0;
        sounding[slot] = new()
        {
            Samples = samples, At = -(int)(Late * Chance()), Part = note.Part, Room = part.Room * strength,
            Left = strength * MathF.Sqrt((1 - part.Pan) / 2), Right = strength * MathF.Sqrt((1 + part.Pan) / 2),
        };
    }

    /// <summary>0 to 1.</summary>
    private float Chance()
    {
        chance ^= chance << 13;
        chance ^= chance >> 17;
        chance ^= chance << 5;
        return chance / (float)uint.MaxValue;
    }
}
