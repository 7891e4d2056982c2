using System.Text.Json;

namespace Game.Support;

/// <summary>
/// Tells the makers of the game of what should not wait, in their chat, where "servers.json" names one. It does not say the same twice in a
/// row, and nothing of the player.
/// </summary>
public sealed class SlackWebHookSender : ComponentSingleton<SlackWebHookSender>
{
    private string lastTextToProgrammers = "", lastTextToErrorReport = "";

    public void SendToProgrammers(string text) => Send(ServerAddresses.I.ProgrammersChat, text, ref lastTextToProgrammers);

    public void SendToErrorReport(string text, string serverZone) =>
        Send(ServerAddresses.I.ErrorChat, $"{text}, Server Zone={serverZone}", ref lastTextToErrorReport);

    private static void Send(string address, string text, ref string last)
    {
        if (address == "" || text == last) return;
        last = text;
        var message = new { text = $"DeviceModel: {Device.Model}\n{text}" };
        Http.I.DoPost(address, new Dictionary<string, string> { ["payload"] = JsonSerializer.Serialize(message) });
    }
}
