namespace Game.Ui;

/// <summary>Neither of the two has won in time.</summary>
public sealed class SurvivalTimeOutResultInfoTab : SurvivalResultUserInfoTab
{
    public override void InitSurvivalInfo(SurvivalResultForm form, BattleSurvivalResult result)
    {
        base.InitSurvivalInfo(form, result);
        form.ShowTimeOutObject();
    }
}
