namespace Rules;

/// <summary>
/// Puts a non-public field into the serialised form of its record. Public fields are always in it, properties never;
/// an auto-property joins with [field: PacketSerializeField].
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PacketSerializeFieldAttribute : Attribute;
