namespace Game.Battle;

/// <summary>
/// Carries what hangs on it along the map's way, in the time that the map's row gives. On a map without a way it stands still.
/// </summary>
public sealed class SplineController : Component
{
    public eOrientationMode OrientationMode;
    public eWrapMode WrapMode;
    /// <summary>It sets out by itself; the last mark leads back to the first; the marks are not shown.</summary>
    public bool AutoStart = true, AutoClose = true, HideOnExecute = true;
    /// <summary>Seconds of the way that are behind it when it sets out.</summary>
    public float BeginTime;

    /// <summary>The marks, in the order in which they are passed.</summary>
    private Transform[] mTransforms = [];

    /// <summary>It looks as the marks do, or ahead.</summary>
    public enum eOrientationMode { NODE, TANGENT }

    public SceneObject? SplineRoot { get; private set; }
    /// <summary>Seconds for a whole round.</summary>
    public float Duration { get; private set; }
    /// <summary>It begins anew with the next frame.</summary>
    public bool Restart { get; set; }
    public SplineInterpolator splineInterpolator => this.GetOrAdd<SplineInterpolator>();

    /// <summary>In the order of their names.</summary>
    public Transform[] GetTransforms() => SplineRoot
        ? [.. SplineRoot.AllBelow<Transform>(true).Where(mark => mark.Owner != SplineRoot)
            .OrderBy(mark => mark.Owner.Name, StringComparer.Ordinal)]
        : [];

    public void FollowSpline()
    {
        if (mTransforms.Length == 0) return;
        SetupSplineInterpolator(splineInterpolator, mTransforms);
        splineInterpolator.StartInterpolation(null, true, WrapMode, BeginTime);
    }

    protected override void OnStarted()
    {
        if (!MapEngine.ExistInstance() || MapEngine.I.Path is var path && !path || l_Map.Find(Cache.Room.mapId) is not { } map) return;
        SplineRoot = path.Owner;
        Duration = Cache.Room.MyMatchType is MatchType.PvPLeague or MatchType.Survival ? map.PVPDuration : map.PVEDuration;
        RefreshPath(map.StartPointCount, Cache.Room.BattleStartPositionIndex);
        if (HideOnExecute) SplineRoot.IsActive = false;
        if (AutoStart) FollowSpline();
    }

    protected override void OnFrame()
    {
        if (Restart) FollowSpline();
        Restart = false;
    }

    /// <summary>The starting places are spread evenly over the marks. A number beyond them comes round again.</summary>
    private void RefreshPath(int startCount, int startIndex)
    {
        var marks = GetTransforms();
        var passed = startCount < 1 ? 0 : marks.Length / (startCount + 1) * startIndex;
        var first = passed < 1 ? 0 : (passed + 1) % marks.Length;
        mTransforms = [.. marks[first..], .. marks[..first]];
    }

    /// <summary>A longer stretch gets more of the time.</summary>
    private void SetupSplineInterpolator(SplineInterpolator interpolator, Transform[] marks)
    {
        interpolator.Reset();
        var lengths = marks.Select((mark, i) => Vec3.Distance(mark.Position, marks[(i + 1) % marks.Length].Position)).ToArray();
        var (time, secondsAPace) = (0f, Duration / lengths.Sum());
        for (var i = 0; i < marks.Length; i++)
        {
            interpolator.AddPoint(marks[i].Position, HeadingAt(marks, i), time, new(0, 1));
            time += lengths[i] * secondsAPace;
        }
        if (AutoClose) interpolator.SetAutoCloseMode(time);
    }

    /// <summary>
    /// Ahead is where the curve leads, from the mark before to the next: looking straight at the next, a rider would drift in every bend.
    /// </summary>
    private Quat HeadingAt(Transform[] marks, int index)
    {
        if (OrientationMode == eOrientationMode.NODE) return marks[index].Rotation;
        return Quat.Look(At(index + 1) - At(index - 1), marks[index].Up);

        Vec3 At(int i) => marks[AutoClose ? (i + marks.Length) % marks.Length : Math.Clamp(i, 0, marks.Length - 1)].Position;
    }
}
