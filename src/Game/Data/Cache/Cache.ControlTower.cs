using System.Text.Json;

namespace Game.Data;

public static partial class Cache
{
    private static readonly JsonSerializerOptions ControlFields = new() { IncludeFields = true };

    /// <summary>None before the first character was chosen.</summary>
    public static cAppControl? ControlTower;

    /// <summary>A text that cannot be read leaves the settings as they are, or the defaults when there were none.</summary>
    public static void SetControlTower(string json)
    {
        try
        {
            ControlTower = JsonSerializer.Deserialize<cAppControl>(json, ControlFields) ?? ControlTower;
        }
        catch (JsonException e)
        {
            EngineLog.Write(LogKind.Warning, $"The server's control settings cannot be read: {e.Message}");
        }
        ControlTower ??= cAppControl.Default();
        ControlTower.Validate();
        NetOrin2.UiNewInterval = ControlTower.uiNewSecs;
    }
}
