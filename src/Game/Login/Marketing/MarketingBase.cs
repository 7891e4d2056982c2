namespace Game.Login;

/// <summary>A tool that wants to hear of some of the player's first steps, to learn which advert has brought him.</summary>
public abstract class MarketingBase : Component
{
    public enum ActionName
    {
        Install, Open, Update, Login, Nickname, Purchase, TutorialStart, TutorialEnd, TutorialStart_Battle, TutorialEnd_Battle,
        CdnDownloadOk, CdnDownloadFinish, Level3, Level5, Level10, Level15, Level20, Level25, Level30, Level35, Level40, Level45, Level50,
    }

    public List<ActionName> Actions = [];

    public abstract void UserAction(ActionName action, params string[] arguments);
}
