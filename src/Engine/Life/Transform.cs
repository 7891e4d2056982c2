namespace Engine;

/// <summary>Position, rotation and scale of a scene object, and its place in the tree. Left-handed: y up, z forward.</summary>
public sealed partial class Transform : EngineObject
{
    private Vec3 position, scale = Vec3.One;
    private Quat rotation = Quat.None, worldRotation;
    private Matrix toWorld;
    private bool isStale = true;
    private int version;

    internal Transform(SceneObject owner) => Owner = owner;

    public SceneObject Owner { get; }

    public Vec3 LocalPosition { get => position; set { position = value; Change(); } }
    public Quat LocalRotation { get => rotation; set { rotation = value; Change(); } }
    public Vec3 LocalScale { get => scale; set { scale = value; Change(); } }
    public Vec3 LocalEuler { get => rotation.Euler; set => LocalRotation = Quat.FromEuler(value); }

    public Vec3 Position { get => ToWorldMatrix.At; set => LocalPosition = parent is null ? value : parent.ToLocal(value); }
    public Quat Rotation
    {
        get
        {
            Update();
            return worldRotation;
        }
        set => LocalRotation = parent is null ? value : parent.Rotation.Inverse * value;
    }
    /// <summary>Degrees: x pitch (positive looks down), y yaw (positive turns right), z roll. Read back as 0 up to below 360.</summary>
    public Vec3 Euler { get => Rotation.Euler; set => Rotation = Quat.FromEuler(value); }
    /// <summary>The scale that all parents together give; exact as long as none of them is turned and unevenly scaled.</summary>
    public Vec3 WorldScale => new(Vec3.Dot(ToWorldMatrix.X, Right), Vec3.Dot(toWorld.Y, Up), Vec3.Dot(toWorld.Z, Forward));
    public Vec3 Forward => Rotation * Vec3.Forward;
    public Vec3 Right => Rotation * Vec3.Right;
    public Vec3 Up => Rotation * Vec3.Up;

    internal ref readonly Matrix ToWorldMatrix
    {
        get
        {
            Update();
            return ref toWorld;
        }
    }
    /// <summary>Grows whenever the world matrix has changed, so that others can keep what they made from it.</summary>
    internal int Version
    {
        get
        {
            Update();
            return version;
        }
    }

    public Vec3 ToLocal(Vec3 point) => ToWorldMatrix.Inverse.Point(point);
    public Vec3 ToWorld(Vec3 point) => ToWorldMatrix.Point(point);
    /// <summary>Directions are turned and keep their length.</summary>
    public Vec3 ToLocalDirection(Vec3 direction) => Rotation.Inverse * direction;
    public Vec3 ToWorldDirection(Vec3 direction) => Rotation * direction;
    public void LookAt(Vec3 point) => Rotation = Quat.Look(point - Position);
    /// <summary>Turns further, by degrees about the object's own axes.</summary>
    public void Turn(Vec3 euler) => LocalRotation = rotation * Quat.FromEuler(euler);

    /// <summary>Local values of another one, without looking at either parent.</summary>
    internal void TakePlaceOf(Transform other)
    {
        (position, rotation, scale) = (other.position, other.rotation, other.scale);
        Change();
    }

    /// <summary>Takes the place that another one has in the world.</summary>
    internal void StandLike(Transform other) => StandAt(other.Position, other.Rotation, other.WorldScale);

    private void StandAt(Vec3 worldPosition, Quat turn, Vec3 size)
    {
        Position = worldPosition;
        Rotation = turn;
        LocalScale = Vec3.One;
        if (parent is null)
            LocalScale = size;
        else if (WorldScale is var whole)
            LocalScale = new(Share(size.X, whole.X), Share(size.Y, whole.Y), Share(size.Z, whole.Z));

        static float Share(float size, float whole) => whole == 0 ? size : size / whole;
    }

    private void Change()
    {
        if (IsRemoved)
            throw new EngineException($"The destroyed object '{Owner.Name}' cannot be moved");
        MarkStale();
    }

    /// <summary>What is stale already has only stale ones below it.</summary>
    private void MarkStale()
    {
        if (isStale)
            return;
        isStale = true;
        version++;
        foreach (var child in Branches)
            child.MarkStale();
    }

    private void Update()
    {
        if (!isStale)
            return;
        toWorld = Matrix.From(position, rotation, scale);
        worldRotation = rotation;
        if (parent is not null)
        {
            toWorld = parent.ToWorldMatrix * toWorld;
            worldRotation = parent.worldRotation * rotation;
        }
        isStale = false;
    }
}
