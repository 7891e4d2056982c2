namespace Engine;

/// <summary>Place, turn and scale of a scene object, and its place in the tree. Left-handed: y up, z forward.</summary>
public sealed partial class Transform : EngineObject
{
    internal Transform(SceneObject owner) => Owner = owner;

    public SceneObject Owner { get; }

    public Vec3 Position { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Quat Rotation { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    /// <summary>Degrees: x pitch (positive looks down), y yaw (positive turns right), z roll. Read back as 0 up to below 360.</summary>
    public Vec3 Euler { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vec3 LocalPosition { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Quat LocalRotation { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vec3 LocalEuler { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vec3 LocalScale { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    /// <summary>The scale that all parents together give; exact as long as none of them is turned and unevenly scaled.</summary>
    public Vec3 WorldScale => throw new NotImplementedException();
    public Vec3 Forward => throw new NotImplementedException();
    public Vec3 Right => throw new NotImplementedException();
    public Vec3 Up => throw new NotImplementedException();
    internal Matrix ToWorldMatrix => throw new NotImplementedException();
    /// <summary>Grows whenever the world matrix may have changed, so that others can keep what they made from it.</summary>
    internal int Version => throw new NotImplementedException();

    public Transform? Parent { get => throw new NotImplementedException(); set => MoveUnder(value, true); }
    public Transform Root => throw new NotImplementedException();
    /// <summary>Children that are not marked for removal.</summary>
    public int ChildCount => throw new NotImplementedException();
    public Transform ChildAt(int index) => throw new NotImplementedException();
    public int Place { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public Vec3 ToLocal(Vec3 point) => throw new NotImplementedException();
    public Vec3 ToWorld(Vec3 point) => throw new NotImplementedException();
    public Vec3 ToLocalDirection(Vec3 direction) => throw new NotImplementedException();
    public Vec3 ToWorldDirection(Vec3 direction) => throw new NotImplementedException();
    public void LookAt(Vec3 point) => throw new NotImplementedException();
    public void Turn(Vec3 euler) => throw new NotImplementedException();
    /// <summary>With <paramref name="keepWorld"/> the object stays where it is seen; without it keeps its local values.</summary>
    public void MoveUnder(Transform? parent, bool keepWorld) => throw new NotImplementedException();
    public bool IsBelow(Transform other) => throw new NotImplementedException();
}
