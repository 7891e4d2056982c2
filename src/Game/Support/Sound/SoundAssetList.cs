namespace Game.Support;

/// <summary>The events of one bank.</summary>
public sealed class SoundAssetList
{
    public string bankname = "";
    /// <summary>A <see cref="BANKTYPE"/>.</summary>
    public int bankType;
    /// <summary>Sorted by name.</summary>
    public List<SoundAssetInfo> list = [];

    private Dictionary<string, string>? dic;

    /// <returns>Empty for an event that is not listed.</returns>
    public string GetAssetGUID(string eventName)
    {
        dic ??= list.ToDictionary(sound => sound.assetName, sound => sound.assetGuid);
        return dic.GetValueOrDefault(eventName, "");
    }
}

public sealed class SoundAssetInfo
{
    public string assetName = "", assetGuid = "";
}
