namespace Game.Lobby;

/// <summary>A way back for a screen without the top bar.</summary>
public class BackButtonHud : Component
{
    public SceneObject backButton;

    private BaseFormScene baseScene;
    private Tween[] tweeners = [];
    private bool isShow;

    public void Init(BaseFormScene root) => (baseScene, tweeners) = (root, [.. backButton.AllBelow<Tween>(true)]);

    /// <summary>It leaves by its tweens alone, and stays active.</summary>
    public void Show(bool show)
    {
        if (show == isShow) return;
        isShow = show;
        if (show) backButton.IsActive = true;
        foreach (var tween in tweeners)
            if (show) tween.Restart();
            else tween.PlayReverse();
    }

    public void OnBack() => baseScene.OnBack();
}
