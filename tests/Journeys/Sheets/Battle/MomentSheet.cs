/*
 * Plays a scripted fight and takes pictures at chosen moments. ShowGame sets the seed and the
 * options, begins the fight, waits for the banner and then runs the Play of the subclass. Two
 * routines go on beside it: Follow turns the view towards the part in aimedAt, and GiveUp ends the
 * run when it takes too long. Play steers through AimAt and Shoot and takes its pictures through
 * Film, which puts the stored picture back for one frame at a time.
 */
namespace Journeys;

using GameState = GameStateManager.GameState;

/// <summary>A moment of a real fight, played with the keyboard by somebody who never misses, and the pictures that lead up to it.</summary>
public abstract class MomentSheet : GameSheet
{
    private const float Patience = 200;

    /// <summary>With these the fight has no hints for a newcomer.</summary>
    private static readonly string[] Learned = ["KnowsBow", "KnowsCrossbow", "KnowsSkillArrows"];

    private IPicture? picture;
    private HitPoint? aimedAt;

    public sealed override bool IsStepped => true;

    protected virtual OfflineProxyBattleLoader Fight => new() { StageId = 4 };
    protected virtual bool IsLeftHanded => false;
    protected virtual bool IsNewcomer => false;

    protected static TheLocalBow.SkillState? Bow => (PlayerManager.I.RepPlayer as TheLocalBow)?.GetCurState();
    protected static bool IsReady => Bow == TheLocalBow.SkillState.IDLE || PlayerManager.I.RepPlayer is TheLocalCrossbow { CanFire: true };
    protected static bool IsFighting => GameStateManager.I.NowState == GameState.BATTLE;

    /// <summary>
    /// Null while the crosshairs are on no enemy, so the comparison in Shoot fails and the arrow is
    /// held back.
    /// </summary>
    private static HitPoint? Covered =>
        CrosshairsPosition.I.IsEnemyTargeted
            ? PlayerManager.I.AnyEnemy!.Creature!.ContainCollider(CrosshairsPosition.I.LastRaycastHit.Collider)?.partType : null;

    protected sealed override IEnumerator ShowGame()
    {
        // Frames that nobody looks at are not drawn.
        (picture, World.Current.Picture) = (World.Current.Picture, null);
        GameManager.I.StartRoutine(GiveUp());
        try
        {
            // The same seed for each run, so that what is drawn from this generator repeats.
            BRRandom.Random.Srand(7);
            OptionInfo.I.LeftHandMode = IsLeftHanded ? 1 : 0;
            // Both cases write, so what an earlier run left in the preferences does not matter.
            foreach (var lesson in Learned)
                if (IsNewcomer) Preferences.Delete(lesson);
                else Preferences.Set(lesson, 1);
            Fight.Begin();
            yield return Opening();
            yield return Wait.Until(() => UIManager.I.GetScene<BattleSceneUI>() is var root && root && root.ReadyFightUI is var banner
                && banner && banner.ReadyFx.InScene);
            // Follow ends for good once it finds no player, so it may only start when the fight's
            // screen is there.
            GameManager.I.StartRoutine(Follow());
            yield return Play();
        }
        finally
        {
            World.Current.Picture = picture;
        }
    }

    /// <summary>From the start button on.</summary>
    protected virtual IEnumerator Opening()
    {
        yield break;
    }

    /// <summary>From the first frame of the banner "Ready".</summary>
    protected abstract IEnumerator Play();

    /// <summary>A picture at each of these seconds from now.</summary>
    protected IEnumerator Film(params float[] moments)
    {
        // All moments count from this one start and must rise: Film(0.2f, 0.6f) takes its second
        // picture 0.4 s after the first. A moment already past is taken at once.
        var begin = Clock.RealNow;
        foreach (var moment in moments)
        {
            yield return Wait.Until(() => Clock.RealNow - begin >= moment - 0.01f);
            World.Current.Picture = picture;
            yield return Wait.FrameEnd;
            Snap();
            World.Current.Picture = null;
        }
    }

    /// <summary>A picture every so many seconds.</summary>
    protected IEnumerator FilmWhile(Func<bool> goesOn, float step)
    {
        yield return Film(0.1f);
        while (goesOn()) yield return Film(step);
    }

    protected IEnumerator AimAt(HitPoint part)
    {
        aimedAt = part;
        // Outside the battle there is no weapon to wait for, only the banner to go. The aim stays
        // set afterwards, so Follow keeps to this part until another is named.
        yield return Wait.Until(() => IsFighting ? IsReady : !BattleUIManager.BaseScene.ReadyFightUI);
    }

    /// <summary>Ends when the string is let go, fully drawn.</summary>
    protected IEnumerator Shoot(HitPoint part)
    {
        yield return AimAt(part);
        Hold(Key.Space, true);
        // Needs a bow: with another weapon Bow is null and never becomes MAX_ZOOM. Each wait in
        // here also ends with the fight, so a script is not left hanging after the last blow.
        yield return Wait.Until(() => !IsFighting || Bow == TheLocalBow.SkillState.MAX_ZOOM);
        yield return Wait.Seconds(0.3f);
        yield return Wait.Until(() => !IsFighting || Covered == part);
        Hold(Key.Space, false);
        yield return Wait.Until(() => !IsFighting || Bow != TheLocalBow.SkillState.MAX_ZOOM);
    }

    /// <summary>With whatever weapon, until the fight is over.</summary>
    protected IEnumerator KeepShooting(HitPoint part)
    {
        while (IsFighting)
        {
            yield return AimAt(part);
            // Without a bow there is no draw to wait for, so a tap is enough.
            yield return Bow is null ? Tap(Key.Space) : Shoot(part);
            yield return Wait.Until(() => !IsFighting || IsReady);
        }
    }

    protected static Wait NumberOf<T>() where T : Component =>
        Wait.Until(() => DamageUIRoot.I.Below<T>() is var panel && panel && panel.Below<FightNumber>());

    private IEnumerator GiveUp()
    {
        yield return Wait.RealSeconds(Patience);
        EngineLog.Write(LogKind.Error, $"The moment did not come within {Patience} s of the game's time");
        World.Current.Picture = picture;
        Window.Quit();
    }

    private IEnumerator Follow()
    {
        while (PlayerManager.I.RepPlayer is not null)
        {
            yield return Wait.FrameEnd;
            if (!IsFighting || aimedAt is not { } part || PlayerManager.I.AnyEnemy?.Creature is not { } body) continue;
            if (body.FindColliderByHitpoint(part).Find(open => open.IsOn && open.Owner.InScene) is not { } zone) continue;
            var seen = MainCamera.I.camera.Transform.ToLocal(zone.Bounds.Centre);
            // Adds 0.8 of the angle between the line of sight and the part, in degrees. A part 10
            // degrees to the right adds 8, and the next rounds close the rest while it moves.
            AimSpace.I.BaseAngle += new Vec2(-MathF.Atan2(seen.Y, seen.Z), MathF.Atan2(seen.X, seen.Z)) * float.RadiansToDegrees(0.8f);
            yield return null;
        }
    }
}
