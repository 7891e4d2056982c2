/*
 * Lists the cheats that can be typed and ties each to the call that carries it out. Command reads
 * the words into a delegate's arguments, asks Obstacle whether the cheat may run now, and runs it;
 * the calls go out through CheatRpcHelper. Lobby cheats are barred during a battle and end with
 * SyncGoods, which loads the changed state into the client. Battle cheats need a running battle
 * and load nothing afterwards. Reset stands apart, as it restarts the client instead.
 */
namespace Game.Developer;

using static CheatRpcHelper;
using static InprocessBattleServer;

/// <summary>The cheats as they are typed. What one has changed is in the client when it ends.</summary>
public static class CheatCommands
{
    /// <summary>
    /// Arguments are read from each delegate's parameters, by name and order, so renaming a
    /// parameter changes what is typed; the callback for the end takes no word. Most battle rows
    /// need a lambda because words are read as enums while the calls take ints. ChatCommands
    /// translates Korean words into these command names, so a name changed here must be changed
    /// there too.
    /// </summary>
    public static readonly Command[] Table =
    [
        ToLobby("item", "gives things by number, \"name\", kind or tier1; 2 is gold", GiveItem),
        ToLobby("goods", "gives gold, gold bars and honour", GiveGoods),
        ToLobby("level", "makes your rider that level, or the highest", SetLevel),
        ToLobby("exp", "gives experience", SendCheatCharacterExp),
        ToLobby("openstage", "opens all stages", SendCheatOpenStage),
        ToLobby("closestage", "takes all stages back", SendCheatCloseStage),
        ToLobby("clearstage", "clears a stage; a clearRank of 111 has all three stars", SendCheatClearStage),
        ToLobby("itemenchant", "sets the level of a piece in your bag", SendCheatItemEnchant),
        ToLobby("specialitem", "sets the value of a special item", SendCheatSpecialItem),
        ToLobby("clearinven", "empties your bag, but for what is worn or locked", SendCheatClearInven),
        ToLobby("clearstat", "forgets all skills", SendCheatClearStat),
        ToLobby("optionpoint", "gives option points", SendCheatOptionPoint),
        ToLobby("cleartutorial", "counts the first battle and all lessons as done", SendCheatClearTutorial),
        ToLobby("arenapoint", "sets the arena points: 3002 is the third rank with two stars", SendCheatArenaPoint),
        ToLobby("arenawin", "sets the won duels", SendCheatArenaWinCount),
        ToLobby("arenawinningstreak", "sets the duels won in a row", SendCheatArenaWinningStreak),
        ToLobby("arenatoken", "gives arena tokens", SendCheatArenaToken),
        ToLobby("timeboxcount", "sets the wins towards a chest, and the stars in the star box", SendCheatTimeBoxCount),
        ToLobby("rivalrankingpoint", "sets the points of the ranking", SendCheatArenaTotalPoint),
        ToLobby("rivalrankingresult", "ends the race of rivals with that rank", SendCheatRivalRankingResult),
        ToLobby("guildexp", "sets your guild's level and experience", SendCheatGuildExp),
        ToLobby("guildmoney", "gives your guild money", SendCheatGuildMoney),
        ToLobby("aggropoint", "sets how much a raid's giant minds you", SendCheatAggroPoint),
        ToLobby("cheat matching", "looks for test opponents only", SendCheatTestMatching),
        ToLobby("bot matching", "looks for bots only", MatchBots),
        new("reset", "empties your account and begins anew: 'reset sure'", Reset) { Obstacle = AwayFromLobby },

        ToBattle("battle immortal", "cannot fall any more", (Side whom, bool on, Action<Exception?> end) =>
            SendCheatBattle((int)whom, on, end)),
        ToBattle("battle gauge", "sets health and shield", (Side whom, Gauge to, Action<Exception?> end) =>
            SendCheatBattleSetUserGauge((int)whom, (int)to, end)),
        ToBattle("battle skills", "whether skills are used up", (Side whom, bool on, Action<Exception?> end) =>
            SendCheatBattleUseSkillResource((int)whom, on, end)),
        ToBattle("battle endless", "stops the clock", SendCheatBattleWithOutTimeOut),
        ToBattle("battle end", "the next hit decides: yours wins, the enemy's comes at once", (Outcome with, Action<Exception?> end) =>
            SendCheatBattleEnd((int)with, end), static () =>
                GameStateManager.I.NowState == GameStateManager.GameState.BATTLE ? null : "That has to wait until the fight has begun"),
    ];

