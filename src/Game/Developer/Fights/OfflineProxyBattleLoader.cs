namespace Game.Developer;

/// <summary>
/// A developer's short way into any fight, without a server: a new archer who has come as far as that stage, with the gear and health that
/// are asked for. Nothing of him is saved. Numbers are ids of the tables; 0 leaves what the archer, the stage or the opponent has.
/// </summary>
public sealed class OfflineProxyBattleLoader
{
    public int StageId = 1;
    /// <summary>1 or 2: a duel on that map, in place of the stage's fight.</summary>
    public int Duel;
    /// <summary>Whose opponent the duel is with, 1 to 7.</summary>
    public int Arena = 1;
    /// <summary>That raid, in place of the stage's fight.</summary>
    public int Raid;
    /// <summary>1: with the opening and the ending.</summary>
    public int CutScenes;
    public BodyType OverrideMyCharacter;
    public int OverrideMyWeapon, OverrideMyVehicle, OverrideMyHealth, MyItemSlot1, MyItemSlot2, ItemCount = 5;
    public int OverrideMonster, OverrideEnemyWeapon, OverrideEnemyVehicle, OverrideEnemyHealth;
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
        var stage = l_Stage.Find(StageId) ?? throw Unknown("stage", StageId);
        Check(l_Raid.Find, "raid", Raid);
        Check(l_Map.Find, "map", Duel);
        Check(l_Weapon.Find, "weapon", OverrideMyWeapon, OverrideEnemyWeapon);
        Check(l_Vehicle.Find, "mount", OverrideMyVehicle, OverrideEnemyVehicle);
        Check(l_Item.Find, "item", MyItemSlot1, MyItemSlot2);
        Check(l_Monster.Find, "monster", OverrideMonster);
        if (Arena is < 1 or > 7) throw Unknown("arena", Arena);
        if (OverrideMyHealth < 0 || OverrideEnemyHealth < 0 || ItemCount is < 1 or > 99)
            throw new ArgumentException("Nobody has so little, or so much");
        if (OverrideMyCharacter == BodyType.All) throw new ArgumentException("An archer is Normal, Big or Small");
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
            if (Raid != 0) RaidStart.Begin(Raid, Items);
            else if (Duel != 0) DuelStart.Begin(Items, Duel);
            else PVEStageDataManager.RequestPVEBattleStart(stage, Items, static failure => throw failure);
            if (Raid == 0 && Duel == 0 && Cache.Me.PVESingleStartInfo is { } start)
            {
                if (RandomPveWeakPointIndex >= 0) start.WeakPoint = RandomPveWeakPointIndex;
                Strengthen(start.BattlePlayerList, start.BattlePlayerStatusList, start.BattlePlayerAbilityList);
            }
            else if (Rpc.I.LobbyOfflineProxy!.Answers<MatchAnswers>().Room?.ForRoom() is { } room)
                Strengthen(room.BattlePlayerList, room.BattlePlayerStatusList, room.BattlePlayerAbilityList);
        }
    }

    /// <summary>The stage's other monster, and the cut scenes, are for this fight only.</summary>
    private void ChangeUntilTheLobby(l_Stage stage, int monster)
    {
        var (own, skips) = (stage.MonsterId, CutSceneManager.I.SkipsBattleScenes);
        (stage.MonsterId, CutSceneManager.I.SkipsBattleScenes) = (monster, CutScenes == 0);
        GameManager.I.EvtChangeSceneState += Restore;

        void Restore(SceneType next)
        {
            if (next is SceneType.Pve or SceneType.Pvp) return;
            (stage.MonsterId, CutSceneManager.I.SkipsBattleScenes) = (own, skips);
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
        foreach (var won in l_Stage.List.Where(row => row.ChapterId != 0 && row.Id < StageId))
        {
            me.Stages.Add(new() { ChapterId = won.ChapterId, StageId = won.Id, ClearCount = 1 });
            me.Learn(won.Exp);
        }
        foreach (var gear in new[] { OverrideMyWeapon, OverrideMyVehicle })
            if (gear != 0) vt_PlayerCostume.Equip(me.Costume, me.Give(gear, 1, account));
        if (Items.Count > 0) me.Items.RemoveAll(static item => l_Item.ms_lstConsumableItems.Contains(item.ItemId));
        foreach (var item in Items) me.Give(item, ItemCount, account);
        if (Duel != 0) DuelStart.ClimbTo(Arena, me);
        return account;
    }

    private void ArmOpponent()
    {
        var worn = Rpc.I.LobbyOfflineProxy!.Content.Opponents.Find(one => one.Arena == Arena)?.Worn ?? [];
        foreach (var gear in new[] { OverrideEnemyWeapon, OverrideEnemyVehicle })
        {
            if (gear == 0) continue;
            worn.RemoveAll(one => l_Item.find(one).MainCategory == l_Item.find(gear).MainCategory);
            worn.Add(gear);
        }
    }

    private l_Monster Fitting(l_Stage stage)
    {
        var (other, own) = (l_Monster.Find(OverrideMonster)!, l_Monster.Find(stage.MonsterId)!);
        return (other.SizeType, other.AssetGroup) == (own.SizeType, own.AssetGroup)
            ? other
            : throw new ArgumentException($"Monster {OverrideMonster} has not the size and the country of stage {StageId}");
    }

    private void Strengthen(List<c_BattlePlayer> players, List<c_BattlePlayerStatus> states, List<c_BattlePlayerAbility> abilities)
    {
        var me = players.Find(player => player.playerId == Cache.SelectedPlayerid)!;
        foreach (var player in players)
            if ((player == me ? OverrideMyHealth : player.teamId == me.teamId ? 0 : OverrideEnemyHealth) is var health and > 0)
                states.Find(row => row.playerId == player.playerId)!.health =
                    abilities.Find(row => row.playerId == player.playerId)!.CalcHealth = health;
    }

    private static void Check<T>(Func<int, T?> find, string what, params ReadOnlySpan<int> ids) where T : class
    {
        foreach (var id in ids)
            if (id != 0 && find(id) is null) throw Unknown(what, id);
    }

    private static ArgumentException Unknown(string what, int id) => new($"There is no {what} {id}");
}
