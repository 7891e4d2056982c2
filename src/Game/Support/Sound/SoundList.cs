namespace Game.Support;

/// <summary>Which banks there are and what they hold, known before any is loaded. The build writes it from content/sounds.</summary>
public sealed class SoundList : Component
{
    public List<string> BankList = [];
    /// <summary>In the order of <see cref="BankList"/>.</summary>
    public List<SoundAssetList> SoundAssetList = [];

    public SoundAssetList? FindAsset(string bankName) => SoundAssetList.Find(bank => bank.bankname == bankName);

    /// <returns>Empty for an event that is not listed.</returns>
    public string GetSoundGUID(string bankName, string eventName) => FindAsset(bankName)?.GetAssetGUID(eventName) ?? "";
}
