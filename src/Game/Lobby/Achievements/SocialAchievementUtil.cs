namespace Game.Lobby;

/// <summary>What the platform hears of the player's progress.</summary>
public static class SocialAchievementUtil
{
    /// <summary>A battle has brought a new level. The store's kit reads it from the selected character.</summary>
    public static void LevelUp(int level)
    {
        ChannelSdkInterface.Instance.SubmitGameData(ChannelExtraGameData.TYPE_LEVEL_UP);
        AnalyticsUtil.SetLevel(level);
    }
}
