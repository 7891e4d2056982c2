using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// Reads ".anim" files: clips of key poses, and the controllers that play them.
/// <code>
/// clip Shoot 0.8 once from Ride        # once, loop, pingpong or hold; what it does not move is taken from the other clip
/// 0    "Bip001 Spine" turn 0 25 0; "Bip001 R Hand" turn 0 0 -9 move 0 0.02 0
/// at 0.55 AnimEventBeforeShootEnd      # calls a method, with a value if one follows
/// </code>
/// Keys move turn, move (from rest), scale, show, alpha, colour and blend SHAPE. For controllers see <see cref="ControllerReader"/>.
/// </summary>
internal sealed class AnimationReader : IAssetReader
{
    public string[] Endings => [".anim"];
    public bool HoldsSeveral => true;
    public IEnumerable<string> NamesIn(byte[] bytes) => LineWords.NamesIn(bytes, "clip", "controller");

    public IEnumerable<EngineObject> Read(string entry, byte[] bytes, IAssetSource others)
    {
        var clips = new Dictionary<string, Clip>();
        var assets = new List<EngineObject>();
        ClipKeys? clip = null;
        ControllerReader? controller = null;
        foreach (var line in LineWords.Of(entry, Encoding.UTF8.GetString(bytes)))
            try
            {
                if (line.Peek is "clip" or "controller")
                {
                    Finish();
                    if (line.Take("clip")) clip = ClipKeys.Begin(line, Find);
                    else if (line.Take("controller")) controller = new ControllerReader(line.Word("the controller's name"), Find, others);
                }
                else if (clip is not null) clip.Read(line);
                else if (controller is not null) controller.Read(line);
                else throw line.Fault("stands before the first clip or controller");
                line.End();
            }
            catch (ContentFault fault)
            {
                others.Report(fault);
            }
        Finish();
        return assets;

        Clip? Find(string name) => clips.GetValueOrDefault(name) ?? others.Find<Clip>(name).OrNull();

        void Finish()
        {
            if (clip is not null)
            {
                var made = clip.Make();
                clips[made.Name] = made;
                assets.Add(made);
            }
            if (controller is not null) assets.Add(controller.Make());
            (clip, controller) = (null, null);
        }
    }
}

/// <summary>Gathers the key poses of one clip.</summary>
internal sealed class ClipKeys
{
    private readonly record struct Key(string Path, ClipPart Part, string Name);

    private readonly Clip clip;
    private readonly Clip? from;
    private readonly Dictionary<Key, List<(float Time, float Value)>[]> keys = [];

    private ClipKeys(Clip clip, Clip? from) => (this.clip, this.from) = (clip, from);

    public static ClipKeys Begin(LineWords line, Func<string, Clip?> find)
    {
        string name = line.Word("the clip's name");
        float length = line.Number("the clip's length");
        string wrap = line.Word("once, loop, pingpong or hold");
        if (!Enum.TryParse(wrap, true, out WrapMode mode)) throw line.Fault($"'{wrap}' is none of once, loop, pingpong and hold");
        if (length <= 0) throw line.Fault("a clip needs a length");
        Clip? from = null;
        if (line.Take("from"))
        {
            string other = line.Word("the clip to take the rest from");
            from = find(other) ?? throw line.Fault($"there is no clip '{other}' yet");
        }
        return new ClipKeys(Clip.Make(name, length, mode), from);
    }

    public void Read(LineWords line)
    {
        if (line.Take("at"))
        {
            float at = line.Number("the event's time");
            string method = line.Word("the method to call");
            clip.AddEvent(at, method, !line.HasMore ? null : line.TryNumber(out float number) ? number : line.Word("a value"));
            return;
        }
        float time = line.Number("the key's time");
        if (time > clip.Length) throw line.Fault($"stands after the end of '{clip.Name}'");
        while (line.HasMore)
        {
            string path = line.Word("a child's name");
            do ReadPart(line, path, time);
            while (line.HasMore && line.Peek != ";");
            line.Take(";");
        }
    }

    private void ReadPart(LineWords line, string path, float time)
    {
        string what = line.Word("turn, move, scale, show, alpha, colour or blend");
        switch (what)
        {
            case "turn": Add(new(path, ClipPart.Turn, ""), time, line.Three("three angles")); break;
            case "move": Add(new(path, ClipPart.Place, ""), time, line.Three("a distance on three axes")); break;
            case "scale":
                float x = line.Number("a size");
                Add(new(path, ClipPart.Scale, ""), time, line.TryNumber(out float y) ? new Vec3(x, y, line.Number("a size")) : new Vec3(x, x, x));
                break;
            case "show": Add(new(path, ClipPart.Show, ""), time, line.Number("1 or 0")); break;
            case "alpha": Add(new(path, ClipPart.Alpha, ""), time, line.Number("an alpha")); break;
            case "colour":
                var c = line.Colour("a colour");
                Add(new(path, ClipPart.Colour, ""), time, c.R, c.G, c.B, c.A);
                break;
            case "blend": Add(new(path, ClipPart.Blend, line.Word("the blend shape")), time, line.Number("its weight")); break;
            default: throw line.Fault($"'{what}' is nothing that a key can move");
        }
    }

    private void Add(Key key, float time, Vec3 v) => Add(key, time, v.X, v.Y, v.Z);

    private void Add(Key key, float time, params ReadOnlySpan<float> numbers)
    {
        if (!keys.TryGetValue(key, out var lists))
        {
            lists = new List<(float, float)>[numbers.Length];
            for (int i = 0; i < lists.Length; i++) lists[i] = [];
            keys[key] = lists;
        }
        for (int i = 0; i < numbers.Length; i++) lists[i].Add((time, numbers[i]));
    }

    public Clip Make()
    {
        foreach (var ((path, part, name), lists) in keys)
        {
            var track = new ClipTrack(path, part, name) { FromRest = part == ClipPart.Place };
            for (int i = 0; i < lists.Length; i++)
            {
                lists[i].Sort((a, b) => a.Time.CompareTo(b.Time));
                track.Curves[i] = part == ClipPart.Show ? Steps(lists[i]) : ClipTrack.Smooth(lists[i], clip.Length, clip.Wrap == WrapMode.Loop);
            }
            clip.Add(track);
        }
        if (from is not null)
            foreach (var track in from.Tracks)
                if (!keys.ContainsKey(new(track.Path, track.Part, track.Name))) clip.Add(track.Stretched(clip.Length / from.Length));
        return clip;
    }

    /// <summary>Something is shown or not: it changes at the key.</summary>
    private static Curve Steps(List<(float Time, float Value)> keys)
    {
        var curve = new Curve();
        for (int i = 0; i < keys.Count; i++)
        {
            if (i > 0) curve.Keys.Add(new(keys[i].Time - 1e-4f, keys[i - 1].Value));
            curve.Keys.Add(new(keys[i].Time, keys[i].Value));
        }
        return curve;
    }
}
