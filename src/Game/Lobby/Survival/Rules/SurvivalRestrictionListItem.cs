namespace Game.Lobby;

/// <summary>A day of the week, marked when it is today.</summary>
public sealed class SurvivalRestrictionListItem : UIScrollListBase
{
    public SurvivalRuleView Rule;
    public SceneObject obj_On;

    public void SetData(l_SurvivalWeekLimit day)
    {
        Rule.Show(day);
        obj_On.IsActive = day.LimitDay == SurvivalUtil.Today;
    }
}
