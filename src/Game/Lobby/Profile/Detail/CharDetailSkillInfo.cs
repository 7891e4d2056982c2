namespace Game.Lobby;

/// <summary>What a rider has learned in each tab of the tree.</summary>
public sealed class CharDetailSkillInfo : BasePopupForm
{
    public Label ShootingPointLabel, SurvivePointLabel, TechniquePointLabel;
    public UIDraggablePanel2 ShootingScrollContent, SurviveScrollContent, TechniqueScrollContent;

    public override EFormType Type => EFormType.CharDetailSKillInfo;

    public void SetData(RiderRecord rider)
    {
        ShowTab(1, ShootingPointLabel, ShootingScrollContent);
        ShowTab(2, SurvivePointLabel, SurviveScrollContent);
        ShowTab(3, TechniquePointLabel, TechniqueScrollContent);

        void ShowTab(int tab, Label points, UIDraggablePanel2 list)
        {
            var learned = rider.Learned(tab);
            points.Text = rider.PointsIn(tab);
            list.Fill<PassiveSkillListItem>(learned.Count, (entry, i) => entry.ShowInList(learned[i]));
        }
    }
}
