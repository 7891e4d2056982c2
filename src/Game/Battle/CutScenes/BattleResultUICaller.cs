namespace Game.Battle;

/// <summary>Opens the picture for the result, on cue.</summary>
public sealed class BattleResultUICaller : CueWatcher
{
    protected override void OnMoved() => BattleEndCutSceneManager.I.BattleEndingStart();
}
