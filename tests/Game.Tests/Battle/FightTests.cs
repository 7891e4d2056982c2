using GameState = GameStateManager.GameState;

namespace Game.Tests.Battle;

/// <summary>Whole fights as players have them, from setting out to the camp, with an automatic archer.</summary>
public sealed class FightTests : WholeContent
{
    private static List<string>? first;

    /// <summary>The second fight of the same seed goes like the first, in every frame.</summary>
    [Theory, InlineData(1), InlineData(2)]
    public void One_seed_gives_one_fight(int time)
    {
        var states = new List<string>();
        BRRandom.Random.Srand(7);
        PlayerEntry.SignIn();
        Fight(() => states.Add(string.Join("; ", FightState.Read(Cache.Room, BRRandom.Random).Select(entry => $"{entry.Key} {entry.Value}"))));
        if (first is null) first = states;
        else Assert.Equal(first, states);
        Assert.True(states.Count > 300, $"fight {time} was over after {states.Count} frames");
    }

    /// <summary>Whoever plays on finds nothing left of the fights before.</summary>
    [Fact]
    public void Ten_fights_in_a_row_leave_nothing_behind()
    {
        PlayerEntry.SignIn();
        Fight();
        var after = Host.Census();
        for (var i = 1; i < 10; i++) Fight();
        Assert.Equal(after, Host.Census());
    }

    /// <summary>The goals that count shots are fed by the shots, and by those of this fight only.</summary>
    [Fact]
    public void Shots_count_towards_the_stars()
    {
        PlayerEntry.SignIn();
        var stage = l_Stage.Find(1)!;
        (stage.ClearCode1, stage.Data1) = (ClearRankCode.HitRateValue, 20);
        (stage.ClearCode2, stage.Data2) = (ClearRankCode.KillMonsterShotCount, 60);
        (stage.ClearCode3, stage.Data3) = (ClearRankCode.KillMonsterShotCount, 3);
        AchievementUtil.IncreaseBattleChatperStar(ClearRankCode.KillMonsterShotCount, 100);
        Fight();
        Assert.Equal([1, 1, 0], Cache.Me.GetStar);
    }

    /// <summary>No server counts them in a stage's fight.</summary>
    [Fact]
    public void A_shot_without_a_daze_is_used_up()
    {
        PlayerEntry.SignIn();
        StageStart.Begin(l_Stage.Find(1)!, failure => throw failure);
        Host.Until(() => GameStateManager.I.NowState == GameState.BATTLE, "the fight", 20);
        var me = Cache.Room.Me!;
        me.Status!.nogroggyCount = 2;
        AutoAttack.I.PlayAutoAttack(true);
        Host.Until(() =>
        {
            GameManager.I.nogroggyPossible = true;
            return Cache.Room.BattleFiredSkillList.Exists(shot => shot.sourceId == me.playerId);
        }, "a shot");
        Assert.Equal(1, me.Status.nogroggyCount);
    }

    private void Fight(Action? eachFrame = null)
    {
        StageStart.Begin(l_Stage.Find(1)!, failure => throw failure);
        Host.Until(() => GameStateManager.I.NowState == GameState.BATTLE, "the fight", 20);
        AutoAttack.I.PlayAutoAttack(true);
        Host.Until(() =>
        {
            eachFrame?.Invoke();
            return GameStateManager.I.NowState == GameState.RESULT;
        }, "the result", 200);
        AutoAttack.I.PlayAutoAttack(false);
        Host.Until(() => Scenes.Find("GoOn").Alive(), "the way on");
        Host.Press("GoOn");
        Host.Until(() => Scenes.Active.Name == "LobbyNew" && Scenes.Find("Fight").Alive() && !LoadingViewerUtil.IsBattleLoading, "the camp");
        Host.Run(30);
    }
}
