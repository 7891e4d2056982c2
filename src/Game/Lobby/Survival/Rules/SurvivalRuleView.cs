namespace Game.Lobby;

/// <summary>What one day of the week forbids, in pictures and words.</summary>
public sealed class SurvivalRuleView : Component
{
    public Label label_Week, label_Title;
    /// <summary>Each is struck out.</summary>
    public SceneObject[] Forbidden = [];
    /// <summary>The sign of a day without a rule.</summary>
    public SceneObject Free;

    public void Show(l_SurvivalWeekLimit day)
    {
        label_Week.Text = SurvivalUtil.NameOf(day.LimitDay);
        label_Title.Text = LocalSwitch.GetLocalUIString(day.LimitNameId);
        var pictures = SurvivalUtil.RulesOf(day).Select(PictureOf).Where(static name => name != "").ToList();
        Free.IsActive = pictures.Count == 0;
        foreach (var (i, place) in Forbidden.Index())
        {
            place.IsActive = i < pictures.Count;
            if (place.IsActive) UIHelper.ShowImage(place.Below<GameUITexture>()!, pictures[i]);
        }
    }

    /// <summary>A kind of item is known by its simplest one.</summary>
    private static string PictureOf(l_SurvivalLimitId rule) => rule.LimitType switch
    {
        1 => Of(l_Item.List.Find(item => (int)item.SubCategory == rule.LimitValue)),
        2 => Of(l_Item.Find(rule.LimitValue)),
        3 => l_Skill.Find(l_StatOptionGroup.Find(rule.LimitValue)?.SkillId ?? 0)?.Icon ?? "",
        _ => "",
    };

    private static string Of(l_Item? item) => item is null ? "" : BaseItem.PictureOf(item);
}
