using System.Reflection;

namespace Engine;

/// <summary>The fields of a component or record that templates fill and copies carry.</summary>
internal sealed class FilledField
{
    public required FieldInfo Info { get; init; }
    /// <summary>Without leading "_" or "m_"; compared without case.</summary>
    public required string Name { get; init; }
    public Type Type => Info.FieldType;
    public object? Get(object owner) => throw new NotImplementedException();
    public void Set(object owner, object? value) => throw new NotImplementedException();

    /// <summary>Inherited ones first, in the order of declaration; made once for each type.</summary>
    public static IReadOnlyList<FilledField> Of(Type type) => throw new NotImplementedException();
}
