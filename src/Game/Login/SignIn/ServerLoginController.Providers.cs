namespace Game.Login;

/// <summary>Each provider has an authentication call of its own.</summary>
public sealed partial class ServerLoginController
{
    private const OSType osType = AppConfig.CurrentOsType;
    private const MarketType market = AppConfig.GameMarketType;

    private string country = "", language = "", pushToken = "", osVersion = "", deviceModel = "";

    public void DefaultInfoSetting()
    {
        (country, language) = (OptionInfo.I.Country, OptionInfo.I.Language);
        (osVersion, deviceModel, pushToken) = (Device.System, Device.Model, AndroidHelper.GetGCMToken());
    }

    public void LoginControll()
    {
        var social = SocialManager.I;
        var provider = social.GetConnectIdpType();
        var id = social.GetID(provider);
        switch (provider)
        {
            case LoginCode.Guest:
                AuthRpcHelper.GuestAuthenticate(Note(id), country, pushToken, language, osType, market, osVersion, deviceModel);
                break;
            case LoginCode.GooglePlay:
                AuthRpcHelper.GooglePlayAuthenticate(Note(id), "", country, pushToken, language, market, osVersion, deviceModel);
                break;
            case LoginCode.GameCenter:
                var proof = IOSHelper.GameCenterVerificationResult;
                AuthRpcHelper.IOSGameCenterAuthenticate(
                    Note(proof.playerID), proof.publicKeyUrl, proof.bundleID, proof.signature, proof.salt, proof.timestamp,
                    IOSHelper.GetPhoneLocale(), IOSHelper.GetPushToken(), language, market, osVersion, deviceModel);
                break;
            case LoginCode.Facebook:
                AuthRpcHelper.FacebookAuthenticate(
                    Note(id), social.GetAccessToken(true), country, pushToken, language, osType, market, osVersion, deviceModel);
                break;
            case LoginCode.Tavik or LoginCode.TavikGuest:
                AuthRpcHelper.TavikAuthenticate(Note(social.GetTavikUserId()), social.GetAccessToken(false),
                    country, pushToken, language, osType, market, osVersion, deviceModel);
                break;
            case LoginCode.China when social.GetChinaLoginData() is { } channel:
                AuthRpcHelper.ChinaAuthenticate(channel.sdkUserID ?? "", Note(channel.userID ?? ""), channel.token ?? "",
                    country, pushToken, language, osType, market, osVersion, deviceModel, AppConfig.CNST_APP_BUNDLE_ID);
                break;
            default:
                // Nobody vouches for the player.
                FailAuthenticateCallback?.Invoke(null);
                break;
        }
    }

    private static string Note(string providerId) => Cache.Status.Ppid = providerId;
}
