using System.Text.Json;

namespace Game.Support;

/// <summary>Reads the answers of web services, in which any member may be missing.</summary>
public static class JsonReading
{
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

    /// <summary>A member that is an object, or a text that holds one.</summary>
    public static JsonElement? Inner(this JsonElement owner, string name) => ObjectIn(owner.Text(name));
}
