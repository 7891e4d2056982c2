/*
 * Turns the text lines of one clip into a Clip. Begin reads the heading and looks up the clips
 * named after "from", Read takes the lines below it one by one, and Make builds the curves and
 * hands the clip over. Keys wait in lists until Make sorts them, so lines need not be in order of
 * time, while events go straight into the clip. Make comes last and once, since it adds its tracks
 * to that same clip.
 */
namespace Engine;

/// <summary>Gathers the keys of one clip.</summary>
internal sealed class ClipKeys
{
    private readonly Clip clip;
    private readonly List<Clip> from = [];
    /// <summary>
    /// One list for each number of the part: a turn has three, and list 1 holds its y.
    /// </summary>
    private readonly Dictionary<KeyPose.Key, List<(float Time, float Value)>[]> keys = [];

    private ClipKeys(Clip clip) => this.clip = clip;

    public static ClipKeys Begin(LineWords line, Func<string, Clip?> find)
    {
        string name = line.Word("the clip's name");
        float length = line.Number("the clip's length");
        string wrap = line.Word("once, loop, pingpong or hold");
        if (!Enum.TryParse(wrap, true, out WrapMode mode)) throw line.Fault($"'{wrap}' is none of once, loop, pingpong and hold");
        if (length <= 0) throw line.Fault("a clip needs a length");
        var made = new ClipKeys(Clip.Make(name, length, mode));
        if (line.Take("from"))
            foreach (string other in line.Rest()) made.from.Add(find(other) ?? throw line.Fault($"there is no clip '{other}' yet"));
        return made;
    }

    public void Read(LineWords line, Dictionary<string, KeyPose> poses)
    {
        if (line.Take("at"))
        {
            float at = line.Number("the event's time");
            string method = line.Word("the method to call");
            // A number is tried first, so "3" reaches the method as a float and not as text.
            clip.AddEvent(at, method, !line.HasMore ? null : line.TryNumber(out float number) ? number : line.Word("a value"));
            return;
        }
        if (line.Take("mirror"))
        {
            Mirror(line.Word("a word"), line.Word("the word in its place"), line.Take("after") ? line.Number("seconds") : 0);
            return;
        }
        float time = line.Number("the key's time");
        if (time > clip.Length) throw line.Fault($"stands after the end of '{clip.Name}'");
        var pose = line.Take("in") ? KeyPose.Named(line, poses) : new KeyPose();
        pose.Read(line);
        foreach (var (key, numbers) in pose.Numbers)
        {
            if (!keys.TryGetValue(key, out var lists)) keys[key] = lists = Array.ConvertAll(numbers, _ => new List<(float, float)>());
            for (int i = 0; i < numbers.Length; i++) lists[i].Add((time, numbers[i]));
        }
    }

    /// <summary>What the children with the word in their name did so far, those of the other side do too, that much later.</summary>
    private void Mirror(string word, string other, float later)
    {
        // Works on a copy, because the loop adds entries to the dictionary. Keys that the other
        // side already had for the same part are replaced.
        foreach (var (key, lists) in keys.ToArray())
        {
            var words = key.Path.Split(' ');
            if (!words.Contains(word)) continue;
            var path = string.Join(' ', words.Select(w => w == word ? other : w));
            keys[key with { Path = path }] = [.. lists.Select((list, i) =>
            {
                // Mirrored across the body's x: turn 10 20 30 becomes 10 -20 -30, and move 0.1 0
                // 0.2 becomes -0.1 0 0.2.
                float sign = key.Part == ClipPart.Turn && i > 0 || key.Part == ClipPart.Place && i == 0 ? -1 : 1;
                // Late keys wrap round: in a clip of 0.8 seconds, a key at 0.6 that comes 0.4
                // later lands at 0.2.
                return list.ConvertAll(k => (later == 0 ? k.Time : Maths.Repeat(k.Time + later, clip.Length), k.Value * sign));
            })];
        }
    }

    public Clip Make()
    {
        foreach (var ((path, part, name), lists) in keys)
        {
            var track = new ClipTrack(path, part, name) { FromRest = part == ClipPart.Place };
            for (int i = 0; i < lists.Length; i++)
            {
                // Smooth takes slopes from neighbouring keys, and mirrored ones may have wrapped
                // out of order.
                lists[i].Sort((a, b) => a.Time.CompareTo(b.Time));
                track.Curves[i] = part == ClipPart.Show
                    ? Steps(lists[i])
                    : ClipTrack.Smooth(lists[i], clip.Length, clip.Wrap == WrapMode.Loop);
            }
            clip.Add(track);
        }
        // Nothing but another clip under a name of its own: what that one calls comes along.
        if (keys.Count == 0 && clip.Events.Count == 0 && from is [var same])
            foreach (var e in same.Events) clip.AddEvent(e.Time * clip.Length / same.Length, e.Method, e.Argument);
        // Whole tracks are taken over, where neither this clip nor one named earlier moves the
        // same part. Times stretch to fit: from 0.4 to 0.8 seconds, a key at 0.1 moves to 0.2.
        foreach (var other in from)
            foreach (var track in other.Tracks)
                if (!clip.Tracks.Any(t => (t.Path, t.Part, t.Name) == (track.Path, track.Part, track.Name)))
                    clip.Add(track.Stretched(clip.Length / other.Length));
        return clip;
    }

    /// <summary>Something is shown or not: it changes at the key.</summary>
    private static Curve Steps(List<(float Time, float Value)> keys)
    {
        var curve = new Curve();
        for (int i = 0; i < keys.Count; i++)
        {
            // Holds the old value until just before the change: 0 at 0 and 1 at 0.5 also get a 0
            // at 0.4999, so nothing fades in between.
            if (i > 0) curve.Keys.Add(new(keys[i].Time - 1e-4f, keys[i - 1].Value));
            curve.Keys.Add(new(keys[i].Time, keys[i].Value));
        }
        return curve;
    }
}
