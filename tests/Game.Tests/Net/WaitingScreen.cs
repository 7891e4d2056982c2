using System.Reflection;

namespace Game.Tests.Net;

/// <summary>The least interface that can show the loading view, so that a test sees who forgets to hide it.</summary>
internal sealed class WaitingScreen : BaseFormScene
{
    public static void Open()
    {
        var screen = new SceneObject("Screen").Add<WaitingScreen>();
        var view = new SceneObject("LoadingView").Add<View>();
        view.Owner.IsActive = false;
        typeof(BaseFormScene).GetField("m_popupDialogs", BindingFlags.Instance | BindingFlags.NonPublic)!
            .SetValue(screen, new BaseDialog?[] { null, view });
        UIManager.I.FormScenes.Add(screen);
    }

    public override void Initialize()
    {
    }

    protected override void OnCreated()
    {
    }

    private sealed class View : LoadingView
    {
        protected override void OnCreated() => ReconnectLabel = new SceneObject("Label").Add<Text>();
    }

    private sealed class Text : Component;
}
