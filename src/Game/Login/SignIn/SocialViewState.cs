using Thrift.Transport;

namespace Game.Login;

/// <summary>One step of the title. Each serves one visit.</summary>
public abstract class SocialViewState(SocialViewContext context)
{
    protected SocialViewContext Context => context;
    protected SocialConnectView View => context.socialConnectView;
    protected ServerLoginController Controller => context.GetServerLoginController();

    public abstract void Run();

    protected void ShowServerConnectFailPopUp(Exception? failure)
    {
        // A line that stays silent is not worth another wait.
        if (failure is TTransportException) NetOrin2.NevlinController.ForceCloseSocket();
        context.ShowServerConnectFailPopUp(failure, context.GoToTouchStandByState);
    }
}

/// <summary>The title's picture comes alive, and stays so.</summary>
public sealed class LogoState(SocialViewContext context) : SocialViewState(context)
{
    public override void Run()
    {
        var logo = SceneObjectAllocator.ResAllocate(SystemResourcePath.LoadingPath + "IntroLogo", UIManager.BaseScene!.Transform);
        if (logo) BaseFormScene.LanguageConvert(logo.Transform);
        if (logo && logo.Get<IntroLogoViewer>() is var viewer && viewer) viewer.EndCallback = Context.GoToSocialLoginState;
        else Context.GoToSocialLoginState();
    }
}

/// <summary>Ends with the start button, or with the button that signs in.</summary>
public sealed class SocialLoginState(SocialViewContext context) : SocialViewState(context)
{
    public override void Run()
    {
        View.HideButton();
        SocialManager.I.InitializeCallback = OnAutoSocialLogin;
        SocialManager.I.Initialize();
    }

    private void OnAutoSocialLogin()
    {
        if (!SocialManager.I.IsAutoLogin)
        {
            View.SetButton(true);
            return;
        }

        Controller.SuccessServerLoginCallback = View.StartSocialAutoLogin;
        Controller.FailServerLoginCallback = ShowServerConnectFailPopUp;
        Controller.ServerLogin();
    }
}

public sealed class ServerConnectState(SocialViewContext context) : SocialViewState(context)
{
    public override void Run()
    {
        View.HideButton();
        (Controller.SuccessJoinCallback, Controller.FailJoinCallback) = (View.OnNextScene, ShowServerConnectFailPopUp);
        Controller.ServerJoin();
    }
}
