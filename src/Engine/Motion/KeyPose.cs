/*
 * Reads the words of a key into numbers, stored by child, part and name. A pose starts empty or,
 * through Named, as a copy of an earlier one; Read then goes from child to child and ReadPart
 * stores what each is given. A part that is set again replaces its old numbers, except that "add"
 * builds on the turn already there.
 */
namespace Engine;

/// <summary>A keyframe: what one key, or a named pose, sets: numbers by child and part.</summary>
internal sealed class KeyPose
{
    /// <summary>
    /// Name is the blend shape or the other child for blend, reach and stand, so one child can hold
    /// several of each; otherwise it is empty.
    /// </summary>
    internal readonly record struct Key(string Path, ClipPart Part, string Name);

    /// <summary>
    /// Turn, place and scale hold three numbers, colour four, the others one.
    /// </summary>
    public readonly Dictionary<Key, float[]> Numbers = [];

    /// <summary>A copy of the pose that the line names next.</summary>
    public static KeyPose Named(LineWords line, Dictionary<string, KeyPose> poses)
    {
        string name = line.Word("a pose");
        if (!poses.TryGetValue(name, out var pose)) throw line.Fault($"there is no pose '{name}' yet");
        var copy = new KeyPose();
        // The arrays are copied as well, so changing the copy leaves the named pose as it was.
        foreach (var (key, numbers) in pose.Numbers) copy.Numbers[key] = [.. numbers];
        return copy;
    }

    /// <summary>Children with their parts, a ";" between them.</summary>
    public void Read(LineWords line)
    {
        while (line.HasMore)
        {
            if (line.Take(";")) continue;
            string path = line.Word("a child's name");
            // A child's name needs at least one part after it; more may follow until ";".
            do ReadPart(line, path);
            while (line.HasMore && line.Peek != ";");
        }
    }

    private void ReadPart(LineWords line, string path)
    {
        string what = line.Word("turn, add, move, scale, show, alpha, colour, blend, reach or stand");
        switch (what)
        {
            case "turn": Set(new(path, ClipPart.Turn, ""), line.Three("three angles")); break;
            case "add":
                var turn = new Key(path, ClipPart.Turn, "");
                var more = line.Three("three angles");
                // Angles are summed axis by axis: 90 and then "add" 10 gives 100. Without an
                // earlier turn, "add" works like "turn".
                Set(turn, Numbers.TryGetValue(turn, out var now) ? new Vec3(now[0], now[1], now[2]) + more : more);
                break;
            case "move": Set(new(path, ClipPart.Place, ""), line.Three("a distance on three axes")); break;
            case "scale":
                float x = line.Number("a size");
                // One number scales all axes alike, so 2 gives (2, 2, 2); after a second number
                // the third is required.
                Set(new(path, ClipPart.Scale, ""), line.TryNumber(out float y) ? new Vec3(x, y, line.Number("a size")) : new Vec3(x, x, x));
                break;
            case "show": Numbers[new(path, ClipPart.Show, "")] = [line.Number("1 or 0")]; break;
            case "alpha": Numbers[new(path, ClipPart.Alpha, "")] = [line.Number("an alpha")]; break;
            case "colour":
                var c = line.Colour("a colour");
                Numbers[new(path, ClipPart.Colour, "")] = [c.R, c.G, c.B, c.A];
                break;
            case "blend": Numbers[new(path, ClipPart.Blend, line.Word("the blend shape"))] = [line.Number("its weight")]; break;
            case "reach": Numbers[new(path, ClipPart.Reach, line.Word("the child to reach for"))] = [line.Number("a share")]; break;
            case "stand": Numbers[new(path, ClipPart.Stand, line.Word("the child to stand on"))] = [line.Number("a share")]; break;
            default: throw line.Fault($"'{what}' is nothing that a key can set");
        }
    }

    private void Set(Key key, Vec3 v) => Numbers[key] = [v.X, v.Y, v.Z];
}
