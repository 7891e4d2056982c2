/*
 * Passes changed recharge activity info on if a record came with it; a notice of the recharged sum
 * changes nothing here.
 */
namespace Game.Net;

public sealed class RechargeActivityNotiRpcProcessor : RechargeActivityNotiRpc.Iface
{
    public event Action<RechargeActivityInfo>? OnRechargeActivityInfoChange;

    public void RechargeActivityNotify(RechargeActivityInfo? info) => OnRechargeActivityInfoChange.Tell(info);

    /// <summary>Whoever shows the sum asks for it.</summary>
    public void RechargeAmountNotify(int haveRecharge)
    {
    }
}
