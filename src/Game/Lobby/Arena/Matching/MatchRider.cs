namespace Game.Lobby;

/// <summary>One of the two riders before a duel: who he is, and which arrows he brings.</summary>
public abstract class MatchRider : Component
{
    public ProfileItem profile;
    public Label ID, Level, GuildName;
    public Picture[] SkillIcon = [];
    public Label[] SkillCount = [];

    protected void ShowLevel(int level) =>
        Level.Text = UIHelper.GetLevelText(level);

    /// <summary>As many as there are slots.</summary>
    protected void ShowSkills(List<(int Id, int Count)> skills)
    {
        foreach (var (i, icon) in SkillIcon.Index())
        {
            var (id, count) = skills.ElementAtOrDefault(i);
            var picture = l_Skill.Find(id)?.Icon;
            icon.Owner.IsActive = SkillCount[i].Owner.IsActive = !string.IsNullOrEmpty(picture);
            if (icon.Owner.IsActive) UIHelper.ShowImage(icon, picture!);
            SkillCount[i].Text = $"{count}";
        }
    }
}
