using System.Text;
using ContentBuild;

namespace Game.Tests.Ui;

/// <summary>Tests that write a small template out of the ready pieces.</summary>
public abstract class PieceTest : ScreenTest
{
    protected PieceTest() => ContentBundle.Open(Directory.GetFiles(Path.Combine(Files.Data, "Patch"), "commonui.assetbundle").Single());

    /// <summary>Nothing is placed yet: no frame has run.</summary>
    protected T Make<T>(string xml) where T : Component => Make<T>(Root.popupPanel, xml);

    /// <inheritdoc cref="Make{T}(string)"/>
    internal static T Make<T>(Transform parent, string xml) where T : Component
    {
        var bundle = new BundleFile("test");
        bundle.Add("Piece.xml", Encoding.UTF8.GetBytes(xml));
        bundle.Pack();
        return ContentBundle.Open(bundle.Bytes)!.Load<Template>("Piece")!.Copy(parent).Below<T>(true)!;
    }
}
