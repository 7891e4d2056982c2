/*
 * Lets clips and tweens read and write one float, whatever lies behind it: visibility, alpha, a
 * colour share, a blend shape's weight, a reach or a public member of a component. Make picks the
 * kind by the track's part and binds it to one scene object; from then on the caller deals with
 * Value alone. Where the other child, the component or the member cannot be found, it hands out a
 * target that moves nothing, so callers need no check for null.
 */
using System.Reflection;

namespace Engine;

/// <summary>One number of a scene object that clips and tweens move.</summary>
internal abstract class ClipTarget
{
    public abstract float Value { get; set; }

    /// <param name="find">Other children of the playing object.</param>
    public static ClipTarget Make(SceneObject o, ClipTrack track, int index, Func<string, Transform?> find) => track.Part switch
    {
        ClipPart.Reach => find(track.Name) is { } goal ? new Reaching(o.Transform, goal) : new Nothing(),
        ClipPart.Stand => find(track.Name) is { } ground ? new Standing(o.Transform, ground) : new Nothing(),
        ClipPart.Show => new Shown(o),
        ClipPart.Alpha => new AlphaOf(o),
        ClipPart.Colour => new ColourShare(o, index),
        ClipPart.Blend => new BlendOf(o, track.Name),
        _ => Member(o, track.Component!, track.Name, index),
    };

    private static ClipTarget Member(SceneObject o, Type type, string name, int index)
    {
        const BindingFlags all = BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase;
        // The first component of the type, or of one derived from it, is taken. Without one the
        // track is dropped silently, whereas an unknown member is logged below.
        if (Array.Find(o.Components, type.IsInstanceOfType) is not { } owner) return new Nothing();
        if (type.GetProperty(name, all) is { CanWrite: true } property)
            return new MemberOf(owner, property.PropertyType, property.GetValue, property.SetValue, index);
        // Reached also when a property of that name exists but cannot be written.
        if (type.GetField(name, all) is { } field) return new MemberOf(owner, field.FieldType, field.GetValue, field.SetValue, index);
        EngineLog.Write(LogKind.Warning, $"{type.Name} has no member '{name}' that a clip could move");
        return new Nothing();
    }

    private sealed class Nothing : ClipTarget
    {
        /// <summary>
        /// Keeps what was set, so reading gives the same number back.
        /// </summary>
        public override float Value { get; set; }
    }

    private sealed class Shown(SceneObject o) : ClipTarget
    {
        public override float Value
        {
            get => o.IsActive ? 1 : 0;
            set
            {
                // Sets the switch only when it would change, so writing the same pose again does
                // not touch the object. Exactly 0.5 counts as hidden.
                if (o.IsActive != value > 0.5f) o.IsActive = value > 0.5f;
            }
        }
    }

    private sealed class AlphaOf(SceneObject o) : ClipTarget
    {
        public override float Value { get => Look.AlphaOf(o); set => Look.SetAlpha(o, value); }
    }

    private sealed class ColourShare(SceneObject o, int index) : ClipTarget
    {
        public override float Value
        {
            get => Share(Look.ColourOf(o), index);
            // Reads the whole colour and replaces one share, so that targets for the other shares
            // of the same object keep theirs.
            set => Look.SetColour(o, With(Look.ColourOf(o), index, value));
        }
    }

    private sealed class BlendOf(SceneObject o, string name) : ClipTarget
    {
        private SkinnedRenderer? skin;
        private Mesh? mesh;
        /// <summary>
        /// Stays -1 while the mesh has no shape of that name.
        /// </summary>
        private int index = -1;

        public override float Value
        {
            get => Ready() ? skin!.BlendWeight(index) : 0;
            set
            {
                if (Ready()) skin!.SetBlendWeight(index, value);
            }
        }

        /// <summary>Faces are exchanged at run time, and with them the numbers of their shapes.</summary>
        private bool Ready()
        {
            if (!skin) skin = o.Get<SkinnedRenderer>();
            if (!skin || !skin.Mesh) return false;
            // The search below runs again only for another mesh; a failed search is remembered
            // too, as -1.
            if (ReferenceEquals(mesh, skin.Mesh)) return index >= 0;
            mesh = skin.Mesh;
            index = -1;
            for (int i = 0; i < mesh.BlendShapes.Count; i++)
                if (mesh.BlendShapes[i] == name) index = i;
            return index >= 0;
        }
    }

    /// <summary>A bow's string in the hand: the share of the way from rest to another child, wherever the pose has put that.</summary>
    private sealed class Reaching(Transform at, Transform goal) : ClipTarget
    {
        /// <summary>
        /// Taken when the target is made, so the child must stand at rest at that moment.
        /// </summary>
        private readonly Vec3 rest = at.LocalPosition;
        private float share;

        public override float Value
        {
            get => share;
            set
            {
                share = value;
                // Starts from rest and not from the present place, so repeated writes do not add
                // up: 0 is rest, 0.5 half way, 1 at the goal. The goal is read now, so it must
                // have been moved before this is set.
                if (at && goal && at.Parent is { } parent) at.LocalPosition = Vec3.Lerp(rest, parent.ToLocal(goal.Position), value);
            }
        }
    }

    private sealed class MemberOf(object owner, Type type, Func<object, object?> get, Action<object, object?> set, int index) : ClipTarget
    {
        public override float Value
        {
            get => get(owner) switch { float f => f, int i => i, bool b => b ? 1 : 0, Colour c => Share(c, index), _ => 0 };
            set
            {
                // The type is compared exactly, since reflection refuses a float for an int or
                // bool member. A colour is read, changed in one share and written back.
                if (type == typeof(Colour)) set(owner, With((Colour)get(owner)!, index, value));
                else if (index > 0) return;
                else if (type == typeof(float)) set(owner, value);
                else if (type == typeof(int)) set(owner, Maths.Round(value));
                else if (type == typeof(bool)) set(owner, value > 0.5f);
            }
        }
    }

    /// <summary>
    /// Numbers 0 to 2 are red, green and blue; anything else means alpha, here and in With.
    /// </summary>
    private static float Share(Colour c, int index) => index switch { 0 => c.R, 1 => c.G, 2 => c.B, _ => c.A };

    private static Colour With(Colour c, int index, float value)
    {
        switch (index)
        {
            case 0: c.R = value; break;
            case 1: c.G = value; break;
            case 2: c.B = value; break;
            default: c.A = value; break;
        }
        return c;
    }
}
