namespace Game.Tests.Battle.Duels;

using GameState = GameStateManager.GameState;

/// <summary>A new player in the lobby of a <see cref="TestServer"/>, where a rider whom the test plays will meet him.</summary>
public abstract class OnlineDuelTest : DuelTest
{
    private Step reached;

    protected OnlineDuelTest() : base(isOnline: true)
    {
        Rival = Server.World["Tam"];
        EnterLobby();
    }

    /// <summary>The way through a match. At Waiting the player is ready and his opponent is not.</summary>
    public enum Step
    {
        Lobby, Searching, Matched, CountDown, Loading, Joined, Waiting, Fighting,
    }

    protected static TestServer Server => TestServer.Running!;
    protected static Member Player => Server.Player;
    protected Member Rival { get; set; }
    protected List<int> HisItems { get; } = [];

    /// <summary>The latest.</summary>
    protected static DuelRoom Duel => (DuelRoom)Server.World.Rooms[^1];
    protected static Seat Mine => Duel[Player];
    protected Seat His => Duel[Rival];

    /// <summary>From where the last call has left him.</summary>
    protected void GoOnTo(Step goal)
    {
        while (reached < goal) Take(++reached);
    }

    /// <summary>The game has gone there by itself.</summary>
    protected void BackAt(Step step) => reached = step;

    protected void AwaitResult(float seconds = 20) => Host.Until(() => Scenes.First<PVPResultForm>(), "the result", seconds);

    /// <summary>
    /// Answers whatever he is asked and leaves a result, until the main screen is his and stays so. The lobby has booked so many matches
    /// for him then, and he sees what it has.
    /// </summary>
    protected void ComeHome(int booked, float seconds = 30)
    {
        AwaitHome(() =>
        {
            if (Scenes.First<PVPResultForm>()) BattleSceneManager.Manager.OrNull()?.GotoLobby(true);
            // A replay leads back to the list of duels.
            else if (UIManager.BaseScene.OrNull()?.currentForm is CharDetailInfo) UIManager.BaseScene!.OnBack();
        }, calm: 5, seconds + 5);

        var (kept, shown) = (Player.Rider, Cache.Me.SelectedPlayer!);
        Assert.False(NetOrin2.NevlinController.BattleConnected || AnteroomAndMatchingLogic.IsMatchingAlreadyRequested);
        Assert.DoesNotContain(Server.World.Seekers, seeker => seeker.Member == Player);
        Assert.Equal(booked, kept.MatchesToday);
        Assert.Equal((kept.Player.Gold, kept.Player.Exp, kept.Player.ArenaRank, kept.ArenaPoint),
            (shown.Gold, shown.Exp, shown.ArenaRank, Cache.Me.ArenaInfo!.ArenaPoint));
        reached = Step.Lobby;
    }

    private void Take(Step step)
    {
        if (step == Step.Searching) Assert.True(AnteroomAndMatchingLogic.StartArenaMatching());
        if (step == Step.Matched) Rival.Do<MatchService>(his => his.PvPMatchRequest(HisItems, ""));
        if (step == Step.Fighting) His.Ready();
        Host.Until(() => step switch
        {
            Step.Searching => MainStorage.PVPMatchingRoomForm!.CancleButton.IsActive,
            Step.Matched => MainStorage.PVPMatchingRoomForm!.VSSprite.IsActive,
            Step.CountDown => MainStorage.PVPMatchingRoomForm!.BattleReadyCount.IsActive,
            Step.Loading => BattleSceneManager.Manager,
            Step.Joined => State == GameState.JOIN_COMPLETED,
            Step.Waiting => Mine.IsReady,
            _ => BattleUIManager.BaseScene.BattleTimer.IsTimerStarted,
        }, $"the step {step}", 20);
    }
}
