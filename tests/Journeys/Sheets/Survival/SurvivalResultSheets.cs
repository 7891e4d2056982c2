namespace Journeys;

/// <summary>The end of a fight, and what the player does about it.</summary>
public abstract class SurvivalResultSheet : SurvivalRunSheet
{
    public override Type[] Shows => [typeof(SurvivalResultForm)];

    protected static SurvivalResultForm Result => Scenes.First<SurvivalResultForm>()!;

    protected sealed override IEnumerator Watch()
    {
        yield return Fight();
        yield return Unseen(Wait.Seconds(6));
        (Cache.Room.Me!.Status!.health, Cache.Room.Me.Status.shield) = (1900, 120);
        yield return End();
        yield return Unseen(Wait.Until(static () => Result));
        yield return Unseen(Wait.Seconds(1.5f));
        yield return Choose();
    }

    protected abstract IEnumerator End();

    protected virtual IEnumerator Choose()
    {
        yield break;
    }

    protected static IEnumerator Take(int card)
    {
        Result.AllBelow<SurvivalResultListItem>().ElementAt(card).OnClick();
        yield return Unseen(Wait.Seconds(0.5f));
    }

    /// <summary>Of those whom he has not met.</summary>
    protected static void LeaveOnly(int others)
    {
        while (Run.Others.Count > others + 1) Run.Fall(Run.Others.First(other => other != Run.His.Member), Run.Others[^1]);
    }
}

/// <summary>He looks at the loot, and chooses a piece.</summary>
public sealed class SurvivalWonSheet : SurvivalResultSheet
{
    protected override IEnumerator End()
    {
        Run.His.Leave();
        yield break;
    }

    protected override IEnumerator Choose()
    {
        yield return Seen(0.1f);
        yield return Take(1);
        Result.AllBelow<SurvivalChangeListItem>().ElementAt(1).OnClick();
        yield return Unseen(Wait.Seconds(0.3f));
    }
}

/// <summary>The other has fled, and can be followed.</summary>
public sealed class SurvivalOtherFledSheet : SurvivalResultSheet
{
    protected override IEnumerator End()
    {
        Run.Flee(Run.His);
        yield break;
    }

    protected override IEnumerator Choose() => Take(1);
}

public sealed class SurvivalFledSheet : SurvivalResultSheet
{
    protected override IEnumerator End() => Unseen(Tap(Key.F));
}

public sealed class SurvivalNoWinnerSheet : SurvivalResultSheet
{
    protected override IEnumerator End()
    {
        Run.TimeLimit = Run.Fought;
        yield break;
    }
}

/// <summary>Out on the tenth place; the ranking has opened by itself.</summary>
public sealed class SurvivalLostSheet : SurvivalResultSheet
{
    public override Type[] Shows => [typeof(SurvivalResultForm), typeof(SurvivalRankPopup)];

    protected override IEnumerator End()
    {
        Run.Mine.SetStrength(1);
        Run.His.Shoot();
        yield break;
    }

    protected override IEnumerator Choose()
    {
        yield return Seen(0.1f);
        yield return Unseen(Wait.Seconds(2));
    }
}

/// <summary>The run's own time has ended, with three left.</summary>
public sealed class SurvivalRunOverSheet : SurvivalResultSheet
{
    protected override IEnumerator End()
    {
        LeaveOnly(1);
        Run.CallOff();
        yield break;
    }
}

/// <summary>The last one in the saddle.</summary>
public sealed class SurvivalLastRiderSheet : SurvivalResultSheet
{
    protected override IEnumerator End()
    {
        LeaveOnly(0);
        Run.His.Leave();
        yield break;
    }
}
