namespace Game.Battle;

/// <summary>The moments after the last blow, which sinks in before anything is said about it.</summary>
public static class BattleEnding
{
    private const float VictorySeconds = 1.6f, DefeatSeconds = 2.2f, FallSeconds = 0.9f;

    /// <summary>The eyes stay on the opponent, and on what the blow took. He falls; or the world loses its colours.</summary>
    public static IEnumerator Play(Component host, bool isWin)
    {
        DamageUIRoot.I.ShowUI(true);
        AimSpace.I.SetDeath(true);
        if (isWin) PlayerManager.I.GetEnemyList().ForEach(enemy => host.StartRoutine(Fall(enemy)));
        else MainCamera.I.SetSepia(true);
        yield return Wait.Seconds(isWin ? VictorySeconds : DefeatSeconds);
    }

    /// <summary>He comes to rest on the ground while the player rides on.</summary>
    private static IEnumerator Fall(TheBasePlayer enemy)
    {
        enemy.OnBattleEndCutSceneStart();
        enemy.RequestAnimationPlay("FallDown", null);
        var (body, from) = (enemy.Transform, enemy.Transform.Position);
        yield return null;
        var speed = (body.Position - from) / Clock.FrameTime;
        body.MoveUnder(null, true);
        for (var left = FallSeconds; left > 0; left -= Clock.FrameTime)
        {
            body.Position += speed * (left / FallSeconds * Clock.FrameTime);
            yield return null;
        }
    }
}
