namespace Game.Lobby;

/// <summary>One of the two riders of a matching in the arena, with how far he has come there.</summary>
public sealed class MatchCard : MatchRider
{
    public Label ArenaPoint, ArenaWinningstreak, GuildCoinLabel, VsNationWinCount;
    /// <summary>His rank counts only in the arena itself.</summary>
    public SceneObject Standing;
    public SceneObject GuildCoinObj, VsNation;
    public Sprite VsNationTitle;

    private static UserCache Me => Cache.Me;

    public void ShowMe()
    {
        var player = Me.SelectedPlayer!;
        ShowMe(player.Level, player.ArenaRank, Me.ArenaInfo?.ContinuityWinCount ?? 0, Me.GetSelectedGuildInfo()?.Name, player.GuildCoin,
            PresetDataHelper.GetEquipSkillInfo(false));
    }

    /// <summary>As he was in a kept battle.</summary>
    public void ShowMe(BattleUserInfo then) => ShowMe(then.Level, then.ArenaRank, then.MatchInfo.continuityWinCount,
        then.MatchInfo.profile.GuildName, then.MatchInfo.player.GuildCoin, then.GetEquipSkills());

    public void ShowEnemy(MatchUserInfo enemy)
    {
        var known = enemy.profile;
        ID.Text = UIHelper.GetNationalAthleteName(known);
        profile.SetEnemyProfileInfo(known);
        ShowRider(enemy.player.Level, known.ArenaRank, enemy.continuityWinCount, known.GuildName, enemy.player.GuildCoin);
        // Everybody has these two.
        ShowSkills([.. (enemy.skillIdList ?? []).Select((id, i) => (Id: id, enemy.skillCountList?.ElementAtOrDefault(i) ?? 0))
            .Where(static skill => skill.Id is not (SkillIds.PlainArrow or SkillIds.LeagueShield))]);
    }

    /// <summary>His grade among those who ride for their nation, if he has one.</summary>
    public void ShowNation(int score)
    {
        var grade = UIManager.I.GetBattleGradeImgName(score);
        (VsNation.IsActive, VsNationTitle.Picture) = (grade != "", grade);
        VsNationWinCount.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.NationalRankPoint_2, score);
    }

    private static (int Id, int Count) ArrowOf(vt_StatOption? learned) =>
        learned is not null && l_StatOptionGroup.List.Find(row => row.StatType == (int)learned.StatType) is { } group
            ? (group.SkillId, vt_StatOption.GetRawValueByType((int)learned.StatType, learned.StatOptionLevel))
            : default;

    private void ShowMe(int level, int rank, int streak, string? guild, long coins, IEnumerable<vt_StatOption?> skills)
    {
        ID.Text = UIHelper.GetMyNationalAthleteName();
        profile.SetMyProfileInfo();
        ShowRider(level, rank, streak, guild, coins);
        ShowSkills([.. skills.Select(ArrowOf)]);
    }

    private void ShowRider(int level, int rank, int streak, string? guild, long coins)
    {
        ShowLevel(level);
        Standing.IsActive = !Me.alreadyFixedMatching;
        ArenaPoint.Text = ArenaShowUtil.GetArenaName(rank);
        ArenaWinningstreak.Owner.IsActive = streak != 0;
        ArenaWinningstreak.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.VictoryNum_02, streak);
        GuildCoinObj.IsActive = !string.IsNullOrWhiteSpace(guild);
        GuildName.Text = ForeignText.Line(guild);
        GuildCoinLabel.Text =
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.EquipNPointNum, coins, UIHelper.GetSystemVariable(SystemVariable.TempGuildCoinMax));
    }
}
