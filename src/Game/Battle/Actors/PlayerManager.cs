namespace Game.Battle;

/// <summary>The actors of the current battle.</summary>
public sealed class PlayerManager : Singleton<PlayerManager>
{
    private readonly List<TheBasePlayer> enemies = [], allies = [];
    private readonly List<TheSummonHumanEnemy> summons = [];
    private Action<GameStateManager.GameState>? evtChangeGameState;

    /// <summary>A handler that is added twice is called once.</summary>
    public event Action<GameStateManager.GameState>? EvtChangeGameState
    {
        add => evtChangeGameState = evtChangeGameState - value + value;
        remove => evtChangeGameState -= value;
    }

    /// <summary>The player's own bow and arms, and what the battle does to him.</summary>
    public TheHumanHud? RepPlayer { get; private set; }

    /// <summary>The player's own rider on the field, as cut scenes show him. Both carry the same id.</summary>
    public TheHumanLocal? MyPlayerCharacter { get; private set; }

    /// <summary>Nobody of the player's party stands any more.</summary>
    public bool IsMultiPlayerAllDead => RepPlayer is { NowHP: <= 0 } && !allies.Exists(static ally => ally.NowHP > 0);

    public TheBasePlayer? AnyEnemy => enemies.FirstOrDefault();

    public List<TheBasePlayer> GetEnemyList() => enemies;

    /// <summary>The other riders of the player's party.</summary>
    public List<TheBasePlayer> GetAllyList() => allies;

    /// <summary>The opponents' decoys, out or not.</summary>
    public IReadOnlyList<TheSummon> GetSumonList() => summons;

    public bool IsSummonCloneExist(long playerId) => summons.Exists(clone => clone.PLAYERID == playerId);

    /// <exception cref="Orin2ClientException">That player has no decoy.</exception>
    public TheSummon GetSummonEnemySurely(long playerId) =>
        summons.Find(clone => clone.PLAYERID == playerId) ?? throw new Orin2ClientException($"No summonEnemy Found ({playerId})");

    public void CreateSummonClone(long playerId) => summons.Add(PlayerFactory.CreateSummonHumanEnemy(playerId));

    public void DestroyAllSummonClone()
    {
        foreach (var clone in summons) clone.Destroy();
        summons.Clear();
    }

    public bool IsEnemy(long playerId) => FindEnemy(playerId) is not null;
    public bool IsAlly(long playerId) => FindAlly(playerId) is not null;

    /// <exception cref="Orin2ClientException">Nobody here has this id.</exception>
    public TheBasePlayer GetPlayerSurely(long playerId) =>
        RepPlayer?.PLAYERID == playerId ? RepPlayer
            : FindEnemy(playerId) ?? FindAlly(playerId) ?? throw new Orin2ClientException($"No Player Found ({playerId})");

    /// <exception cref="Orin2ClientException">No enemy has this id.</exception>
    public TheBasePlayer GetEnemySurely(long playerId) =>
        FindEnemy(playerId) ?? throw new Orin2ClientException($"No Enemy Found ({playerId})");

    /// <exception cref="Orin2ClientException">No ally has this id.</exception>
    public TheBasePlayer GetAllySurely(long playerId) =>
        FindAlly(playerId) ?? throw new Orin2ClientException($"No Ally Found ({playerId})");

    /// <summary>-1 for anybody else.</summary>
    public int GetAllyIndex(long playerId) => allies.FindIndex(ally => ally.PLAYERID == playerId);

    /// <summary>Once the battlefield stands.</summary>
    public void CreatePlayers()
    {
        try
        {
            enemies.Clear();
            allies.Clear();
            PlayerFactory.CreatePlayers(out var hud, allies, enemies, out var body);
            (RepPlayer, MyPlayerCharacter) = (hud, body);
            BattleUIManager.I.OnMyPlayerIsInserted(Cache.Room.Me);
            foreach (var ally in allies)
            {
                BattleUIManager.BaseScene.OnAllyIsInserted(ally);
                DamageUIRoot.I.AssignAllySlotByPlayerId(ally.PLAYERID);
            }
            foreach (var enemy in enemies) BattleUIManager.BaseScene.OnEnemyIsInserted(enemy);
            BattleUIManager.BaseScene.EnemyListSetting();
        }
        catch (Exception e)
        {
            BattleLog.LogError("[PlayerManager] CreatePlayers Error : {0}", e.Message);
            if (Cache.Room.Enemy is { } enemy) BattleLog.LogError("[PlayerManager] RoomCache Enemy PlayerId : {0}", enemy.playerId);
            else BattleLog.LogError("[PlayerManager] RoomCache Enemy is null : {0}", true);
            throw;
        }
    }

    /// <summary>New arms with the lesson's bow, which waits for <see cref="TutorialBowStateReset"/>.</summary>
    public void TutorialSetting()
    {
        HumanHudReset();
        RepPlayer = PlayerFactory.CreateLocal(Cache.Room.Me!);
        GameManager.I.StartRoutine(RepPlayer.TutorialSetting());
        MainStorage.ClientBattleController!.TutorialSetting();
    }

    /// <summary>Puts the player's arms away, with the bolt in them.</summary>
    public void HumanHudReset()
    {
        RepPlayer?.OnReset();
        RepPlayer = null;
    }

    /// <summary>Puts the player's arms away, and nothing else.</summary>
    public void HumanHudDestroy()
    {
        RepPlayer?.DestroyHud();
        RepPlayer = null;
    }

    public void TutorialBowStateReset() => (RepPlayer as TheLocalBow)?.TutorialFsmStateSetting(TheLocalBow.SkillState.IDLE);

    public void TutorialCrossbowZoomIn() => (RepPlayer as TheLocalCrossbow)?.TutorialFsmStateSetting(TheLocalCrossbow.SkillState.ZOOMIN);

    public void TutorialCrossBowStateReset() =>
        (RepPlayer as TheLocalCrossbow)?.TutorialFsmStateSetting(TheLocalCrossbow.SkillState.WAIT_BATTLE_START);

    public void OnChangeGameState(GameStateManager.GameState state) => evtChangeGameState?.Invoke(state);

    public void Update()
    {
        RepPlayer?.Update();
        for (var i = 0; i < allies.Count; i++) allies[i].Update();
        for (var i = 0; i < enemies.Count; i++) enemies[i].Update();
        for (var i = 0; i < summons.Count; i++) summons[i].Update();
    }

    /// <summary>The opening begins.</summary>
    public void OnBattleEntry()
    {
        MyPlayerCharacter?.OnBattleEntry();
        foreach (var other in allies.Concat(enemies)) other.OnBattleEntry();
        foreach (var clone in summons) clone.OnBattleEntry();
    }

    public void Reset()
    {
        if (MyPlayerCharacter is { } me && me.Character)
        {
            me.Character.EnableTargetSpineAngle(false);
            me.Character.EnableBottomLayer(false);
        }
        (RepPlayer, MyPlayerCharacter) = (null, null);
        enemies.Clear();
        allies.Clear();
        DestroyAllSummonClone();
    }

    /// <summary>The next battle begins with a new one.</summary>
    public void Destroy()
    {
        Reset();
        ReleaseInstance();
    }

    private TheBasePlayer? FindAlly(long playerId) => allies.First(playerId, static (ally, id) => ally.PLAYERID == id);
    private TheBasePlayer? FindEnemy(long playerId) => enemies.First(playerId, static (enemy, id) => enemy.PLAYERID == id);
}
