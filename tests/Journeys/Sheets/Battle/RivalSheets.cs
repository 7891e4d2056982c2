/*
 * Shows duels against the rival of a given arena. Each Play starts with Begin, which waits for the
 * fight, weakens the rival and takes aim. LookClosely may then add a second camera that follows
 * him. From there the sheets either wait for his shots in the room's list of fired skills, shoot
 * at him and watch his health, or let the clock run out.
 */
namespace Journeys;

/// <summary>The opponent of an arena, whom the player can outlast.</summary>
public abstract class RivalSheet(int arena) : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { Duel = 1, Arena = arena };

    /// <summary>
    /// Read anew each time. The cast fails if the enemy is of another kind, so this serves duels
    /// only.
    /// </summary>
    protected static TheHumanEnemy Rival => (TheHumanEnemy)PlayerManager.I.AnyEnemy!;

    protected IEnumerator Begin()
    {
        yield return Wait.Until(() => IsFighting);
        // Written after the wait, when the room has its enemy. The low attack lets the player live
        // through the long waits of the sheets.
        Cache.Room.Enemy!.Ability!.CalcAttack = 20;
        yield return AimAt(HitPoint.Body);
    }

    /// <summary>The player's view through a glass, without his arms.</summary>
    protected static void LookClosely()
    {
        // Copies the main camera's cull mask, so it shows that camera's layers and nothing that
        // other cameras add.
        var glass = new SceneObject("Glass").Add<Camera>();
        (glass.Depth, glass.CullMask) = (30, MainCamera.I.camera.CullMask);
        glass.Transform.MoveUnder(MainCamera.I.camera.Transform, false);
        // The loop has no end of its own and runs on the glass it steers.
        glass.StartRoutine(Focus());

        IEnumerator Focus()
        {
            while (true)
            {
                // Aims 1.6 above the rival's position and narrows the field with distance: 21
                // degrees at 10 units, 7 at 30. He so keeps about the same size in the picture.
                var way = Rival.Transform.Position + Vec3.Up * 1.6f - glass.Transform.Position;
                (glass.Transform.Rotation, glass.FieldOfView) = (Quat.Look(way), 210 / way.Length);
                yield return null;
            }
        }
    }
}

/// <summary>From one of his shots to the next.</summary>
public abstract class RivalShotSheet(int arena) : RivalSheet(arena)
{
    protected override IEnumerator Play()
    {
        yield return Begin();
        LookClosely();
        yield return Film(0.1f);
        // The player has only aimed so far, so the first entry is the rival's shot.
        yield return Wait.Until(() => Cache.Room.BattleFiredSkillList.Count > 0);
        yield return Film(0.05f, 0.5f, 1, 1.6f, 2.4f);
    }
}

public sealed class RivalBowSheet() : RivalShotSheet(4);

public sealed class RivalCrossbowSheet() : RivalShotSheet(3);

public sealed class RivalPairSheet() : RivalShotSheet(5);

/// <summary>His shield breaks, his weak point is struck, and his mount is stunned.</summary>
public sealed class RivalHurtSheet() : RivalSheet(1)
{
    protected override IEnumerator Play()
    {
        yield return Begin();
        BattleAllEvent.FireEvtDestroyAI();
        Cache.Room.Enemy!.Status!.shield = 1;
        yield return Shoot(HitPoint.Head);
        yield return NumberOf<Tracking3DPanel>();
        yield return Film(0.3f, 1.5f);
        LookClosely();
        yield return Film(0.1f);
        foreach (var zone in new[] { HitPoint.PvpWeak, HitPoint.HorseHead })
        {
            // Taken before the shot, so that the wait ends with the loss this hit causes. Each
            // zone starts from what the last one left.
            var health = Rival.NowHP;
            yield return Shoot(zone);
            yield return Wait.Until(() => Rival.NowHP < health);
            yield return Film(0.1f, 0.6f);
        }
    }
}

/// <summary>His decoy comes out, shoots with him, and goes when he is hit.</summary>
public sealed class RivalDecoySheet() : RivalSheet(3)
{
    protected override IEnumerator Play()
    {
        yield return Begin();
        Rpc.I.GetAiNotifyHandler!.CommandUseItem(Rival.PLAYERID, Rival.PLAYERID, 2, Clock.Local);
        yield return Film(0.1f, 0.4f, 1.2f);
        // Counted once the decoy is out, so that earlier shots do not end the wait: with two in
        // the list it waits for a third.
        var shots = Cache.Room.BattleFiredSkillList.Count;
        yield return Wait.Until(() => Cache.Room.BattleFiredSkillList.Count > shots);
        yield return Film(0.15f, 0.7f);
        yield return Shoot(HitPoint.Body);
        yield return Wait.Until(() => !SummonUtil.IsSummonCloneStarted(Rival.PLAYERID));
        yield return Film(0.15f);
    }
}

/// <summary>A beginner's hints below the buffs, and then the clock runs out.</summary>
public sealed class RivalOutlastsSheet() : RivalSheet(1)
{
    protected override bool IsNewcomer => true;

    protected override IEnumerator Play()
    {
        yield return Begin();
        BattleAllEvent.FireEvtDestroyAI();
        // Each bar gets both buffs. The buff's id serves as the instance id too, which keeps the
        // two apart.
        foreach (var bar in BattleUIManager.BaseScene.AllBelow<UIHPBar>())
            foreach (var buff in new[] { SkillIds.Spur, SkillIds.Poison }) bar.AddBuff(new() { buffId = buff, skillInstanceId = buff });
        yield return Film(1);
        // Sixteenfold speed shortens the wait for the clock. It goes back to 1 before the filming,
        // or the ending would rush past.
        Clock.Scale = 16;
        yield return Wait.Until(() => !IsFighting);
        Clock.Scale = 1;
        yield return Film(0.1f, 1, 2.5f, 5);
    }
}
