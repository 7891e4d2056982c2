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
        UIManager.I.SceneSelect(SceneType.CI);
        if (UIManager.BaseScene is var root && root) root.UICamEnable(true);
        LocalSwitch.DecideLocalLanguage();
        StartRoutine(SplashCtl.StartSplash());
    }

    private static void OnNextScene()
    {
        GameManager.I.InitAudioController();
        GameManager.I.SetNextScene(SceneType.LoginNetTest);
    }
}
