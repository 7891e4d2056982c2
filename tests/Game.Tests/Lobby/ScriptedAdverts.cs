namespace Game.Tests;

/// <summary>A network whose advert runs until the test ends it.</summary>
public sealed class ScriptedAdverts : AdvertiseModule
{
    /// <summary>Of the advert that was shown last.</summary>
    public Action<bool>? End { get; private set; }

    public override EAdsKind Kind => EAdsKind.EngineAds;

    public override void show(string title, string body, Action<bool> result) => End = result;
}
