using System.Text.Json;

namespace ZARN;

/// <summary>The server directory's own words on why nobody can play, in several languages.</summary>
public sealed class ZarnGlobalMessage
{
    private readonly BaseZarnMessage zarnMaintenanceMessage = new ZarnMaintenanceMessage();
    private readonly BaseZarnMessage zarnMarketUpdateMessage = new ZarnMarketUpdateMessage();

    /// <summary>Each part is read on its own: one that is missing or broken has no words.</summary>
    public void SetZarnGlobalMessage(JsonElement globalMsg)
    {
        zarnMaintenanceMessage.SetMessage(globalMsg.Inner("maintenance"));
        zarnMarketUpdateMessage.SetMessage(globalMsg.Inner("marketUpdate"));
    }

    /// <summary>None where the directory has said nothing that the player could read.</summary>
    public string? GetGlobalMessage(string code) => code switch
    {
        "1" => zarnMaintenanceMessage.GetMessage(),
        "2" => zarnMarketUpdateMessage.GetMessage(),
        _ => null,
    };
}
