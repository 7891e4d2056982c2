namespace Game.Lobby;

public static partial class AchievementUtil
{
    private const float SecondsToRead = 1;

    /// <summary>Whose toast came last, and when.</summary>
    private static (int Id, double Since) told;

    /// <summary>A toast for each completed achievement, one after the other, and then the popup of a completed quest.</summary>
    /// <param name="endCallback">Runs at the end, unless the player takes that popup's way to the lobby.</param>
    public static void ShowAchievementSimpleToastPopup(Action? endCallback, Action? goToLobbyCallback)
    {
        while (completedAchievement is [var id, ..])
        {
            completedAchievement.RemoveAt(0);
            // One without a title has no toast, and must not end the chain.
            if (!SimpleToastPopup.CreateSimpleToastPopup(getToastPopupTitle(id, false), Next)) continue;
            told = (id, Clock.RealNow);
            return;
        }
        QuestHelper.ShowQuestSuccessPopup(goToLobbyCallback, endCallback);

        void Next() => ShowAchievementSimpleToastPopup(endCallback, goToLobbyCallback);
    }

    /// <summary>The player leaves a result before it has told all: the next one will tell the rest.</summary>
    public static void KeepUntold() =>
        Me.UntoldAchievements = [.. Clock.RealNow - told.Since < SecondsToRead ? [told.Id] : Array.Empty<int>(), .. completedAchievement];

    /// <summary>Whose reward he has fetched he knows to be done, and no later result tells it.</summary>
    public static void ForgetPaid(List<int> ids)
    {
        completedAchievement.RemoveAll(ids.Contains);
        Me.UntoldAchievements.RemoveAll(ids.Contains);
    }

    /// <summary>Empty for the missions of the pass and for an unknown id.</summary>
    public static string getToastPopupTitle(int id, bool isEvent)
    {
        if (isEvent)
            return l_AchievementEvent.List.Find(row => row.Id == id) is { Textid: var text }
                ? Format(UI_MESSAGE.AchievementDone, LocalSwitch.GetLocalEventAchievementMessage(text).TitleText)
                : "";
        return l_Achievement.Find(id)?.Type switch
        {
            AchievementType.Daily => Format(UI_MESSAGE.AchievementDailyDone, LocalSwitch.GetLocalAchievementMessage(id).Text),
            // Not its title: several share one, and some are named as a stage is, where "done" under a defeat would be untrue.
            AchievementType.Accrue => Format(UI_MESSAGE.AchievementDone, LocalSwitch.GetLocalAchievementMessage(id).Text),
            _ => "",
        };

        static string Format(UI_MESSAGE frame, string name) => LocalSwitch.GetLocalUIString(frame).SafeFormat(name);
    }

    /// <summary>Where the count is a set of weapons, the player is shown how many there are in it.</summary>
    public static void ConvertBitToCount(vv_Achievement achievement, ref int current, ref int maximum)
    {
        if (WeaponCodes.CountsKinds((AchievementCode)achievement.ActionCode))
            (current, maximum) = (GetWeaponBitToCount(current), Math.Min(maximum, WeaponCodes.Kinds));
    }

    public static int GetWeaponBitToCount(int bits) => int.PopCount(bits & ((1 << WeaponCodes.Kinds) - 1));
}
