using System.Text;

namespace Engine.Tests;

/// <summary>Reads recipes as a bundle would: each model is found as soon as it is made.</summary>
internal sealed class ModelText : IAssetSource
{
    public readonly List<string> Faults = [];
    private readonly List<EngineObject> assets = [];

    public ModelText(string text)
    {
        foreach (var asset in new ModelReader().Read("test.model", Encoding.UTF8.GetBytes(text), this)) assets.Add(asset);
    }

    public string Bundle => "test";
    public T Get<T>(string name) where T : EngineObject => (T)Find(name, typeof(T))!;
    public EngineObject? Find(string reference, Type type) => assets.Find(a => type.IsInstanceOfType(a) && AssetKey.NameOf(a) == reference);
    public void Report(ContentFault fault) => Faults.Add(fault.Message);
}
