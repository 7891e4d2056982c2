namespace Game.Battle;

/// <summary>The cut scenes that creatures bring along: who plays in them, and where.</summary>
public static class CutSceneCast
{
    /// <summary>Makes the scene and gives everybody his place in it.</summary>
    /// <returns>None when the actor has no such scene. Other riders make no entrance.</returns>
    public static CutSceneSystem? Stage(TheBasePlayer player, CutSceneAniTrigger trigger)
    {
        if (trigger == CutSceneAniTrigger.Start && IsOpposingRider(player)) return null;
        if (player.Creature!.GetCutScene(trigger)?.CutScene is var template && !template) return null;
        player.Creature.Transform.LocalRotation = Quat.None;
        var scene = SceneObjectAllocator.Allocate(template.Owner)!.Require<CutSceneSystem>();
        scene.Owner.IsActive = true;
        scene.SetCutSceneAni();
        AttachParty(scene);
        foreach (var enemy in PlayerManager.I.GetEnemyList()) scene.Attach(enemy.Transform, CutSceneDummyType.Enemy);
        return scene;
    }

    public static void AttachParty(CutSceneSystem scene)
    {
        if (PlayerManager.I.MyPlayerCharacter is { } me) scene.Attach(me.Transform, CutSceneDummyType.Me);
        var kind = CutSceneDummyType.Ally1;
        foreach (var ally in PlayerManager.I.GetAllyList()) scene.Attach(ally.Transform, kind++);
    }

    public static void Play(CutSceneSystem scene, TheBasePlayer player, CutSceneAniTrigger trigger, Action onEnd) =>
        scene.PlayAnimation(onEnd, true, PointOf(trigger), player.Creature!.SizeType);

    /// <summary>Begins something for every enemy in the same frame.</summary>
    /// <param name="onLast">Called once, when all have ended; at once without enemies.</param>
    public static void ForAllEnemies(Action<TheBasePlayer, Action> begin, Action onLast)
    {
        var enemies = PlayerManager.I.GetEnemyList().ToArray();
        var left = enemies.Length;
        if (left == 0) onLast();
        foreach (var enemy in enemies)
            begin(enemy, () =>
            {
                if (--left == 0) onLast();
            });
    }

    public static bool IsOpposingRider(TheBasePlayer player) =>
        player.Type == TheBasePlayer.PlayerType.PLAYER && PlayerManager.I.GetEnemyList().Contains(player);

    private static MapEngineAttach PointOf(CutSceneAniTrigger trigger) => trigger switch
    {
        CutSceneAniTrigger.Start => MapEngineAttach.StartCutScenePoint,
        CutSceneAniTrigger.WinPve => MapEngineAttach.Win_CutScenePointPve,
        >= CutSceneAniTrigger.Win_Pvp_1 and <= CutSceneAniTrigger.Win_Pvp_2_SHOT_MOUNT => MapEngineAttach.PVP_Win,
        >= CutSceneAniTrigger.Lose_Pvp_1 and <= CutSceneAniTrigger.Lose_Pvp_2_C => MapEngineAttach.PVP_Lose,
        CutSceneAniTrigger.INVALID_CUTSCENE_TYPE => MapEngineAttach.None,
        _ => MapEngineAttach.PVP_Victory,
    };
}
