namespace Game.Net;

/// <summary>A developer's hand in a battle that the program leads.</summary>
public interface IBattleOfflineProxyTool
{
    /// <summary>A win comes with the player's next shot; for a loss the enemy shoots at once.</summary>
    void NotifyBattleEndByPlayerDead(bool isWin);
    void NotifyEnemyCast(int skillId, DateTime castTime);
    void NotifyEnemyFire(int skillId, HitType hitType, HitPoint hitPoint, DateTime fireTime);
    void NotifyEnemyUseItem(int slotId);
}

public abstract partial class InprocessBattleServer : IBattleOfflineProxyTool
{
    private long EnemyId => Room.Enemy!.playerId;

    public virtual void NotifyBattleEndByPlayerDead(bool isWin)
    {
        skillNotiHandler.ForceDead(true);
        if (!isWin) LetEnemyStrike();
    }

    protected void LetEnemyStrike()
    {
        // Monsters have no plain arrow.
        var skillId = Room.Enemy!.isMonster ? Room.Enemy.SkillList![0].skillId : WorkaroundUtil.GetDefaultSkillId();
        NotifyEnemyCast(skillId, Clock.Played);
        NotifyEnemyFire(skillId, HitType.Hit, HitPoint.Body, Clock.Played);
    }

    public void NotifyEnemyCast(int skillId, DateTime castTime) =>
        aiNotifyHandler.CommandCastSkill(EnemyId, Room.MyPlayerId, skillId, castTime, 0);

    public void NotifyEnemyFire(int skillId, HitType hitType, HitPoint hitPoint, DateTime fireTime) =>
        aiNotifyHandler.CommandFireSkill(EnemyId, Room.MyPlayerId, skillId, fireTime, hitType, hitPoint, 1, false);

    public void NotifyEnemyUseItem(int slotId) => aiNotifyHandler.CommandUseItem(EnemyId, EnemyId, slotId, Clock.Played);
}
