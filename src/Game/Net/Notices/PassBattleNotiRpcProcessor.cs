/*
 * Passes a new battle pass level on to whoever listens at that moment.
 */
namespace Game.Net;

public sealed class PassBattleNotiRpcProcessor : PassBattleNotiRpc.Iface
{
    public event Action<int>? OnBattlePassLevelChange;

    public void BattlePassLevelChange(int newLevel) => OnBattlePassLevelChange?.Invoke(newLevel);
}
