using System.Reflection;

namespace Game.Tests.Server;

/// <summary>The numbers and dates in what travels between a server and the game, however deep they stand.</summary>
internal static class Leaves
{
    private static readonly Dictionary<Type, FieldInfo[]> fields = [];

    public static object?[] Change(object?[] values, Func<string, object, object> change) =>
        [.. values.Select(value => Change(value, change))];

    /// <summary>In the value itself, which is answered.</summary>
    /// <param name="change">Gets the name of the field or argument in which it stands, and answers what is to stand there.</param>
    public static object? Change(object? value, Func<string, object, object> change, string name = "")
    {
        switch (value)
        {
            case int or DateTime: return change(name, value);
            case IList list and not Array:
                for (var i = 0; i < list.Count; i++) list[i] = Change(list[i], change, name);
                break;
            case not null when IsRecord(value.GetType()):
                foreach (var field in FieldsOf(value.GetType()))
                    field.SetValue(value, Change(field.GetValue(value), change, NameOf(field)));
                break;
        }
        return value;
    }

    private static bool IsRecord(Type type) => type.IsClass && type.Assembly == typeof(l_Item).Assembly;

    private static FieldInfo[] FieldsOf(Type type)
    {
        if (fields.TryGetValue(type, out var known)) return known;
        var travelling = type.IsAssignableTo(typeof(ICallRecord))
            ? type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic).Where(field => field.Name.StartsWith('_'))
            : ValueInfo.Members(type);
        return fields[type] = [.. travelling.Where(field => field.FieldType == typeof(int) || field.FieldType == typeof(DateTime)
            || field.FieldType.IsGenericType || IsRecord(field.FieldType))];
    }

    /// <summary>Without what a property or a call's record puts around it.</summary>
    private static string NameOf(FieldInfo field) => field.Name.TrimStart('<', '_').Split('>')[0];
}
