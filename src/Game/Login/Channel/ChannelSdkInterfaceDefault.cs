using System.Text.Json;

namespace Game.Login;

/// <summary>For development: agrees to nearly everything and does nothing.</summary>
public sealed class ChannelSdkInterfaceDefault : ChannelSdkInterface
{
    public override bool Logout() => true;
    public override bool ShowAccountCenter() => true;
    public override bool HideAccountCenter() => true;
    public override bool IsSupportExit() => true;
    public override bool IsSupportAccountCenter() => true;
    public override bool IsSupportLogout() => true;
    public override string ChannelName() => "editor_android";

    public string encodeGameData(ChannelExtraGameData data) => JsonSerializer.Serialize(
        new { data.dataType, data.roleID, data.roleName, data.roleLevel, data.serverID, data.serverName, data.moneyNum });

    public string encodePayParams(ChannelPayParams order) => order.toJSON().Replace(",\"notifyUrl\":", ",\"payNotifyUrl\":");

    /// <summary>What a kit would answer, for trying out whoever hears it. No server takes it.</summary>
    public string encodeLoginResult(bool isSwitchAccount) => new ChannelLoginResult
    {
        isSuc = true, isSwitchAccount = isSwitchAccount, userID = "0", sdkUserID = "0",
        username = "trial", sdkUsername = "trial", token = "none",
    }.toJSON();
}
