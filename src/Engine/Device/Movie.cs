using System.Globalization;
using System.IO.Compression;

namespace Engine;

/// <summary>
/// Plays a film into the widget or surface on its object. A film is one zip file: pictures, and "film.txt" with a line for each thing in
/// it: "picture 2.5 rider.jpg", "sound event:/BGM/Intro", "end 12". One that is missing or broken ends at once, so that nobody waits for
/// it.
/// </summary>
public class Movie : Component
{
    private readonly List<(float From, byte[] Picture)> pictures = [];
    private string? sound;
    private long voice;
    private float time, volume = 1;
    private int shown = -1;

    public event Action? Ended;

    /// <summary>Seconds; 0 without a film.</summary>
    public float Length { get; private set; }
    public bool IsOpen => Length > 0;
    public bool IsPlaying { get; private set; }
    public float Time { get => time; set => time = Math.Clamp(value, 0, Length); }

    public float Volume
    {
        get => volume;
        set => Mixer.SetVolume(voice, volume = value);
    }

    /// <summary>False for a film that cannot be played: it counts as ended in the next frame.</summary>
    public bool Open(string path)
    {
        Unload();
        try
        {
            using var film = ZipFile.OpenRead(path);
            Read(film);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException or FormatException)
        {
            EngineLog.Write(LogKind.Warning, $"The film '{Path.GetFileName(path)}' cannot be played: {e.Message}");
            Unload();
            Ports.Answer(Finish);
            return false;
        }
    }

    public void Play()
    {
        if (!IsOpen || IsPlaying)
            return;
        IsPlaying = true;
        if (sound != null)
            voice = Mixer.Create(Mixer.FindEvent(sound));
        Mixer.SetVolume(voice, volume);
        Mixer.Start(voice);
    }

    /// <summary>Ends the film without telling <see cref="Ended"/>.</summary>
    public void Stop()
    {
        IsPlaying = false;
        Mixer.Stop(voice);
        Mixer.Release(voice);
        voice = 0;
    }

    public void Unload()
    {
        Stop();
        pictures.Clear();
        sound = null;
        Length = 0;
        time = 0;
        shown = -1;
    }

    protected override void OnDisabled() => Stop();

    internal override void Animate()
    {
        if (!IsPlaying)
            return;
        if (pictures.FindLastIndex(p => p.From <= time) is var now && now != shown && now >= 0)
            Show(pictures[shown = now].Picture);
        time += Clock.RealFrameTime;
        if (time < Length)
            return;
        time = 0;
        Stop();
        Finish();
    }

    private void Finish()
    {
        if (!IsDead)
            Ended?.Invoke();
    }

    private void Show(byte[] picture)
    {
        var texture = Texture.From(picture);
        if (this.Get<Picture>() is { } widget)
            widget.Texture = texture;
        else if (this.Get<Renderer>()?.Material is { } surface)
            surface.MainTexture = texture;
    }

    private void Read(ZipArchive film)
    {
        foreach (var line in new StreamReader(Entry("film.txt")).ReadToEnd()
            .Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            switch (line.Split(' ', 3))
            {
                case ["picture", var from, var name]:
                    var bytes = new MemoryStream();
                    using (var entry = Entry(name))
                        entry.CopyTo(bytes);
                    pictures.Add((Number(from), bytes.ToArray()));
                    break;
                case ["sound", var path]:
                    sound = path;
                    break;
                case ["end", var at]:
                    Length = Number(at);
                    break;
                default:
                    throw new InvalidDataException($"'{line}' says nothing");
            }
        if (!IsOpen)
            throw new InvalidDataException("its end is missing");

        Stream Entry(string name) => film.GetEntry(name)?.Open() ?? throw new InvalidDataException($"'{name}' is missing");
        static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
    }
}
