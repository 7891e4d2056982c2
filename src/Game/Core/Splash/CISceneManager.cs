/// <summary>The first scene: shows the title and goes on to the sign-in.</summary>
public sealed partial class CISceneManager : SceneManager
{
    [Filled] private SplashController SplashCtl;

    protected override void OnStarted()
    {
        UIManager.I.SceneSelect(SceneType.CI);
        if (UIManager.BaseScene is var root && root) root.UICamEnable(true);
        DecideLanguage();
        var isAsked = false;
        AskPermission(ref isAsked);
        if (!isAsked) BeginSplash();
    }

    public override void Run(float frameTime)
    {
        if (SplashCtl.IsSplashFinish) OnNextScene();
    }

    private void BeginSplash() => StartRoutine(SplashCtl.StartSplash());

    private void OnNextScene()
    {
        TakeSounds();
        GameManager.I.SetNextScene(SceneType.LoginNetTest);
    }

    partial void DecideLanguage();
    /// <summary>Where the law wants it, the player is told once what the game uses. Whoever asks calls <see cref="BeginSplash"/> after the answer.</summary>
    partial void AskPermission(ref bool isAsked);
    partial void TakeSounds();
}
