/*
 * Sends a developer's cheats to one of two clients: the lobby's, or the battle server's for the
 * last five methods. Each method wraps a single client call in WithView.Send and passes on the
 * caller's callback, which takes an exception or null. Numbers are not checked here, so limits
 * come from the side that answers, as in CheatAnswers. CheatCommands puts many of these methods
 * into its table as they stand, which makes their parameter names and order part of what is typed.
 */
namespace Game.Developer;

using static LobbyRequest;

/// <summary>
/// Changes that a developer asks the lobby, or the server of the running battle, to make. Whether he may is for them to say, and so is what
/// the numbers mean. See <see cref="CheatAnswers"/> for the lobby inside the program.
/// </summary>
public static class CheatRpcHelper
{
    /// <summary>
    /// Asked of Rpc at each use, inside the lambda that is sent, so no client is kept here between
    /// calls.
    /// </summary>
    private static CheatRpc.Client Lobby => Rpc.I.CheatRpc;
    /// <summary>
    /// CheatCommands asks Rpc whether this client is offered before it runs a battle cheat.
    /// </summary>
    private static CheatBattleRpc.Client Battle => Rpc.I.CheatBattleRpc;

    /// <summary>
    /// CheatAnswers refuses an empty list, an unknown id and a count below 1. The most at once is
    /// the item's stack, or 100 for what does not stack.
    /// </summary>
    public static void SendCheatItem(List<CheatItem> itemList, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatItem(itemList, end), resultCallback);

    /// <summary>
    /// CheatAnswers takes 0 to 1,000,000,000 of each kind. CheatItems.Send calls this first when a
    /// word means money, and sends the other items only after it has succeeded.
    /// </summary>
    public static void SendCheatGoods(CheatGoods goods, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatGoods(goods, end), resultCallback);

    public static void SendCheatArenaPoint(int arenaPoint, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatArenaPoint(arenaPoint, end), resultCallback);

    /// <summary>
    /// The level needs a row in l_Character. CheatAnswers also sets the experience back to 0 and
    /// clears skill pages that cost more points than the new level has.
    /// </summary>
    public static void SendCheatChangeLevel(int level, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatChangeLevel(level, end), resultCallback);

    public static void SendCheatOpenStage(Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatOpenStage(end), resultCallback);

    public static void SendCheatCloseStage(Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatCloseStage(end), resultCallback);

    /// <summary>
    /// CheatAnswers keeps the account id but drops characters, mails and attendance, so what the
    /// client still holds is out of date after a success; the reset command restarts it for that
    /// reason.
    /// </summary>
    public static void SendCheatResetAccount(Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatResetAccount(end), resultCallback);

    public static void SendCheatTestMatching(bool on, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatTestMatching(on, end), resultCallback);

    /// <summary>
    /// Has no defaults and takes the callback last, so the table reaches it through MatchBots.
    /// </summary>
    public static void SendCheatBotMatching(
        bool on, bool mirror, long targetplayer, string aicontrol, string aiaccuracy, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatBotMatching(on, mirror, targetplayer, aicontrol, aiaccuracy, end), resultCallback);

    /// <summary>
    /// CheatAnswers refuses a stage that does not belong to the chapter, so both numbers must fit
    /// together.
    /// </summary>
    public static void SendCheatClearStage(int chapter, int stage, int clearRank, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatClearStage(chapter, stage, clearRank, end), resultCallback);

    public static void SendCheatGuildExp(int level, int exp, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatGuildExp(level, exp, end), resultCallback);

    public static void SendCheatGuildMoney(int moneyCount, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatGuildMoney(moneyCount, end), resultCallback);

    /// <summary>
    /// Changes the first piece of equipment with that item id. CheatAnswers wants a level that has
    /// a row for the piece, and experience from 0 to 1,000,000,000.
    /// </summary>
    public static void SendCheatItemEnchant(int itemId, int level, int exp, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatItemEnchant(itemId, level, exp, end), resultCallback);

