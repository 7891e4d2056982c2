/*
 * Checks how long a bundle's assets live and how opening copes with damaged bytes. The constructor
 * packs two texts, a template and a model into one bundle in memory and opens it inside a headless
 * host, anew for each case. The cases then free, unload or damage it and look at what can still be
 * loaded.
 */
using System.Runtime.CompilerServices;
using System.Text;
using ContentBuild;

namespace Engine.Tests;

public sealed class BundleTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly BundleFile file = new("ui");
    private readonly ContentBundle bundle;

    public BundleTests()
    {
        foreach (var name in new[] { "Used", "Unused" }) file.Add(name + ".txt", Encoding.UTF8.GetBytes(name));
        file.Add("Window.xml", "<object name='Window'><object name='Inner'/></object>"u8.ToArray());
        file.Add("Things.model", "model Box\nbox size 1 1 1"u8.ToArray());
        file.Pack();
        bundle = ContentBundle.Open(file.Bytes)!;
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Only_what_nobody_uses_is_freed()
    {
        var used = bundle.Load<TextFile>("Used")!;
        // Loaded in a method of its own that is not inlined, so no reference lingers in this frame
        // and the collector can take the asset.
        var unused = LoadAndForget();
        Assets.ReleaseUnused();
        Assert.False(unused.IsAlive);
        Assert.Same(used, bundle.Load<TextFile>("Used"));
        Assert.Equal("Unused", bundle.Load<TextFile>("Unused")!.Text);

        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference LoadAndForget() => new(bundle.Load<TextFile>("Unused"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Closing_a_bundle_takes_its_assets_along_only_when_asked(bool withAssets)
    {
        var (text, window) = (bundle.Load<TextFile>("Used")!, bundle.Load<Template>("Window")!);
        var copy = window.Copy();
        bundle.Unload(withAssets);
        // The local still holds its reference, so this is true only because the asset's own
        // comparison counts an unloaded asset as null.
        Assert.Equal(withAssets, text == null);
        Assert.Equal(withAssets, window == null);
        Assert.True(copy.InScene);
        Assert.Null(bundle.Load<TextFile>("Used"));
        host.Run();
    }

    [Fact]
    public void Wherever_a_bundle_is_damaged_its_caller_gets_the_right_thing_or_an_error_text()
    {
        World.Current.Log.Record = _ => { };
        var errors = new List<string>();
        for (var i = 0; i < file.Bytes.Length; i++)
        {
            byte[] damaged = [.. file.Bytes];
            // XOR with a value other than 0 changes the byte for certain, so each pass opens a
            // copy with exactly one wrong byte.
            damaged[i] ^= 0x5A;
            var opening = ContentBundle.OpenAsync(damaged);
            var load = opening.Bundle?.LoadAsync("Used", typeof(TextFile));
            // Damage outside this asset may go unnoticed here, but a text that does load must be
            // whole; otherwise one of the two steps has to give its reason.
            if (load?.Asset is TextFile text) Assert.Equal("Used", text.Text);
            else errors.Add(Assert.IsType<string>(opening.Error ?? load!.Error));
            opening.Bundle?.Load<Mesh>("Box");
            opening.Bundle?.Unload(true);
        }
        Assert.Contains(errors, error => error.EndsWith("it is damaged"));
    }
}