    /// <summary>
    /// Decides between the two groups: ToLobby needs this to be false, ToBattle needs it to be
    /// true.
    /// </summary>
    private static bool IsFighting => UIManager.I.GetScene<BattleSceneUI>();

    /// <summary>Asks the lobby anew for all that a cheat may have changed.</summary>
    public static void SyncGoods(Action<Exception?> ended) => InventoryRpcHelper.GetStartChargeTime((_, failure) =>
    {
        // Each request waits for the one before, and the first failure ends the chain and goes to
        // the caller in place of the rest.
        if (failure is not null) ended(failure);
        else AuthRpcHelper.SelectPlayer(Cache.SelectedPlayerid, (_, refusal) =>
        {
            if (refusal is not null) ended(refusal);
            else InventoryRpcHelper.GetInventoryItem(end =>
            {
                // Reached even if the inventory failed to load, since the steps before may have
                // brought new values. The caller hears last, with that failure or null, when the
                // view has been told.
                NetOrin2.UiNewDirty();
                // The pattern 'is var' matches null as well, so it is the second test that keeps a
                // missing bar out.
                if (UIManager.BaseScene.OrNull()?.topHud is var bar && bar)
                {
                    bar.UpdateCharacterInfo();
                    bar.UpdateEnergyInfo();
                }
                ended(end);
            });
        });
    });

    /// <summary>
    /// SyncGoods runs only after the cheat has succeeded, and the typist hears of success once it
    /// is through; its failure counts as the command's. Command reads the words before it asks for
    /// the obstacle, so a wrong word is told first.
    /// </summary>
    private static Command ToLobby(string name, string about, Delegate cheat) =>
        new(name, about, cheat) { Obstacle = AwayFromLobby, Afterwards = SyncGoods };

    /// <summary>
    /// A row's own obstacle is asked only when there is a battle whose server offers cheats;
    /// without one of its own, null lets the command run.
    /// </summary>
    private static Command ToBattle(string name, string about, Delegate cheat, Func<string?>? obstacle = null) => new(name, about, cheat)
    {
        Obstacle = () => IsFighting && Rpc.I.Offers<CheatBattleRpc.Client>() ? obstacle?.Invoke() : "There is no battle",
    };

    /// <summary>
    /// Null means that nothing stands in the way. A player id of 0 counts as no rider, whom
    /// SyncGoods could not select.
    /// </summary>
    private static string? AwayFromLobby() => IsFighting ? "That has to wait until the battle is over"
        : Rpc.I.Offers<CheatRpc.Client>() && Cache.SelectedPlayerid != 0 ? null : "You have no rider yet";

    /// <summary>
    /// The optional count has to stand behind the callback, but is typed second all the same: 'item
    /// ShortBow 2' gives two, 'item ShortBow' one.
    /// </summary>
    private static void GiveItem(string what, Action<Exception?> end, int count = 1) => CheatItems.Send(what, count, end);

    /// <summary>
    /// What is left out is sent as 0, which the lobby accepts: 'goods 500 honor=20' sends 500 gold,
    /// 0 cash and 20 honor.
    /// </summary>
    private static void GiveGoods(int gold, Action<Exception?> end, int cash = 0, int honor = 0) =>
        SendCheatGoods(new() { Gold = gold, Cash = cash, Honor = honor }, end);

    /// <summary>
    /// Only the top is capped: if the highest row is 60, 999 becomes 60. A level too low goes out
    /// as typed, and CheatAnswers refuses one that has no row.
    /// </summary>
    private static void SetLevel(int level, Action<Exception?> end) =>
        SendCheatChangeLevel(Math.Min(level, l_Character.List.Max(row => row.Level)), end);

    /// <summary>
    /// Gives the defaults that SendCheatBotMatching lacks, so that 'on' alone is enough to type.
    /// </summary>
    private static void MatchBots(
        bool on, Action<Exception?> end, bool mirror = false, long targetPlayer = 0, string aiControl = "", string aiAccuracy = "") =>
        SendCheatBotMatching(on, mirror, targetPlayer, aiControl, aiAccuracy, end);

    private static void Reset(bool sure, Action<Exception?> end)
    {
        // Command itself refuses when the word is missing; this stops a false one before anything
        // is sent.
        if (!sure) throw new ArgumentException("Then nothing happens");
        SendCheatResetAccount(failure =>
        {
            // The end is told before the restart, and a failure leaves the client running.
            // SyncGoods would not fit here, as the reset removes the very rider it would select.
            end(failure);
            if (failure is null) SocialManager.I.Restart();
        });
    }
}
