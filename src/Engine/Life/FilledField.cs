using System.Reflection;

namespace Engine;

/// <summary>The serialised fields: those of a component or record that templates fill and copies carry.</summary>
internal sealed class FilledField
{
    private static readonly ConcurrentDictionary<Type, IReadOnlyList<FilledField>> Known = new();

    private FilledField(FieldInfo info)
    {
        Info = info;
        Name = PlainName(info.Name);
        HoldsObjects = info.FieldType.IsClass && info.FieldType != typeof(string) || info.FieldType.IsInterface
            || HasReferences(info.FieldType);
    }

    public FieldInfo Info { get; }
    /// <summary>Without leading "_" or "m_"; compared without case.</summary>
    public string Name { get; }
    public Type Type => Info.FieldType;
    /// <summary>False for numbers, texts and the like, which a copy takes as they are.</summary>
    public bool HoldsObjects { get; }

    public object? Get(object owner) => Info.GetValue(owner);
    public void Set(object owner, object? value) => Info.SetValue(owner, value);

    /// <summary>Inherited ones first, in the order of declaration; made once for each type.</summary>
    public static IReadOnlyList<FilledField> Of(Type type) => Known.GetOrAdd(type, t => [.. Find(t)]);

    /// <summary>The name by which templates speak of a field, also of the one behind a property.</summary>
    public static string PlainName(string name)
    {
        if (name.StartsWith('<'))
            return name[1..name.IndexOf('>')];
        return (name.StartsWith("m_") ? name[2..] : name).TrimStart('_');
    }

    private static IEnumerable<FilledField> Find(Type? type)
    {
        if (type == null || type == typeof(object) || type == typeof(EngineObject))
            return [];
        var own = type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            .Where(f => (f.IsPublic || f.IsDefined(typeof(FilledAttribute))) && CanBeFilled(f.FieldType))
            .OrderBy(f => f.MetadataToken).Select(f => new FilledField(f));
        return Find(type.BaseType).Concat(own);
    }

    /// <summary>Handlers and look-up tables belong to the object that made them.</summary>
    private static bool CanBeFilled(Type type) =>
        !type.IsSubclassOf(typeof(Delegate)) && !type.IsPointer
            && (type.IsArray || type.Namespace?.StartsWith("System.Collections") != true || IsList(type));

    public static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);

    private static bool HasReferences(Type type) => type.IsValueType && !type.IsPrimitive && !type.IsEnum
        && type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Any(f => f.FieldType != typeof(string) && (!f.FieldType.IsValueType || f.FieldType != type && HasReferences(f.FieldType)));
}

/// <summary>
/// Marks a field that templates fill although it is not public, or a plain class whose content templates fill and copies copy.
/// Values go straight into the field, never through a property: mark the field behind it. Names match without case and leading "_" or "m_".
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class FilledAttribute : Attribute;
