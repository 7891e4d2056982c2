namespace Journeys;

/// <summary>The land of a stage as its rider sees it, with whoever he meets there.</summary>
public abstract class MapSheet(int stage) : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = stage };

    protected override IEnumerator Play()
    {
        yield return Wait.Until(() => IsFighting);
        yield return AimAt(HitPoint.Head);
        yield return Wait.Seconds(2);
    }
}

public sealed class CrossingSheet() : MapSheet(10);
public sealed class PinesSheet() : MapSheet(11);
public sealed class HutsSheet() : MapSheet(13);
public sealed class CliffSheet() : MapSheet(14);
public sealed class MarshSheet() : MapSheet(15);
public sealed class SpringSheet() : MapSheet(17);
public sealed class LanternsSheet() : MapSheet(18);
public sealed class GateSheet() : MapSheet(19);
public sealed class DenSheet() : MapSheet(20);
public sealed class PracticeSheet() : MapSheet(81);
