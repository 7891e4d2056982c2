namespace Game.Battle;

/// <summary>In a raid, a press on a part of the boss shows it to the party, at most once a second.</summary>
public sealed class BattleClickTrigger : Component
{
    private const float LockSeconds = 1;

    private float freeAt;

    public void OnButtonClick()
    {
        if (Cache.Room.MyMatchType != MatchType.PvERaidBoss || Clock.Now < freeAt) return;
        freeAt = Clock.Now + LockSeconds;
        if (AimUtil.SmartPingAim() is { ColliderIndex: not 0 } target) Rpc.I.BattleRpc.SmartPing(Cache.Room.MyPlayerId, 0, target.ColliderIndex);
    }
}
