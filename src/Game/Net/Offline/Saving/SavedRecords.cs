using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Game.Net;

/// <summary>
/// The game's records as JSON. A record is written by the names of the fields that servers would send, so that a saved file outlives new
/// fields and other orders. A name that goes or changes needs a step in <see cref="EarlierSaves"/>.
/// </summary>
internal static class SavedRecords
{
    /// <summary>A name that nothing has, or a null where none belongs, is damage.</summary>
    private static readonly JsonSerializerOptions Strict = new()
    {
        WriteIndented = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true,
        Converters = { new JsonStringEnumConverter(), new PlayersTime() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { ByFields, WithoutComputed } },
    };

    private static readonly JsonSerializerOptions Lenient = new(Strict)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Skip,
        RespectNullableAnnotations = false,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { ByFields, WithoutComputed, WithoutNulls } },
    };

    public static byte[] Write(OfflineAccount account) => JsonSerializer.SerializeToUtf8Bytes(account, Strict);

    /// <param name="isLenient">Takes what can be understood, and leaves the rest as in a new account.</param>
    /// <exception cref="JsonException">It is no account.</exception>
    public static OfflineAccount Read(byte[] saved, bool isLenient = false) =>
        JsonSerializer.Deserialize<OfflineAccount>(saved, isLenient ? Lenient : Strict) ?? throw new JsonException("It holds no account.");

    private static void WithoutComputed(JsonTypeInfo type)
    {
        foreach (var computed in type.Properties.Where(property => property.Set is null).ToList()) type.Properties.Remove(computed);
    }

    private static void WithoutNulls(JsonTypeInfo type)
    {
        foreach (var property in type.Properties)
        {
            var set = property.Set!;
            property.Set = (record, value) =>
            {
                if (value is not null) set(record, value);
            };
        }
    }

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

    /// <summary>Dates are the player's, wherever he takes his computer: further west, a day that he has played would begin anew.</summary>
    private sealed class PlayersTime : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetDateTime();

        public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.Kind == DateTimeKind.Local ? DateTime.SpecifyKind(value, DateTimeKind.Unspecified) : value);
    }
}
