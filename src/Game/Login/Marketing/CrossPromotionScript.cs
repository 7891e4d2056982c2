namespace Game.Login;

/// <summary>Tells another game of the same house that its player has come over. Nobody waits for an answer.</summary>
public sealed class CrossPromotionScript : MarketingBase
{
    private const int Played = 1, Named = 2;

    public override void UserAction(ActionName action, params string[] arguments)
    {
        var url = action == ActionName.Nickname
            ? AppConfig.GetCrossPromotionURL(Named, $"{Cache.SelectedPlayerid}")
            : AppConfig.GetCrossPromotionURL(Played, "");
        if (url != "") Http.I.DoGet(url);
    }
}
