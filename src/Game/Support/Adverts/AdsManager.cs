namespace Game.Support;

/// <summary>Who shows adverts, and when the next one may come. The desktop has no module, so it never offers any.</summary>
public sealed class AdsManager : Singleton<AdsManager>
{
    private DateTime ms_nextAdsDt;

    public Dictionary<EAdsKind, AdvertiseModule> m_advertiseModuels { get; } = [];

    public int RemainSecs
    {
        get => (int)Math.Max(0, (ms_nextAdsDt - Clock.Local).TotalSeconds);
        set => ms_nextAdsDt = Clock.Local.AddSeconds(value);
    }

    public AdvertiseModule? GetModule() => m_advertiseModuels.GetValueOrDefault(EAdsKind.EngineAds);
}
