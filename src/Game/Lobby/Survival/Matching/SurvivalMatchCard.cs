namespace Game.Lobby;

/// <summary>One of the two riders before a duel of a survival, with what his last fights have left of him.</summary>
public sealed class SurvivalMatchCard : MatchRider
{
    public Label killCount;
    public SurvivalBars Left;

    /// <summary>Nothing changes as long as nothing is known of him.</summary>
    public void Show(SurvivalUserData? rider)
    {
        if (rider is null) return;
        ShowLevel(rider.profile.Level);
        (ID.Text, killCount.Text) = (UIHelper.GetNationalAthleteName(rider.profile), $"{rider.killCnt}");
        GuildName.Text = ForeignText.Line(rider.profile.GuildName);
        profile.SetEnemyProfileInfo(rider.profile);
        ShowSkills([.. (rider.skillList ?? []).Where(static skill => skill.isArrow && skill.skillId != SkillIds.PlainArrow)
            .Select(static skill => (skill.skillId, Math.Max(0, skill.skillCountForSurvival)))]);
        Left.Show(rider.status, rider.ability);
    }
}
