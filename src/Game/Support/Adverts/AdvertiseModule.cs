namespace Game.Support;

/// <summary>The port to a network that shows adverts.</summary>
public interface IntfAdvertise
{
    EAdsKind Kind { get; }

    /// <param name="result">Hears whether it was watched to the end.</param>
    void show(string title, string body, Action<bool> result);

    void preLoad();
    bool isReady();
}

/// <summary>A network that needs no preparing has only to show.</summary>
public abstract class AdvertiseModule : IntfAdvertise
{
    public abstract EAdsKind Kind { get; }

    public abstract void show(string title, string body, Action<bool> result);
    public virtual void preLoad() { }
    public virtual bool isReady() => true;
}
