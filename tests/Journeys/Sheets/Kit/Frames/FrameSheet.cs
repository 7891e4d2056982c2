using System.Text;
using ContentBuild;

namespace Journeys;

/// <summary>A screen that is made of the ready frames alone, before the lobby.</summary>
public abstract class FrameSheet : LobbySheet
{
    protected SceneObject Screen { get; private set; } = null!;

    protected abstract string Template { get; }

    protected abstract void Fill();

    protected sealed override IEnumerator ShowInLobby()
    {
        ContentTypes.Register(typeof(FrameSheet).Assembly, nameof(Journeys));
        Stage.Bundle("commonui");
        var bundle = new BundleFile("frames");
        bundle.Add("Screen.xml", Encoding.UTF8.GetBytes(Template));
        bundle.Pack();
        foreach (var button in Root.AllBelow<Button>()) button.Owner.IsActive = false;
        // These screens bring a bar of their own.
        Root.topHud!.Owner.IsActive = false;
        Screen = ContentBundle.Open(bundle.Bytes)!.Load<Template>("Screen")!.Copy(Root.popupPanel);
        Fill();
        yield return Unseen(Wait.RealSeconds(0.5f));
    }

    protected T Part<T>(string name) where T : Component => Part<T>(Screen.Require<Panel>(), name);

    protected static T Part<T>(Component whole, string name) where T : Component =>
        BaseForm.GetChildObj(whole.Owner, name)!.Below<T>(true)!;
}

/// <summary>Stands for the class of a screen.</summary>
public sealed class RidersForm : Component
{
    public UIDraggablePanel2? Riders;

    public void OnFight() { }
}
