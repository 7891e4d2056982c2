/*
 * Shows the tasks form on its different tabs, and the quest and hunt screens that go with it. Busy
 * writes some progress into the saved account: ChallengeSheet calls it from Prepare unless the
 * account is a newcomer's, and the sheets with another base class call it themselves. The event
 * tab takes its content from a server answer instead.
 */
namespace Journeys;

public abstract class ChallengeSheet(int tab) : ScreenSheet<ChallengeForm>
{
    /// <summary>A rider on his third day who has done a little of everything, and the first quests.</summary>
    public static void Busy(OfflineAccount saved)
    {
        var rider = saved.Selected;
        // Two days back makes today the third day.
        rider.Player.CreateDt = Clock.Local.AddDays(-2);
        // Rows can share a code, so Distinct counts it once. Even codes get 2 and odd ones 3: code
        // 7 gives 2 + 7 % 2 = 3.
        foreach (var code in l_Achievement.List.Select(row => row.Code).Distinct()) rider.Deeds.Count(code, 2 + (int)code % 2);
        rider.Deeds.Count(AchievementCode.WinArena, 4);
        rider.HuntTasksTaken.AddRange([1, 2, 4]);
        rider.QuestsDone.AddRange([101, 102, 103, 104]);
        rider.QuestCount = 1;
    }

    public override IEnumerator Open()
    {
        // Set before the form is shown, since Open selects no tab afterwards. The value belongs to
        // the class and not to one form, so it stays until something sets it again.
        BaseTabForm.currentType = tab;
        Root.ShowFormType(EFormType.ChallengeForm, false);
        yield break;
    }

    protected override void Prepare(OfflineAccount saved)
    {
        if (!IsForNewcomer) Busy(saved);
    }
}

public sealed class TasksOfTodaySheet() : ChallengeSheet(ChallengeForm.DailyTab)
{
    public override Type[] Shows => [typeof(ChallengeForm), typeof(ChallengeDailyTab)];
}

public sealed class TasksClaimedSheet : LobbySheet
{
    /// <summary>
    /// Without the check for a newcomer, so that there is progress behind the OneClick below.
    /// </summary>
    protected override void Prepare(OfflineAccount saved) => ChallengeSheet.Busy(saved);

    protected override IEnumerator ShowInLobby()
    {
        (Root.ShowFormType(EFormType.ChallengeForm, false) as ChallengeForm)!.OneClick();
        yield return Unseen(Wait.Seconds(0.8f));
    }
}

public sealed class TasksForEverSheet() : ChallengeSheet(ChallengeForm.AchievementTab)
{
    public override Type[] Shows => [typeof(ChallengeAchievementTab)];
}

public sealed class TasksOfAnEventSheet() : ChallengeSheet(ChallengeForm.EventTab)
{
    public override bool IsOnline => true;
    public override Type[] Shows => [typeof(ChallengeEventTab)];

    /// <summary>
    /// Replaces the base's Prepare, so Busy does not run here. The answer is made when the request
    /// comes, for the event in the table's first row, which must exist.
    /// </summary>
    protected override void Prepare(OfflineAccount saved) => Server.Every("GetAchieveEventList").AnswerBy(
        _ => Server.Player.Service<Game.Tests.Server.EventService>().GetAchieveEventList(l_AchievementEvent.List[0].Evtid));
}

public sealed class TasksOfTheGuideSheet() : ChallengeSheet(ChallengeForm.QuestTab)
{
    public override Type[] Shows => [typeof(ChallengeQuestTab)];
}

public sealed class TasksRoadSheet : ScreenSheet<QuestPopup>
{
    public override IEnumerator Open() => Root.AsyncShowFormType(EFormType.QuestPopup, null);

    protected override void Prepare(OfflineAccount saved)
    {
        if (!IsForNewcomer) ChallengeSheet.Busy(saved);
    }
}

public sealed class TasksOfTheHuntSheet : ScreenSheet<PatrolHuntForm>
{
    public override IEnumerator Open() => Root.AsyncShowFormType(EFormType.PatrolHuntForm, null);

    protected override void Prepare(OfflineAccount saved)
    {
        if (!IsForNewcomer) ChallengeSheet.Busy(saved);
    }
}
