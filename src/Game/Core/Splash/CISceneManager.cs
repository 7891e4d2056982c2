using QEL.AssetBundles;

namespace Game.Core;

/// <summary>The first scene: settles the language, shows the title and goes on to the sign-in.</summary>
public sealed class CISceneManager : SceneManager
{
    [Filled] private SplashController SplashCtl;

    public override void Run(float frameTime)
    {
        if (SplashCtl.IsSplashFinish) OnNextScene();
    }

    protected override void OnStarted()
    {
        // What has changed on the server is fetched next, and must be opened anew.
        AssetBundleManager.I.CloseAll();
        UIManager.I.SceneSelect(SceneType.CI);
        if (UIManager.BaseScene is var root && root) root.UICamEnable(true);
        LocalSwitch.DecideLocalLanguage();
        OnPermission();
    }

    /// <summary>The notice counts as given when it is shown.</summary>
    private void OnPermission()
    {
        var isDue = OptionInfo.I.IsKorea && !PermissionPopup.GetPermission();
        if (isDue && UIManager.BaseScene.OrNull()?.ShowResourcePopUp(EPopUpType.PermissionPopup) is PermissionPopup notice)
        {
            PermissionPopup.SetPermission(true);
            notice.endCallback = StartSplash;
        }
        else StartSplash();
    }

    private void StartSplash() => StartRoutine(SplashCtl.StartSplash());

    private static void OnNextScene()
    {
        GameManager.I.InitAudioController();
        GameManager.I.SetNextScene(SceneType.LoginNetTest);
    }
}
