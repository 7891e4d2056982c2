namespace Game.Lobby;

/// <summary>The achievements as a platform's own list would show them. No platform that the game runs on has such a list.</summary>
public static class SocialAchievementUtil
{
    public static List<l_Achievement>? GetAchievementTableList(AchievementCode code) =>
        l_Achievement.DicSocialTable?.GetValueOrDefault(code);

    public static vv_Achievement? GetAchievement(AchievementCode code) => AchievementUtil.GetAchievementAccum(code);

    /// <summary>A battle has brought a new level. The store's kit reads it from the selected character.</summary>
    public static void LevelUp(int level)
    {
        ChannelSdkInterface.Instance.SubmitGameData(ChannelExtraGameData.TYPE_LEVEL_UP);
        AnalyticsUtil.SetLevel(level);
    }

    /// <summary>In percent.</summary>
    public static float GetGPAchievementCount(int count, int limit) => Math.Min((float)count / limit * 100, 100);
}
