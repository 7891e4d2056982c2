namespace Game.Tests.Battle.Fights;

using GameState = GameStateManager.GameState;

/// <summary>A new player in whole fights. A battle goes on when one of its steps fails; here that fails the test.</summary>
public abstract class FightTest : WholeContent
{
    protected FightTest(bool isOnline = false)
    {
        Hand = new(Host);
        EngineLog.Written += (text, _, _) =>
        {
            if (text.StartsWith("[Battle]") || text.StartsWith(ClientBattleController.StepFailed)) Complaints.Add(text);
        };
        FillDataFolder();
        if (isOnline) TestServer.Start().SignIn();
        else PlayerEntry.SignIn();
    }

    protected Hand Hand { get; }
    protected List<string> Complaints { get; } = [];
    protected static ClientRoomCache Room => Cache.Room;
    protected static GameState State => GameStateManager.I.NowState;

    public override void Dispose()
    {
        base.Dispose();
        Assert.True(Complaints.Count == 0, string.Join('\n', Complaints.Distinct()));
    }

    /// <summary>Before the player signs in.</summary>
    protected virtual void FillDataFolder() { }

    protected static void Wear(int weapon)
    {
        var account = Rpc.I.LobbyOfflineProxy!.Me;
        vt_PlayerCostume.Equip(account.Selected.Costume, account.Selected.Give(weapon, 1, account));
        account.Save();
        PlayerEntry.SignIn();
    }

    protected void SetOut(int stageId = 1)
    {
        PressStart(stageId);
        AwaitFight();
    }

    /// <summary>The stages before it count as won.</summary>
    protected static void PressStart(int stageId)
    {
        foreach (var won in l_Stage.List.Where(stage => stage.ChapterId != 0 && stage.Id < stageId))
            Rpc.I.LobbyOfflineProxy!.Me.Selected.Stages.Add(new() { ChapterId = won.ChapterId, StageId = won.Id, ClearCount = 1 });
        StageStart.Begin(l_Stage.Find(stageId)!, static failure => throw failure);
    }

    protected void SetOutWithArrowRain()
    {
        var lobby = Rpc.I.LobbyOfflineProxy!;
        Cache.Me.ListPlayerItem.Add(lobby.Me.Selected.Give(SkillIds.ArrowRain, 1, lobby.Me));
        PVEStageDataManager.RequestPVEBattleStart(l_Stage.Find(1)!, [SkillIds.ArrowRain], static failure => throw failure);
        AwaitFight();
    }

    protected void AwaitFight() => Host.Until(() => State == GameState.BATTLE, "the fight", 20);

    /// <summary>Shoots on until the test holds.</summary>
    protected void Play(Func<bool> until, string what, float seconds = 160)
    {
        Host.Until(() =>
        {
            if (until()) return true;
            Hand.Move();
            return false;
        }, what, seconds);
        Hand.Rest();
    }

    protected void PlayToTheEnd() => Play(() => State == GameState.RESULT, "the result");

    /// <summary>With one arrow: fast, unhurt and with a sure hand.</summary>
    protected void Win()
    {
        Room.Enemy!.Status!.health = 1;
        PlayToTheEnd();
    }

    /// <summary>One arrow, until it has landed.</summary>
    protected c_BattleFiredSkill Shoot(HitPoint goal)
    {
        Hand.Goal = goal;
        var before = MyShots().Count;
        Play(() => MyShots().Count > before, "the shot", 15);
        c_BattleFiredSkill? landed = null;
        BattleAllEvent.EvtHit += Note;
        Host.Until(() => landed is not null, "the landing", 2);
        BattleAllEvent.EvtHit -= Note;
        return landed!;

        void Note(c_BattleFiredSkill shot, c_BattleFiredParts? _) => landed = shot;
    }

    protected static List<c_BattleFiredSkill> MyShots() => Room.BattleFiredSkillList.FindAll(shot => Room.IsMe(shot.sourceId));

    /// <summary>From the result.</summary>
    protected void GoToLobby()
    {
        Leave("Lobby");
        AwaitLobby();
    }

    /// <summary>By a button of the result, when it has told all.</summary>
    protected void Leave(string button)
    {
        AwaitWaysOut();
        Host.Press($"bottomObj/{button}");
    }

    protected void AwaitWaysOut()
    {
        Host.Until(() => Scenes.First<PVEResultForm>().OrNull()?.bottomObj.IsActive == true, "the ways out", 30);
        Host.PassBox();
    }

    /// <summary>Without the list of today's tasks, which gets shorter as fights complete them.</summary>
    protected LifeCount CensusOfTheLobby()
    {
        Scenes.Find("lobbyTask")!.Child("Slide/Card/Daily/List")!.Owner.DestroyNow();
        return Host.Census();
    }

    protected void CloseWindow()
    {
        Window.Quit();
        Host.Until(() => Host.HasQuit, "the end");
    }
}
