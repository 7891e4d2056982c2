using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Game.Net;

/// <summary>
/// The game's records as JSON. A record is written by the names of the fields that servers would send, so that a saved file outlives new
/// fields and other orders.
/// </summary>
internal static class SavedRecords
{
    public static readonly JsonSerializerOptions Options = new()
    {
        WriteIndented = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
        Converters = { new JsonStringEnumConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { ByFields } },
    };

    private static void ByFields(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object || type.Type.IsAssignableTo(typeof(ICallRecord))) return;
        var fields = ValueInfo.Members(type.Type).ToArray();
        if (fields.Length == 0) return;
        type.Properties.Clear();
        foreach (var field in fields) type.Properties.Add(Property(type, field));
    }

    private static JsonPropertyInfo Property(JsonTypeInfo type, FieldInfo field)
    {
        var name = field.Name.StartsWith('<') ? field.Name[1..field.Name.IndexOf('>')] : field.Name;
        var property = type.CreateJsonPropertyInfo(field.FieldType, name);
        property.Get = field.GetValue;
        property.Set = field.SetValue;
        return property;
    }
}
