/*
 * Picks the opponent's system by battle mode. DType and PvP are first tried with their conditions,
 * and what these let pass falls to AISystemCEONotImpl: PvP without offlineProxy, for example. A
 * mode that is not listed throws.
 */
namespace Game.Battle;

public static class AIUtil
{
    /// <param name="offlineProxy">The program leads the match itself.</param>
    public static AISystemCEO CreateMonsterAISystem(BattleMode mode, bool offlineProxy) => mode switch
    {
        BattleMode.AType or BattleMode.BType or BattleMode.CType => new AISystemCEOImpl(Rpc.I.GetAiNotifyHandler!),
        BattleMode.DType when offlineProxy || Cache.Room.MyMatchType != MatchType.PvERaidBoss =>
            new AISystemCEOImpl(Rpc.I.GetAiNotifyHandler!),
        BattleMode.PvP when offlineProxy => new AISystemCEOImpl(Rpc.I.GetAiNotifyHandler!),
        BattleMode.DType or BattleMode.PvP or BattleMode.Survival => new AISystemCEONotImpl(),
        _ => throw new ArgumentException($"Invalid Battle Mode : {mode}"),
    };
}
