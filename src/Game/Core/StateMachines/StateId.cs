using System.Runtime.CompilerServices;

namespace FSM;

/// <summary>Names a state of a machine. Only the number counts; the name is for messages.</summary>
public readonly struct StateId(int id, string name) : IEquatable<StateId>
{
    public static readonly StateId Initial = new(-1, "INITIAL STATE");
    public static readonly StateId Final = new(-2, "FINAL STATE");

    public int Id { get; } = id;
    public string Name { get; } = name;

    /// <typeparam name="EnumType">An enumeration over <see cref="int"/>, or <see cref="int"/> itself.</typeparam>
    public static StateId From<EnumType>(EnumType value) where EnumType : struct =>
        new(Unsafe.BitCast<EnumType, int>(value), value.ToString()!);

    public EnumType To<EnumType>() where EnumType : struct => Unsafe.BitCast<int, EnumType>(Id);

    public static Action<StateId>? BindFrom<EnumType>(Action<EnumType>? action) where EnumType : struct =>
        action is null ? null : id => action(id.To<EnumType>());

    public bool Equals(StateId other) => Id == other.Id;
    public override bool Equals(object? other) => other is StateId id && Equals(id);
    public override int GetHashCode() => Id;
    public override string ToString() => $"{Name}({Id})";
}
