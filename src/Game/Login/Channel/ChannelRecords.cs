using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Login;

/// <summary>What goes to and from a store's kit as JSON. The keys stand in the order of the fields.</summary>
public abstract class ChannelRecord
{
    private static readonly JsonSerializerOptions Fields = new() { IncludeFields = true };

    public string toJSON() => JsonSerializer.Serialize(this, GetType(), Fields);
}

/// <summary>How far a character has come.</summary>
public sealed class ChannelExtraGameData : ChannelRecord
{
    public const int TYPE_SELECT_SERVER = 1, TYPE_CREATE_ROLE = 2, TYPE_ENTER_GAME = 3, TYPE_LEVEL_UP = 4, TYPE_EXIT_GAME = 5;

    public int dataType, serverID;
    public string? serverName, roleID, roleName, roleLevel;
    public int moneyNum;
    /// <summary>Milliseconds since 1970.</summary>
    public long roleCreateTime, roleLevelUpTime;
    public string? vip;
}

public sealed class ChannelLoginResult : ChannelRecord
{
    public bool isSuc, isSwitchAccount;
    public string? userID, sdkUserID, username, sdkUsername, token;

    /// <summary>None when the text is no JSON object; any key may be missing.</summary>
    public static ChannelLoginResult? ParseLoginResult(string? json) => JsonReading.ObjectIn(json) is not { } read ? null : new()
    {
        isSuc = IsTrue(read.Text(nameof(isSuc))),
        isSwitchAccount = IsTrue(read.Text(nameof(isSwitchAccount))),
        userID = read.Text(nameof(userID)),
        sdkUserID = read.Text(nameof(sdkUserID)),
        username = read.Text(nameof(username)),
        sdkUsername = read.Text(nameof(sdkUsername)),
        token = read.Text(nameof(token)),
    };

    private static bool IsTrue(string? text) => bool.TryParse(text, out var value) && value;
}

public sealed class ChannelPayParams : ChannelRecord
{
    public string? productId, productName, productDesc;
    public int price, buyNum, coinNum;
    public string? serverId, serverName, roleId, roleName;
    public int roleLevel;
    public string? vip, orderID, extension;
    [JsonPropertyName("notifyUrl")] public string? payNotifyUrl;
}

public sealed class ChannelPayResult : ChannelRecord
{
    [JsonPropertyName("productId")] public string? productID;
    public string? productName, extension;

    /// <summary>None when the text is no JSON object; any key may be missing.</summary>
    public static ChannelPayResult? ParseResult(string? json) => JsonReading.ObjectIn(json) is not { } read ? null : new()
    {
        productID = read.Text("productId"),
        productName = read.Text(nameof(productName)),
        extension = read.Text(nameof(extension)),
    };
}
