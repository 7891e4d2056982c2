/*
 * Hands on changed patrol hunt info; a notice without its record reaches nobody.
 */
namespace Game.Net;

public sealed class PatrolHuntNotiRpcProcessor : PatrolHuntNotiRpc.Iface
{
    public event Action<PatrolHuntInfo>? OnPatrolHuntInfoChange;

    public void PatrolHuntInfoChange(PatrolHuntInfo? info) => OnPatrolHuntInfoChange.Tell(info);
}
