namespace Game.Developer;

/// <summary>
/// A developer's short way into any fight, without a server: a new archer who has come as far as that stage, with the gear and health that
/// are asked for. Nothing of him is saved. Numbers are ids of the tables; 0 leaves what the archer, the stage or the opponent has.
/// </summary>
public sealed partial class OfflineProxyBattleLoader
{
    public int StageId = 1;
    /// <summary>1 to 7: a duel on that arena's ground, in place of the stage's fight.</summary>
    public int Duel;
    /// <summary>The hour of the duel, by its place among the arenas' rows of l_MapEnvironment.</summary>
    public int Hour;
    /// <summary>Whose opponent the duel is with, 1 to 7.</summary>
    public int Arena = 1;
    /// <summary>By name; else he is the first of that arena.</summary>
    public string Opponent = "";
    /// <summary>That raid, in place of the stage's fight.</summary>
    public int Raid;
    /// <summary>1: with the opening and the ending.</summary>
    public int CutScenes;
    public BodyType OverrideMyCharacter, OverrideEnemyCharacter;
    public int OverrideMyWeapon, OverrideMyVehicle, OverrideMyHealth, MyItemSlot1, MyItemSlot2, ItemCount = 5;
    public int OverrideMonster, OverrideEnemyWeapon, OverrideEnemyVehicle, OverrideEnemyHealth, EnemyItemSlot1, EnemyItemSlot2;
    /// <summary>The helmet of an outfit, or the hat of a costume, that he wears whole.</summary>
    public int Outfit;
    /// <summary>How strong what he wears is, in percent of what the stage or the raid advises; 0: as a new archer has it.</summary>
    public int Gear;
    /// <summary>How many ride beside him against a stage's giant.</summary>
    public int AllyCount;
    /// <summary>What leads the opponent in a duel, one of <see cref="AIScripts"/>.</summary>
    public string BotAIScpript = "Bot00001";
    /// <summary>Which weak point of a great beast or a giant opens.</summary>
    public int RandomPveWeakPointIndex = -1;

    private List<int> Items => [.. new[] { MyItemSlot1, MyItemSlot2 }.Where(id => id != 0)];

    /// <summary>Sets out for the fight; from a lobby, past an empty scene.</summary>
    /// <exception cref="ArgumentException">The tables do not have what is asked for.</exception>
    public void Begin()
    {
        if (!NetworkNevlinController.IsOffline) throw new ArgumentException("That needs a game without a server: take 'servers.json' away");
        if (l_Stage.List is null) throw new ArgumentException("That has to wait until you have signed in");
        if (UIManager.I.GetScene<BattleSceneUI>()) throw new ArgumentException("That has to wait until the battle is over");
        var stage = Check();
        var account = NewArcher();
        var monster = OverrideMonster == 0 ? stage.MonsterId : Fitting(stage).Id;

        if (GameManager.I.GetSceneManager()) GameManager.I.StartRoutine(Leave());
        else SetOut();

        IEnumerator Leave()
        {
            GameManager.I.SetNextScene(SceneType.EmptyNew);
            yield return Wait.Until(static () => HumanScenePreviewer.IsHere);
            SetOut();
        }

        void SetOut()
        {
            ModelManager.Release();
            ChangeUntilTheLobby(stage, monster);
            PlayerEntry.SignIn(account: account);
            ArmOpponent();
            BattleTutorial.I.IsBowEctype = stage.Id != BattleTutorialForm.CrossbowStage;
            if (Raid != 0) RaidStart.Begin(Raid, Items);
            else if (Duel != 0) DuelStart.Begin(Items, Duel, Hour);
            else PVEStageDataManager.RequestPVEBattleStart(stage, Items, static failure => throw failure);
            if (Raid == 0 && Duel == 0 && Cache.Me.PVESingleStartInfo is { } start)
            {
                if (RandomPveWeakPointIndex >= 0) start.WeakPoint = RandomPveWeakPointIndex;
                Allies.Join(start, AllyCount);
                Strengthen(start.BattlePlayerList, start.BattlePlayerStatusList, start.BattlePlayerAbilityList);
            }
            else if (Rpc.I.LobbyOfflineProxy!.Answers<MatchAnswers>().Room?.ForRoom() is { } room)
                Strengthen(room.BattlePlayerList, room.BattlePlayerStatusList, room.BattlePlayerAbilityList);
        }
    }

