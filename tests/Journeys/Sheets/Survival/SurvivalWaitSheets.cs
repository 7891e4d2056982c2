namespace Journeys;

using MatchKind = ESurvivialMatchRequestType;

/// <summary>While the next opponent is looked for, the news of the others come in.</summary>
public sealed class SurvivalWaitSheet : SurvivalRunSheet
{
    public override Type[] Shows => [typeof(SurvivalMatchingRoomForm)];

    protected override IEnumerator Watch()
    {
        Run.Fall(Run.Others[4], Run.Others[2]);
        yield return Unseen(Wait.Seconds(0.5f));
        Run.Fall(Run.Others[5]);
        yield return Unseen(Wait.Seconds(0.5f));
        Run.Tell(ESurvivalToastMsg.TimeMsg, "29");
        yield return Unseen(Wait.Seconds(1));
    }
}

/// <summary>Others have ended the run while he waited.</summary>
public sealed class SurvivalWaitOverSheet : SurvivalRunSheet
{
    protected override IEnumerator Watch()
    {
        Run.CallOff();
        yield return Unseen(Wait.Seconds(2));
    }
}

public abstract class SurvivalMeetingSheet(MatchKind how) : SurvivalRunSheet
{
    protected override IEnumerator Watch()
    {
        Meet(0, how);
        yield return Unseen(Wait.Until(static () => Scenes.First<SurvivalMatchingRoomForm>()!.VSSprite.IsActive));
        yield return Unseen(Wait.RealSeconds(2.5f));
    }
}

public sealed class SurvivalFoundSheet() : SurvivalMeetingSheet(MatchKind.None);
public sealed class SurvivalTrackedSheet() : SurvivalMeetingSheet(MatchKind.TraceSuccess);
public sealed class SurvivalTrackLostSheet() : SurvivalMeetingSheet(MatchKind.TraceFailed);
public sealed class SurvivalFollowedSheet() : SurvivalMeetingSheet(MatchKind.Chased);

/// <summary>On the way into a duel, and at its end the run into the arena.</summary>
public sealed class SurvivalLoadingSheet : SurvivalRunSheet
{
    protected override IEnumerator Watch()
    {
        Meet(2);
        yield return Unseen(Wait.Until(static () => LoadingViewer.ExistInstance()));
        yield return Seen(0.2f);
        yield return Unseen(Wait.Until(static () => !LoadingViewer.I.isProgressShow));
        yield return Unseen(Wait.RealSeconds(0.6f));
    }
}
