namespace Game.Core;

/// <summary>Shows pictures one after the other while content is downloaded.</summary>
public sealed class PatchLoadingView : Component
{
    public SceneObject? PatchInfoObj;
    /// <summary>The picture that is seen, and the next one below it.</summary>
    public Picture[] uiTexture = [];
    public int MaxCount = 4;
    /// <summary>Seconds that a picture stays, and that the next one takes to come.</summary>
    public float DelayTime = 4, FadeTime = 1;

    private int currentIndex;
    private float elaspedTime;
    private bool bStart;

    public void StartSlide()
    {
        bStart = true;
        if (this.Get<Picture>() is var own && own) own.IsOn = false;
        currentIndex = 1;
        Show(uiTexture[0], currentIndex);
    }

    public void SetPatchInfoState(bool active)
    {
        if (PatchInfoObj) PatchInfoObj.IsActive = active;
    }

    protected override void OnFixedStep()
    {
        if (!bStart) return;
        elaspedTime += Clock.FrameTime;
        if (elaspedTime <= DelayTime) return;
        elaspedTime = 0;
        currentIndex = currentIndex % MaxCount + 1;
        ChangeTexture(currentIndex);
    }

    private void ChangeTexture(int index)
    {
        Show(uiTexture[1], index);
        AlphaTween.Begin(uiTexture[0].Owner, 0, FadeTime, onFinishChange);
    }

    private void onFinishChange()
    {
        uiTexture[0].Texture = uiTexture[1].Texture;
        uiTexture[0].Alpha = 1;
        uiTexture[1].IsOn = false;
    }

    /// <summary>The server's pictures, or those that came with the program.</summary>
    private static void Show(Picture place, int number)
    {
        var name = $"Loading{number:00}";
        const string bundle = SystemResourcePath.PatchImageAssetBundle;
        var served = File.Exists(PatchManager.GetAssetBundlePath(bundle, false)) ? ResourceLoader.LoadType<Texture>(name, bundle) : null;
        place.Texture = served.OrNull() ?? ResourceLoader.Load<Texture>("Image/" + name);
        place.IsOn = true;
    }
}
