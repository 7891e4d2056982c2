namespace Game.Battle;

/// <summary>On cue, a boss's entrance stands still under its name.</summary>
public sealed class BossNameIntroController : CueWatcher
{
    private const float StillSeconds = 1;

    private static int MonsterId =>
        Cache.Room.MyMatchType == MatchType.PvERaidBoss ? l_Raid.Find(Cache.Status.modeId)!.MonsterId : Cache.Room.Stage!.MonsterId;

    protected override void OnStarted()
    {
        base.OnStarted();
        SoundController.I.playOneShot("CutScene", "Boss_Appear", 0);
    }

    protected override void OnMoved() => StartRoutine(StillCut());

    private IEnumerator StillCut()
    {
        var boss = PlayerManager.I.GetEnemyList().Find(static enemy => enemy is LargeMonsterActor)?.Creature;
        if (!boss) throw new Orin2ClientException("Monster not found");
        var box = ShowWord(BattleWordBox.WordType.BossName);
        box.OrNull()?.SetText(BattleWordBox.WordType.BossName, LocalSwitch.GetLocalMonsterName(MonsterId).Name);
        var scene = this.Require<CutSceneSystem>();
        scene.Pause();
        boss.PauseAllAnimation();
        BattleUISoundPlayer.PlayCutsceneNameSound();
        yield return Wait.Seconds(StillSeconds);
        box.OrNull()?.OnClose();
        scene.Resume();
        boss.ResumeAllAnimation();
    }
}