    public static void SendCheatSpecialItem(int itemId, int value, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatSpecialItem(itemId, value, end), resultCallback);

    public static void SendCheatClearStat(Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatClearStat(end), resultCallback);

    /// <summary>
    /// The client's method is spelled 'Winnin', as in the interface that CheatAnswers implements,
    /// so the two names differ by a letter.
    /// </summary>
    public static void SendCheatArenaWinningStreak(int count, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatArenaWinninStreak(count, end), resultCallback);

    public static void SendCheatArenaWinCount(int count, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatArenaWinCount(count, end), resultCallback);

    /// <summary>
    /// CheatAnswers refuses 0 here, unlike for tokens, wins and streaks, where 0 is allowed.
    /// </summary>
    public static void SendCheatCharacterExp(int count, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatCharacterExp(count, end), resultCallback);

    public static void SendCheatArenaToken(int count, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatArenaToken(count, end), resultCallback);

    public static void SendCheatArenaTotalPoint(int point, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatArenaTotalPoint(point, end), resultCallback);

    public static void SendCheatRivalRankingResult(int rank, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatRivalRankingResult(rank, end), resultCallback);

    /// <summary>
    /// The first number counts wins towards the next chest, the second stars in the star box; both
    /// replace the old values and are not added to them.
    /// </summary>
    public static void SendCheatTimeBoxCount(int arena, int star, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatTimeBoxCount(arena, star, end), resultCallback);

    /// <summary>
    /// CheatAnswers sets the flag for the first battle and joins the bits of all TutorialCode
    /// values, so lessons already done stay done.
    /// </summary>
    public static void SendCheatClearTutorial(Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatClearTutorial(end), resultCallback);

    public static void SendCheatOptionPoint(int point, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatOptionPoint(point, end), resultCallback);

    public static void SendCheatClearInven(Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatClearInven(end), resultCallback);

    public static void SendCheatAggroPoint(int point, Action<Exception?> resultCallback) =>
        WithView.Send(end => Lobby.SendCheatAggroPoint(point, end), resultCallback);

    /// <summary>
    /// Goes to SendCheatBattleImmortal, though its own name does not say so. The side comes as the
    /// int of a Side, cast in the command table.
    /// </summary>
    public static void SendCheatBattle(int whom, bool onImmortal, Action<Exception?> resultCallback) =>
        WithView.Send(end => Battle.SendCheatBattleImmortal(whom, onImmortal, end), resultCallback);

    /// <summary>
    /// The int is a cast Outcome. The command holds this call back until the game state is BATTLE,
    /// as the battle scene may be there sooner.
    /// </summary>
    public static void SendCheatBattleEnd(int type, Action<Exception?> resultCallback) =>
        WithView.Send(end => Battle.SendCheatBattleEnd(type, end), resultCallback);

    public static void SendCheatBattleUseSkillResource(int whom, bool onSkillUseResource, Action<Exception?> resultCallback) =>
        WithView.Send(end => Battle.SendCheatBattleUseSkillResource(whom, onSkillUseResource, end), resultCallback);

    /// <summary>
    /// Takes neither side nor flag, so the table can use it directly, while the other battle calls
    /// need a lambda to cast their enums.
    /// </summary>
    public static void SendCheatBattleWithOutTimeOut(Action<Exception?> resultCallback) =>
        WithView.Send(end => Battle.SendCheatBattleWithOutTimeOut(end), resultCallback);

    /// <summary>
    /// Both numbers are cast enums, Side and then Gauge. As plain ints they can be swapped without
    /// a word from the compiler, so keep the order.
    /// </summary>
    public static void SendCheatBattleSetUserGauge(int whom, int type, Action<Exception?> resultCallback) =>
        WithView.Send(end => Battle.SendCheatBattleSetUserGauge(whom, type, end), resultCallback);
}
