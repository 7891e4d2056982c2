using Game.Tests.Battle;

namespace Game.Tests.Developer;

using GameState = GameStateManager.GameState;

/// <summary>The developers' short way into a fight, without a window.</summary>
public sealed class FightStartTests : WholeContent
{
    [Theory, InlineData(true), InlineData(false)]
    public void A_developer_chooses_the_fight_and_its_end(bool isWin)
    {
        InGameConsole.Run(
            "fight 4 overrideMyWeapon=21038 OverrideMyCharacter=small OverrideMyHealth=9999 MyItemSlot2=20009 OverrideEnemyHealth=777");
        DeveloperRoom.Open();
        DeveloperRoom.Current!.Show<OfflineProxyBattleTool>();
        Host.Until(() => UIManager.I.GetScene<BattleSceneUI>(), "its screen", 20);
        // It says that it is too early, and nobody falls.
        InGameConsole.Run("battle end loss");
        Host.Until(() => GameStateManager.I.NowState == GameState.BATTLE, "the fight", 20);
        var (room, me) = (Cache.Room, Cache.Room.Me!);
        Assert.Equal((4, 21038, BodyType.Small, 9999), (room.stageId, me.Weapon!.WeaponId, me.bodyType, me.Status!.health));
        Assert.Equal(777, room.Enemy!.Status!.health);
        Assert.Equal((20009, 5), (Assert.Single(me.ItemList!).itemId, me.ItemList![0].count));

        Host.Key(Key.D1);
        Assert.Equal(room.Enemy!.playerId, Assert.Single(room.BattleFiredSkillList).sourceId);
        Host.Run(60);
        InGameConsole.Run(isWin ? "battle end win" : "battle end loss");
        AutoAttack.I.PlayAutoAttack(isWin);
        var target = PlayerManager.I.AnyEnemy!.Creature!.ViewPointTransform!;
        Host.Until(() =>
        {
            // The automatic archer shoots, but does not aim.
            if (GameStateManager.I.NowState == GameState.BATTLE) MainCamera.I.Transform.LookAt(target.Position);
            return GameStateManager.I.NowState == GameState.RESULT;
        }, "the result", 30);
        Assert.Equal(isWin, room.isWin);
    }

    /// <summary>Three more of the player ride along, on places of their own, and their giant fights them all.</summary>
    [Fact]
    public void A_developer_takes_allies_along()
    {
        InGameConsole.Run("fight 10 AllyCount=3 OverrideMyWeapon=21038");
        Host.Until(() => GameStateManager.I.NowState == GameState.BATTLE, "the fight", 40);
        var allies = Cache.Room.AllyList;
        Assert.Equal(["Ilse 21038", "Corvin 21038", "Tova 21038"],
            allies.Select(ally => $"{ally.playerName} {ally.Weapon!.WeaponId}"));
        Assert.Equal(3, PlayerManager.I.GetAllyList().Select(ally => ally.Transform.Position).Distinct().Count());
        Host.Run(900);
        Assert.Equal(GameState.BATTLE, GameStateManager.I.NowState);
    }

    [Fact]
    public void A_developer_chooses_who_the_opponent_is_and_what_he_eats()
    {
        InGameConsole.Run("fight Duel=1 OverrideEnemyCharacter=big EnemyItemSlot1=20008 EnemyItemSlot2=20009 ItemCount=3");
        Host.Until(() => GameStateManager.I.NowState == GameState.BATTLE, "the fight", 40);
        var (room, enemy) = (Cache.Room, Cache.Room.Enemy!);
        Assert.Equal(BodyType.Big, enemy.bodyType);
        Assert.Equal([(20008, 3), (20009, 3)], enemy.ItemList!.Select(item => (item.itemId, item.count)));

        TestBackup.Instance.InitList(room.BattlePlayerList!);
        Assert.Same(enemy, TestBackup.Instance.GetBattlePlayer(enemy.playerId));
        Assert.Equal((enemy, null), (room.BattlePlayerList!.FirstByIndex(enemy.playerId), room.BattlePlayerList!.FirstByIndex2(-999)));
    }

    [Theory, InlineData("Tutorial00001"), InlineData("RaidBot00001")]
    public void A_developer_chooses_who_leads_the_opponent(string script)
    {
        InGameConsole.Run($"fight Duel=1 BotAIScpript={script}");
        Host.Until(() => GameStateManager.I.NowState == GameState.BATTLE, "the fight", 40);
        Host.Run(600);
        BattleSceneManager.Manager!.ForceEndBattle();
        Host.Until(() => MainSceneManager.Instance.OrNull()?.IsStanding == true, "the lobby", 40);
        Assert.Equal("Bot00001", OfflineProxyConfig.I.BotAIScpript);
    }

    /// <summary>And back: neither the fight nor what was won in it is his.</summary>
    [Theory, InlineData("3"), InlineData("Duel=1"), InlineData("Raid=1")]
    public void A_developer_leaves_his_own_rider_in_the_lobby(string fight)
    {
        DeveloperBuild.IsOn = true;
        PlayerEntry.SignIn();
        GoToMainScreen();
        var saved = File.ReadAllText(Path.Combine(SavedAccount.Folder, "account.json"));
        InGameConsole.Run($"fight {fight}");
        Host.Until(() => GameStateManager.I.NowState == GameState.BATTLE, "the fight", 40);
        InGameConsole.Run("item 2 500");
        BattleSceneManager.Manager!.ForceEndBattle();
        Host.Until(() => MainSceneManager.Instance.OrNull()?.IsStanding == true, "the lobby", 40);
        InGameConsole.Run("level 30");
        Assert.Equal(30, Cache.Me.SelectedPlayer!.Level);
        Assert.Equal(saved, File.ReadAllText(Path.Combine(SavedAccount.Folder, "account.json")));
    }

    [Theory, InlineData("StageId=7000", "no stage 7000"), InlineData("OverrideMyWeapon=7", "no weapon 7")]
    [InlineData("OverrideMonster=900", "no monster 900"), InlineData("OverrideMonster=9", "not the size")]
    [InlineData("BotAIScpript=Nobody", "no rider's script Nobody"), InlineData("BotAIScpript=Mon00004", "script Mon00004")]
    [InlineData("4 AllyCount=2", "a stage's giant"), InlineData("10 AllyCount=9", "Up to 3")]
    [InlineData("help", "[StageId] [Duel]"), InlineData("ItemCount=-1 MyItemSlot1=20009", "so little")]
    public void What_cannot_be_fought_is_named(string settings, string reason) =>
        Assert.Contains(
            reason, Assert.Throws<ArgumentException>(() => InGameConsole.Commands.Run($"fight {settings}", (_, _) => { })).Message);
}
