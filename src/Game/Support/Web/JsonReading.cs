using System.Text.Json;

namespace Game.Support;

/// <summary>Reads the answers of web services, in which any member may be missing.</summary>
public static class JsonReading
{
    private static readonly JsonSerializerOptions ByFields = new(JsonSerializerDefaults.Web) { IncludeFields = true };

    /// <summary>None when the text is no JSON object.</summary>
    public static JsonElement? ObjectIn(string? text)
    {
        try
        {
            return JsonSerializer.Deserialize<JsonElement>(text ?? "") is { ValueKind: JsonValueKind.Object } found ? found : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>None when it is missing or null, or this is no object.</summary>
    public static JsonElement? Member(this JsonElement owner, string name) =>
        owner.ValueKind == JsonValueKind.Object && owner.TryGetProperty(name, out var found) && found.ValueKind != JsonValueKind.Null
            ? found : null;

    /// <summary>Numbers and truth values come as they are written.</summary>
    public static string? Text(this JsonElement owner, string name) => owner.Member(name)?.ToString();

    /// <summary>A whole number, also one written as a text; 0 for anything else.</summary>
    public static int Number(this JsonElement owner, string name) => int.TryParse(owner.Text(name), out var number) ? number : 0;

    /// <inheritdoc cref="Number"/>
    public static long Long(this JsonElement owner, string name) => long.TryParse(owner.Text(name), out var number) ? number : 0;

    /// <summary>A member to go on reading in; one that is missing has no members itself.</summary>
    public static JsonElement At(this JsonElement owner, string name) => owner.Member(name) ?? default;

    /// <summary>A list of numbers, or of records by the names of their fields; empty when it is anything else.</summary>
    public static List<T> ListOf<T>(this JsonElement owner, string name)
    {
        try
        {
            return owner.Member(name)?.Deserialize<List<T>>(ByFields)?.FindAll(entry => entry is not null) ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    /// <summary>A member that is an object, or a text that holds one.</summary>
    public static JsonElement? Inner(this JsonElement owner, string name) => ObjectIn(owner.Text(name));
}