    /// <summary>The stage's other monster, the opponent's script and the cut scenes are for this fight only.</summary>
    private void ChangeUntilTheLobby(l_Stage stage, int monster)
    {
        var (own, skips) = (stage.MonsterId, CutSceneManager.I.SkipsBattleScenes);
        (stage.MonsterId, CutSceneManager.I.SkipsBattleScenes) = (monster, CutScenes == 0);
        var script = OfflineProxyConfig.I.BotAIScpript;
        OfflineProxyConfig.I.BotAIScpript = BotAIScpript;
        GameManager.I.EvtChangeSceneState += Restore;

        void Restore(SceneType next)
        {
            if (next is SceneType.Pve or SceneType.Pvp) return;
            (stage.MonsterId, CutSceneManager.I.SkipsBattleScenes, OfflineProxyConfig.I.BotAIScpript) = (own, skips, script);
            GameManager.I.EvtChangeSceneState -= Restore;
        }
    }

    private OfflineAccount NewArcher()
    {
        var account = OfflineAccount.Begin();
        account.Account.IsFinishedTutorial = true;
        var lobby = new LobbyOfflineProxy(account, TimeScheduler.I, static service => throw new NotSupportedException(service.Name));
        var auth = lobby.Answers<AuthAnswers>();
        auth.CreatePlayer(OverrideMyCharacter == BodyType.None ? BodyType.Normal : OverrideMyCharacter, auth.NameAutoGenerated());
        var me = account.Selected;
        // A raid opens to who has won its chapter.
        var raidChapter = l_Raid.Find(Raid)?.Chapter ?? 0;
        foreach (var won in l_Stage.List.Where(row => row.ChapterId != 0 && (row.Id < StageId || row.ChapterId <= raidChapter)))
        {
            me.Stages.Add(new() { ChapterId = won.ChapterId, StageId = won.Id, ClearCount = 1 });
            me.Learn(won.Exp);
        }
        // The other pieces have the numbers after the helmet's.
        var outfit = Outfit == 0 ? [] : Enumerable.Range(Outfit, 4);
        foreach (var gear in outfit.Prepend(OverrideMyWeapon).Prepend(OverrideMyVehicle))
            if (gear != 0) vt_PlayerCostume.Equip(me.Costume, me.Give(gear, 1, account));
        (float Attack, float Toughness) advised = l_Raid.Find(Raid) is { } raid ? (raid.RecommandAtt, raid.RecommandHp)
            : l_Stage.Find(StageId) is { } stage ? (stage.RecommandAtt, stage.RecommandHp) : default;
        if (Gear != 0 && advised.Attack > 0) AdvisedGear.Strengthen(me, advised.Attack * Gear / 100, advised.Toughness * Gear / 100);
        if (Items.Count > 0) me.Items.RemoveAll(static item => l_Item.ms_lstConsumableItems.Contains(item.ItemId));
        foreach (var item in Items) me.Give(item, ItemCount, account);
        if (Duel != 0) DuelStart.ClimbTo(Arena, me);
        return account;
    }

    private void ArmOpponent()
    {
        var opponents = Rpc.I.LobbyOfflineProxy!.Content.Opponents;
        if (opponents.Find(one => one.Name == Opponent) is { } wanted)
        {
            opponents.RemoveAll(one => one.Arena == Arena);
            opponents.Add(wanted with { Arena = Arena, Stars = 0 });
        }
        if (opponents.FindIndex(one => one.Arena == Arena) is not (var place and >= 0)) return;
        if (OverrideEnemyCharacter != BodyType.None) opponents[place] = opponents[place] with { Body = OverrideEnemyCharacter };
        var (worn, bag) = (opponents[place].Worn, opponents[place].Bag);
        var items = new[] { EnemyItemSlot1, EnemyItemSlot2 }.Where(static id => id != 0).ToList();
        if (items.Count > 0) bag.Clear();
        foreach (var item in items) bag[item] = ItemCount;
        foreach (var gear in new[] { OverrideEnemyWeapon, OverrideEnemyVehicle })
        {
            if (gear == 0) continue;
            worn.RemoveAll(one => l_Item.find(one).MainCategory == l_Item.find(gear).MainCategory);
            worn.Add(gear);
        }
    }

    private void Strengthen(List<c_BattlePlayer> players, List<c_BattlePlayerStatus> states, List<c_BattlePlayerAbility> abilities)
    {
        var me = players.Find(player => player.playerId == Cache.SelectedPlayerid)!;
        foreach (var player in players)
            if ((player == me ? OverrideMyHealth : player.teamId == me.teamId ? 0 : OverrideEnemyHealth) is var health and > 0)
                states.Find(row => row.playerId == player.playerId)!.health =
                    abilities.Find(row => row.playerId == player.playerId)!.CalcHealth = health;
    }
}
