namespace Engine;

/// <summary>
/// The children of one object that a set of clips moves, and how they stand at rest. A skeleton may put words before the names of its
/// bones: "L Hand" finds "Bip001 L Hand" and "HUD_Bip001 L Hand" too.
/// </summary>
internal sealed class Rig(Transform root)
{
    internal struct Bone
    {
        public Transform At;
        /// <summary>None for the playing object itself, which may be moved about freely.</summary>
        public Transform? Parent;
        public Vec3 Place, Scale;
        public Quat Turn;
        /// <summary>Posed anew every frame, moved by a clip or not.</summary>
        public bool AlwaysPosed;
        public bool Scales;
    }

    internal struct Value
    {
        public ClipTarget Target;
        public float Rest;
    }

    private readonly Dictionary<Transform, int> boneOf = [];
    private readonly Dictionary<(Transform, ClipPart, string, Type?), int> valueOf = [];
    private readonly Dictionary<Clip, int[]> placesOf = [];
    public Bone[] Bones = [];
    public Value[] Values = [];
    public int BoneCount { get; private set; }
    public int ValueCount { get; private set; }

    /// <summary>For each track of the clip the number of its bone or of its first value; -1 where the child is missing.</summary>
    public int[] PlacesOf(Clip clip)
    {
        if (placesOf.TryGetValue(clip, out var places) && places.Length == clip.Tracks.Count) return places;
        places = new int[clip.Tracks.Count];
        for (int i = 0; i < places.Length; i++) places[i] = Place(clip.Tracks[i]);
        return placesOf[clip] = places;
    }

    /// <summary>Children that were missing may have come since.</summary>
    public void LookAgain(Clip clip)
    {
        if (placesOf.TryGetValue(clip, out var places) && places.Contains(-1)) placesOf.Remove(clip);
    }

    /// <summary>
    /// Poses what the clips move and every plain object below it, so that what code bends on top of a pose lasts one frame.
    /// </summary>
    public void PoseAll()
    {
        for (int i = 0, named = BoneCount; i < named; i++) PoseBelow(Bones[i].At, i);
    }

    private void PoseBelow(Transform t, int bone)
    {
        if (Bones[bone].AlwaysPosed) return;
        Bones[bone].AlwaysPosed = true;
        for (int i = 0; i < t.ChildCount; i++)
        {
            var child = t.ChildAt(i);
            if (child.Owner.Components.Length == 0) PoseBelow(child, Add(child));
        }
    }

    private int Place(ClipTrack track)
    {
        if (Find(root, track.Path) is not { } at) return -1;
        if (track.Part <= ClipPart.Scale)
        {
            int bone = Add(at);
            if (track.Part == ClipPart.Scale) Bones[bone].Scales = true;
            return bone;
        }
        var key = (at, track.Part, track.Name, track.Component);
        if (valueOf.TryGetValue(key, out int first)) return first;
        first = ValueCount;
        for (int i = 0; i < (track.Part is ClipPart.Colour or ClipPart.Member ? 4 : 1); i++)
        {
            var target = ClipTarget.Make(at.Owner, track, i, name => Find(root, name));
            if (ValueCount == Values.Length) Array.Resize(ref Values, Math.Max(4, ValueCount * 2));
            Values[ValueCount++] = new() { Target = target, Rest = target.Value };
        }
        return valueOf[key] = first;
    }

    private int Add(Transform t)
    {
        if (boneOf.TryGetValue(t, out int bone)) return bone;
        if (BoneCount == Bones.Length) Array.Resize(ref Bones, Math.Max(4, BoneCount * 2));
        var parent = t == root ? null : t.Parent;
        Bones[BoneCount] = new() { At = t, Parent = parent, Place = t.LocalPosition, Turn = t.LocalRotation, Scale = t.LocalScale };
        return boneOf[t] = BoneCount++;
    }

    /// <summary>A direct path first, then the first child at any depth that has the name, and the rest of the path below it.</summary>
    private static Transform? Find(Transform from, string path)
    {
        if (path.Length == 0) return from;
        if (Search.Child(from, path).OrNull() is { } child) return child;
        int slash = path.IndexOf('/');
        string name = slash < 0 ? path : path[..slash];
        var found = Deep(from, name, false) ?? Deep(from, name, true);
        return slash < 0 || found is null ? found : Find(found, path[(slash + 1)..]);
    }

    /// <summary>A figure that moves by itself, such as the rider in a saddle, keeps its bones to itself.</summary>
    private static Transform? Deep(Transform from, string name, bool end)
    {
        for (int i = 0; i < from.ChildCount; i++)
        {
            var child = from.ChildAt(i);
            if (child.Get<StateAnimator>() is not null) continue;
            string own = child.Owner.Name;
            if (own == name || end && own.EndsWith(name, StringComparison.Ordinal) && own[^(name.Length + 1)] is ' ' or '_') return child;
            if (Deep(child, name, end) is { } found) return found;
        }
        return null;
    }
}
