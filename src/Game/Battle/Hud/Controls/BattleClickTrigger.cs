namespace Game.Battle;

/// <summary>In a raid, a press on a part of the boss shows it to the party, at most once a second.</summary>
public sealed class BattleClickTrigger : Component
{
    private const float LockSeconds = 1;

    private double freeAt;

    public void OnButtonClick()
    {
        if (Cache.Room.MyMatchType != MatchType.PvERaidBoss || Clock.Now < freeAt) return;
        freeAt = Clock.Now + LockSeconds;
        if (AimUtil.SmartPingAim() is { ColliderIndex: not 0 } target)
            Rpc.I.BattleRpc.SmartPing(Cache.Room.MyPlayerId, 0, target.ColliderIndex);
    }

    /// <summary>For those who aim by dragging, that pad lies before this one.</summary>
    protected override void OnStarted()
    {
        foreach (var pad in new[] { Owner, CameraDragUtil.I.DragObj }) TouchListener.Of(pad).Clicked = _ => OnButtonClick();
    }
}
