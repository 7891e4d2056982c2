using System.Reflection;

namespace Game.Tests.Net;

/// <summary>Values with something in every field, so that nothing is left out of a message.</summary>
internal static class Sample
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static T Of<T>() => (T)Of(typeof(T));

    public static object Of(Type type)
    {
        if (type == typeof(string)) return "text é";
        if (type == typeof(byte[])) return new byte[] { 1, 2, 3 };
        if (type == typeof(DateTime)) return new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);
        if (type.IsEnum) return Enum.GetValues(type).Cast<object>().Last();
        if (type.IsPrimitive) return Convert.ChangeType(1, type);
        var value = Activator.CreateInstance(type, nonPublic: true)!;
        if (value is IList list) list.Add(Of(type.GetGenericArguments()[0]));
        else if (value is ICallRecord)
            foreach (var property in type.GetProperties().Where(property => IsField(type, property)))
                property.SetValue(value, Of(property.PropertyType));
        else
            foreach (var field in type.GetFields(Own).Where(field => IsPlain(field.FieldType) && !field.IsInitOnly))
                field.SetValue(value, Of(field.FieldType));
        return value;
    }

    /// <summary>A result carries its value or an exception, never both.</summary>
    private static bool IsField(Type record, PropertyInfo property) =>
        property.CanWrite && property.DeclaringType != typeof(Exception)
            && (property.Name != "Ex" || record.GetProperty("Success") is null);

    private static bool IsPlain(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(DateTime);
}
