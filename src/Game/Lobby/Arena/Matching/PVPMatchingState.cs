namespace Game.Lobby;

using static AnteroomAndMatchingLogic;

/// <summary>The way into a duel: it asks for an opponent or for a practice match, or waits for a match that two have agreed on.</summary>
public class PVPMatchingState(Component host, Action onMatchingComplete) : LobbyMatchingState(host, onMatchingComplete)
{
    private bool hasOpponent;

    private static bool IsPractice => Cache.Me.MatchingStyle == EMatchingStyle.Practice;

    protected override IEnumerator Steps()
    {
        hasOpponent = false;
        onEntry_BlockA();
        Run(LobbyServerConnectDetector());
        if (!Cache.Me.alreadyFixedMatching)
        {
            RequestOpponent();
            yield break;
        }
        StartTimeOut();
        if (IsPractice) RequestPractice();
    }

    protected override void OnMatchComplete(List<MatchUserInfo> users)
    {
        hasOpponent = true;
        base.OnMatchComplete(users);
        StartTimeOut();
    }

    protected override void OnMatchLeave(long accountId)
    {
        hasOpponent = false;
        base.OnMatchLeave(accountId);
    }

    /// <summary>In practice the opponent of the kept battle holds, whomever the lobby names.</summary>
    protected override MatchUserInfo? ChooseOpponent(List<MatchUserInfo> users)
    {
        var (kept, me, other) = (Cache.Practice, users.Find(IsMe), base.ChooseOpponent(users));
        (kept.MeMatch, kept.EnemyMatch) = IsPractice ? (me ?? kept.MeMatch, kept.EnemyMatch ?? other) : (me, other);
        return kept.EnemyMatch;
    }

    protected override VehicleModel BuildOpponent(MatchUserInfo opponent) => IsPractice
        ? ModelManagerUtil.CreateAndAddMatchedUserModel(opponent.player, opponent.playerLook, GameConst.BOT_ID, GameConst.BOT_ID)
        : base.BuildOpponent(opponent);

    private void RequestOpponent()
    {
        var onAnswer = Later<Exception?>(failure =>
        {
            if (failure is not null) Run(Fail(failure));
            else if (!hasOpponent) MainStorage.PVPMatchingRoomForm.OrNull()?.SetActiveCancelButton(true);
        });
        SetMatchRequestedFlag(true);
        try
        {
            Rpc.I.PvPMatchRpc.PvPMatchRequest(PVEUseItem.Affordable(), Cache.Me.AI_TYPE, End);
        }
        catch (Exception unsent)
        {
            End(unsent);
        }

        void End(Exception? failure)
        {
            SetMatchRequestedFlag(false);
            onAnswer(failure);
        }
    }

    private void RequestPractice() => FriendlyMatcRpcHelper.PracticeMatchRequest(Cache.Practice.Record!, Later<Exception?>(failure =>
    {
        if (failure is null) Cache.Me.friendlyMatchRequester = null;
        else Run(Fail(failure));
    }));

    private IEnumerator Fail(Exception failure)
    {
        setRpcEvent(false);
        StopTimeOut();
        return Tell(failure, MatchCancel);
    }
}
