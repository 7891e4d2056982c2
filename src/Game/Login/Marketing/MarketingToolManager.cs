namespace Game.Login;

using static MarketingBase;

/// <summary>While it is on, hands the player's steps to the marketing tools on its object and below. None comes with the game.</summary>
public sealed class MarketingToolManager : PersistentComponentSingleton<MarketingToolManager>
{
    private const string InstallKey = "Install";

    private List<MarketingBase> MarketingTools = [];

    public void UserAction(ActionName action, params string[] arguments)
    {
        if (!IsOn || action == ActionName.Install && !IsCheckInstall()) return;
        foreach (var tool in MarketingTools)
            if (tool.Actions.Contains(action)) tool.UserAction(action, arguments);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        MarketingTools = [.. this.AllBelow<MarketingBase>()];
    }

    /// <summary>The game is installed once.</summary>
    private static bool IsCheckInstall()
    {
        if (Preferences.Has(InstallKey)) return false;
        Preferences.Set(InstallKey, "check");
        Preferences.Save();
        return true;
    }
}
