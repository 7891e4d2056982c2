using System.Text;

namespace Engine.Tests;

/// <summary>Reads animation text as the game would; a fault in it fails the test unless the test asks for the faults.</summary>
internal sealed class AnimationText : IAssetSource
{
    public readonly List<string> Faults = [];
    private readonly List<EngineObject> assets;

    public AnimationText(string text) => assets = [.. new AnimationReader().Read("test.anim", Encoding.UTF8.GetBytes(text), this)];

    public AnimatorController Controller => assets.OfType<AnimatorController>().Single();
    public Clip Clip(string name) => assets.OfType<Clip>().Single(c => c.Name == name);
    public string Bundle => "test";
    public T? Find<T>(string reference) where T : EngineObject => null;
    public EngineObject? Find(string reference, Type type) => null;
    public void Report(ContentFault fault) => Faults.Add(fault.Message);
}
