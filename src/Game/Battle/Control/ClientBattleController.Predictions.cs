namespace Game.Battle;

/// <summary>A shot that reaches its server after the end gets no notice, so nothing else would undo what was predicted of it.</summary>
public sealed partial class ClientBattleController
{
    /// <summary>By player, as the server told it last.</summary>
    private readonly Dictionary<long, (int Health, int Shield, bool IsDead)> decided = [];

    private void NoteAsDecided(c_BattlePlayerStatus status) => decided[status.playerId] = (status.health, status.shield, status.isDead);

    private void TakeBackUndecidedShots()
    {
        if (Rpc.I.IsLocalBattleRule) return;
        roomCache.BattleFiredSkillList.RemoveAll(shot => !admitted.Contains((shot.skillInstanceId, shot.targetId)));
        foreach (var status in roomCache.BattlePlayerStatusList!)
            if (decided.TryGetValue(status.playerId, out var told)) (status.health, status.shield, status.isDead) = told;
    }
}
