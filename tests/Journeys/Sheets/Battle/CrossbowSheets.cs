namespace Journeys;

/// <summary>A whole magazine: the aim, the first shot and what follows it, the last shot and the reload.</summary>
public abstract class MagazineSheet(int weaponId) : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 4, OverrideMyWeapon = weaponId };

    /// <summary>Seconds after a shot that leaves bolts in the magazine, and after the one that empties it.</summary>
    protected abstract (float[] Between, float[] Reload) Moments { get; }

    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        yield return Wait.Seconds(0.4f);
        yield return Film(0);
        for (var left = Cache.Room.arrowCount; left > 0; left--)
        {
            yield return AimAt(HitPoint.Body);
            Hold(Key.Space, true);
            yield return Wait.Until(() => !IsReady);
            Hold(Key.Space, false);
            if (left == 1) yield return Film(Moments.Reload);
            else if (left == Cache.Room.arrowMaxMagazine) yield return Film(Moments.Between);
        }
    }
}

public sealed class CrossbowSheet() : MagazineSheet(21057)
{
    protected override (float[], float[]) Moments => ([], [0.05f, 0.2f, 0.55f, 0.8f, 1, 1.45f, 1.62f, 2.2f]);
}

public sealed class RepeaterSheet() : MagazineSheet(21078)
{
    protected override (float[], float[]) Moments => ([0.05f, 0.3f, 0.5f], [0.4f, 0.6f, 1, 1.5f, 1.9f]);
}

public sealed class HandCrossbowsSheet() : MagazineSheet(21099)
{
    protected override (float[], float[]) Moments => ([0.05f, 0.2f, 0.4f], [0.05f, 0.3f, 0.7f, 1.25f, 1.7f]);
}

/// <summary>A left-handed beginner with a repeater: his hints, a fire bolt on the pad, and its hit.</summary>
public sealed class LeftTriggerSheet : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { OverrideMyWeapon = 21076 };
    protected override bool IsLeftHanded => true;

    protected override IEnumerator Play()
    {
        yield return Film(0.6f, 1.6f);
        yield return Wait.Until(() => IsFighting);
        yield return AimAt(HitPoint.Body);
        yield return Tap(Key.D1);
        yield return Film(0.4f);
        yield return Tap(Key.Space);
        yield return Film(0.2f);
    }
}
