namespace Game.Tests.Battle.Duels;

/// <summary>What a duel told, line by line: to compare a replay with its match.</summary>
public sealed class DuelStory
{
    private List<string> lines = [];

    /// <summary>Where on the map the fight begins.</summary>
    public Vec3 Start { get; private set; }

    public DuelStory()
    {
        BattleAllEvent.EvtBattleStart += () => Start = BattleField.I.pathController!.Transform.Position;
        BattleAllEvent.EvtFireSkillNonParts += Note;
        BattleAllEvent.EvtFireSkillPvpWeakPoint += Note;
        BattleAllEvent.EvtUseItem += use => Note($"{use.SourceId} uses slot {use.SlotId}", use.PlayerStatus);
        BattleAllEvent.EvtFireBuff += step => Note($"buff {step.BuffId}", step.PlayerStatus);
    }

    /// <summary>At the result. Ends with how both riders stand.</summary>
    public List<string> Take()
    {
        var (told, room) = (lines, Cache.Room);
        lines = [];
        var standing = room.BattlePlayerStatusList!.Select(status => $"{status.health}+{status.shield}");
        return [.. told, $"won {room.isWin}, out of time {room.isTimeOut}: {string.Join(' ', standing)}"];
    }

    private void Note(FiredShot shot)
    {
        // The player's own arrow leaves at his touch, and is known before its notice.
        var hasLeft = Cache.Room.BattleFiredSkillList.Exists(row => row.skillInstanceId == shot.FiredSkill.skillInstanceId);
        var who = !Cache.Room.IsMe(shot.SourceId) ? "he shoots" : hasLeft ? "I shoot" : "I fail to shoot";
        Note($"{who} {shot.SkillId} at {shot.HitPoint}", shot.PlayerStatus);
    }

    private void Note(string what, c_BattlePlayerStatus status) => lines.Add($"{what}: {status.health}+{status.shield}");
}
