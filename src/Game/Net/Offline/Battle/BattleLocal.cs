namespace Game.Net;

/// <summary>Leads the battles of the stages and the lessons' battle against a player.</summary>
public sealed class BattleLocal(Rpc rpc, ClientRoomCache room) : InprocessBattleServer(rpc, room)
{
    protected override float NoticeDelay => 0;
}
