namespace Engine;

/// <summary>
/// The blending of clips: places and values of a rig, each with the share that clips have given it so far. What no clip speaks of has share
/// 0 and stays as it is below.
/// </summary>
internal sealed class Pose(Rig rig)
{
    private struct BonePose
    {
        public Vec3 Place, Scale;
        public Quat Turn;
        public float PlaceShare, TurnShare, ScaleShare;
    }

    private BonePose[] bones = new BonePose[rig.BoneCount];
    private float[] values = new float[rig.ValueCount], shares = new float[rig.ValueCount];

    public void Clear()
    {
        if (bones.Length < rig.BoneCount) bones = new BonePose[rig.BoneCount];
        if (values.Length < rig.ValueCount) (values, shares) = (new float[rig.ValueCount], new float[rig.ValueCount]);
        Array.Clear(bones);
        Array.Clear(shares);
    }

    /// <summary>Mixes a clip into what is there: the result leans to the clip by its part of all shares so far.</summary>
    public void Add(Clip clip, float time, float share)
    {
        if (share <= 0) return;
        var places = rig.PlacesOf(clip);
        for (int i = 0; i < places.Length; i++)
        {
            if (places[i] < 0) continue;
            var track = clip.Tracks[i];
            if (track.Part <= ClipPart.Scale)
            {
                ref var rest = ref rig.Bones[places[i]];
                ref var bone = ref bones[places[i]];
                if (track.Part == ClipPart.Place) Mix(ref bone.Place, ref bone.PlaceShare, track.At(time, rest.Place), share);
                else if (track.Part == ClipPart.Turn)
                    Mix(ref bone.Turn, ref bone.TurnShare, Quat.FromEuler(track.At(time, Vec3.Zero)), share);
                else Mix(ref bone.Scale, ref bone.ScaleShare, track.At(time, rest.Scale), share);
            }
            else
                for (int n = 0; n < 4; n++)
                    if (track.Curves[n] is { } curve) Mix(ref values[places[i] + n], ref shares[places[i] + n], curve.At(time), share);
        }
    }

    /// <summary>Mixes another pose of the same rig in, by the shares that it has.</summary>
    public void Add(Pose other, float share)
    {
        if (share <= 0) return;
        for (int i = 0; i < other.bones.Length; i++)
        {
            ref var from = ref other.bones[i];
            ref var to = ref bones[i];
            if (from.PlaceShare > 0) Mix(ref to.Place, ref to.PlaceShare, from.Place, from.PlaceShare * share);
            if (from.TurnShare > 0) Mix(ref to.Turn, ref to.TurnShare, from.Turn, from.TurnShare * share);
            if (from.ScaleShare > 0) Mix(ref to.Scale, ref to.ScaleShare, from.Scale, from.ScaleShare * share);
        }
        for (int i = 0; i < other.values.Length; i++)
            if (other.shares[i] > 0) Mix(ref values[i], ref shares[i], other.values[i], other.shares[i] * share);
    }

    /// <summary>Lays a pose over this one: where it has its full share, nothing of what lies below is left.</summary>
    /// <param name="adds">It turns and moves further what lies below.</param>
    public void Lay(Pose over, float weight, bool adds)
    {
        if (weight <= 0) return;
        if (adds) Raise(over);
        for (int i = 0; i < over.bones.Length; i++)
        {
            ref var from = ref over.bones[i];
            ref var to = ref bones[i];
            ref var rest = ref rig.Bones[i];
            if (from.PlaceShare > 0) Cover(ref to.Place, ref to.PlaceShare, rest.Place, from.Place, from.PlaceShare * weight);
            if (from.ScaleShare > 0) Cover(ref to.Scale, ref to.ScaleShare, rest.Scale, from.Scale, from.ScaleShare * weight);
            if (from.TurnShare > 0)
            {
                to.Turn = Quat.Slerp(Quat.Slerp(rest.Turn, to.Turn, to.TurnShare), from.Turn, from.TurnShare * weight);
                to.TurnShare = 1;
            }
        }
        for (int i = 0; i < over.values.Length; i++)
        {
            if (over.shares[i] <= 0) continue;
            values[i] = Maths.Lerp(Maths.Lerp(rig.Values[i].Rest, values[i], shares[i]), over.values[i], over.shares[i] * weight);
            shares[i] = 1;
        }
    }

    /// <summary>Turns what the pose does from rest into what it does from here.</summary>
    private void Raise(Pose over)
    {
        for (int i = 0; i < over.bones.Length; i++)
        {
            ref var from = ref over.bones[i];
            ref var below = ref bones[i];
            ref var rest = ref rig.Bones[i];
            if (from.PlaceShare > 0) from.Place += Vec3.Lerp(rest.Place, below.Place, below.PlaceShare) - rest.Place;
            if (from.TurnShare > 0) from.Turn = Quat.Slerp(rest.Turn, below.Turn, below.TurnShare) * rest.Turn.Inverse * from.Turn;
        }
    }

    /// <summary>Puts the children into this pose.</summary>
    /// <param name="fromRest">What no clip speaks of goes back to rest; without it, it is left alone.</param>
    public void Write(bool fromRest)
    {
        for (int i = 0; i < bones.Length; i++)
        {
            ref var rest = ref rig.Bones[i];
            ref var pose = ref bones[i];
            // What code has taken to another parent is no longer ours to place.
            if (!rest.At || rest.Parent is not null && !ReferenceEquals(rest.At.Parent, rest.Parent)) continue;
            bool all = fromRest && rest.AlwaysPosed;
            if (all || pose.PlaceShare > 0) rest.At.LocalPosition = Vec3.Lerp(rest.Place, pose.Place, pose.PlaceShare);
            if (all || pose.TurnShare > 0)
                rest.At.LocalRotation = pose.TurnShare >= 1 ? pose.Turn : Quat.Slerp(rest.Turn, pose.Turn, pose.TurnShare);
            if (pose.ScaleShare > 0 || fromRest && rest.Scales) rest.At.LocalScale = Vec3.Lerp(rest.Scale, pose.Scale, pose.ScaleShare);
        }
        for (int i = 0; i < values.Length; i++)
            if (shares[i] > 0 || fromRest) rig.Values[i].Target.Value = Maths.Lerp(rig.Values[i].Rest, values[i], shares[i]);
    }

    private static void Mix(ref Vec3 value, ref float share, Vec3 other, float otherShare)
    {
        share += otherShare;
        value = Vec3.Lerp(value, other, otherShare / share);
    }

    private static void Mix(ref Quat value, ref float share, Quat other, float otherShare)
    {
        share += otherShare;
        value = share == otherShare ? other : Quat.Slerp(value, other, otherShare / share);
    }

    private static void Mix(ref float value, ref float share, float other, float otherShare)
    {
        share += otherShare;
        value = Maths.Lerp(value, other, otherShare / share);
    }

    private static void Cover(ref Vec3 value, ref float share, Vec3 rest, Vec3 over, float weight)
    {
        value = Vec3.Lerp(Vec3.Lerp(rest, value, share), over, weight);
        share = 1;
    }
}
