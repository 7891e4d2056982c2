using System.Globalization;
using System.Text.Json;

namespace ZARN;

public abstract class BaseZarnMessage
{
    /// <summary>By language: "ko", "zh-cn".</summary>
    private JsonElement? dicMessage;

    public abstract string? GetMessage();

    public virtual void SetMessage(JsonElement? message) => dicMessage = message?.Inner("messages")?.Clone();

    /// <summary>In the player's language, or else in English; none when there is neither.</summary>
    public string? GetLocaleMessage() =>
        dicMessage?.Text(OptionInfo.I.Language.ToLowerInvariant().Replace('_', '-')) ?? dicMessage?.Text("en");
}

public sealed class ZarnMarketUpdateMessage : BaseZarnMessage
{
    public override string? GetMessage() => GetLocaleMessage();
}

/// <summary>Ends with the hours of the work by the player's clock, where they can be read.</summary>
public sealed class ZarnMaintenanceMessage : BaseZarnMessage
{
    private string? utcStartTime, utcEndTime;

    public override void SetMessage(JsonElement? message)
    {
        base.SetMessage(message);
        (utcStartTime, utcEndTime) = (message?.Text("utcStartTime"), message?.Text("utcEndTime"));
    }

    public override string? GetMessage() => GetLocaleMessage() is not { } words ? null
        : Local(utcStartTime) is { } start && Local(utcEndTime) is { } end ? $"{words}({start:HH:mm}~{end:HH:mm})" : words;

    private static DateTime? Local(string? utc) =>
        DateTime.TryParse(utc, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var local) ? local : null;
}
