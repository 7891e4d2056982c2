namespace Game.Net;

/// <summary>Leads the battles of the stages and the lessons' battle against a player.</summary>
public sealed class BattleLocal(Rpc rpc, ClientRoomCache room) : InprocessBattleServer(rpc, room)
{
    protected override float NoticeDelay => 0;

    /// <summary>These battles end by what health is left, whatever their server says.</summary>
    public override void NotifyBattleEndByPlayerDead(bool isWin)
    {
        var loser = (isWin ? Room.Enemy : Room.Me)!.Status!;
        (loser.health, loser.shield) = (1, 0);
        if (!isWin) LetEnemyStrike();
    }
}
