/*
 * Builds a grid of posed figures from a text of clip names and times and frames it with an
 * orthographic camera. Show splits the text into rows and words and asks Pose for a new figure at
 * each time. Pose decides from the clip's name and tracks whether that is a bare horse, a person
 * on foot or a rider in the saddle, and returns the topmost object, which Show then moves and
 * turns.
 */
namespace Journeys;

/// <summary>
/// Moments of clips side by side, mounted where the clip sits. POSES picks others, with a ";" between rows: "Pull 0 0.3 Shoot 0.1;
/// Horse_Walk 0 0.25".
/// </summary>
public sealed class PosesSheet : Sheet
{
    private const string Usual = """
        Pull 0 0.25 0.5 0.75 1.1; Shoot 0 0.04 0.12 0.3 0.6; Reload 0 0.3 0.42 0.7 1
        """;

    public override IEnumerator Show()
    {
        Figures.OpenMap("arena00");
        yield return Scenes.Load("Arena00");
        var rows = (Environment.GetEnvironmentVariable("POSES") ?? Usual).Split(';')
            .Select(r => r.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)).ToArray();
        // The longest row sets the width for all, so shorter rows start at the same left edge.
        // Five times give x from -5 to 5.
        int most = rows.Max(r => r.Count(IsTime));
        float wide = 2.5f, high = 2.8f, turn = float.Parse(Environment.GetEnvironmentVariable("TURN") ?? "110");
        for (int row = 0; row < rows.Length; row++)
        {
            string clip = "";
            int place = 0;
            foreach (string word in rows[row])
            {
                // A clip name holds for the times after it until the next name. Only a leading
                // digit makes a time, so ".5" or "-1" would be taken for a name.
                if (!IsTime(word))
                {
                    clip = word;
                    continue;
                }
                var figure = Pose(clip, float.Parse(word));
                // The first row is on top: three rows stand at 105.6, 102.8 and 100.
                figure.Transform.Position = new Vec3((place++ - (most - 1) / 2f) * wide, 100 + (rows.Length - 1 - row) * high, 0);
                figure.Transform.Euler = new Vec3(0, turn, 0);
            }
        }
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.IsMain, camera.Orthographic, camera.Clear, camera.ClearColour, camera.Far) =
            (true, true, CameraClear.Colour, new Colour(0.55f, 0.6f, 0.7f), 60);
        // Half is half the picture's height, and 9 / 16 turns the half width into it. Three rows
        // of five need max(4.2, 3.5) + 0.1 = 4.3.
        camera.Half = Math.Max(rows.Length * high / 2, most * wide / 2 * 9 / 16) + 0.1f;
        camera.Transform.Position = new Vec3(0, 100 + rows.Length * high / 2 - 0.15f, -30);
    }

    private static bool IsTime(string word) => char.IsDigit(word[0]);

    private static SceneObject Pose(string name, float time)
    {
        if (name.StartsWith("Horse")) return Posed(Figures.Mount("VH", "Horse01"), name, time);
        var clip = Figures.Find<Clip>("character:" + name);
        // HCbow is tested first, because such a name also contains Cbow.
        string weapon = name.Contains("HCbow", StringComparison.OrdinalIgnoreCase) ? "Crossbow03"
            : name.Contains("Cbow", StringComparison.OrdinalIgnoreCase) ? "Crossbow01" : "Bow01";
        var person = Figures.Person("HN", "Face01 Hair01 Chest02 Arms01 Boots01", weapon,
            name.StartsWith("Stand") && weapon != "Bow01" ? "Bip001 R Hand" : "");
        // What leaves the legs alone, or sinks as deep as a seat, is done in the saddle.
        bool isMounted = !clip.Tracks.Any(t => t.Path.EndsWith("Thigh"))
            || clip.Tracks.Any(t => t.Path == "Pelvis" && t.Part == ClipPart.Place && t.Curves[1]!.At(0) < -0.8f);
        // The seat comes first, so that the clip is laid over it.
        if (isMounted) Figures.Pose(person, "Seat", 0);
        Figures.Pose(person, name, time);
        if (!isMounted) return person;
        var horse = Figures.Mount("VH", "Horse01");
        person.Transform.MoveUnder(Figures.Bone(horse, "Saddle"), false);
        return horse;
    }

    private static SceneObject Posed(SceneObject o, string clip, float time)
    {
        Figures.Pose(o, clip, time);
        return o;
    }
}
