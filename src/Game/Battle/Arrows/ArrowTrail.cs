namespace Game.Battle;

/// <summary>The line behind an arrow. Its points count from the player's place on the battlefield.</summary>
public sealed class ArrowTrail : Component
{
    public int MaxTrailPointCount = 12;

    private readonly List<Vec3> smoothed = [];
    private Line lineRdr;
    private Vec3 tempPrevPos;

    public bool IsActive { get; private set; }

    public void Init()
    {
        lineRdr = this.Require<Line>();
        ClearPath();
    }

    public void Activate(bool isActive)
    {
        if (!lineRdr) return;
        lineRdr.IsOn = IsActive = isActive;
        ClearPath();
    }

    public void ClearPath()
    {
        lineRdr.Points.Clear();
        tempPrevPos = Vec3.Zero;
    }

    public void SetWidth(float start, float end) => (lineRdr.StartWidth, lineRdr.EndWidth) = (start, end);

    public void AddPathPoint(Vec3 point)
    {
        if (ArrowSettings.I.HalfBackTracking)
        {
            var previous = tempPrevPos;
            tempPrevPos = point;
            if (previous == Vec3.Zero) return;
            point = (previous + point) * 0.5f;
        }
        var points = lineRdr.Points;
        points.Add(point);
        if (points.Count > MaxTrailPointCount) points.RemoveAt(0);
        if (ArrowSettings.I.RepositionOutlier) RepositionOutliers(points);
    }

    /// <summary>After the flight.</summary>
    /// <param name="deleteAllAtOnce">Else the oldest point goes with each frame.</param>
    public IEnumerator DisappearInOrder(bool deleteAllAtOnce, Action onGone)
    {
        if (deleteAllAtOnce) lineRdr.Points.Clear();
        while (lineRdr.Points.Count > 0)
        {
            lineRdr.Points.RemoveAt(0);
            yield return null;
        }
        onGone();
    }

    /// <summary>Every inner point goes between its neighbours, as they were before this step.</summary>
    private void RepositionOutliers(List<Vec3> points)
    {
        smoothed.Clear();
        for (var i = 1; i < points.Count - 1; i++) smoothed.Add((points[i - 1] + points[i + 1]) * 0.5f);
        for (var i = 0; i < smoothed.Count; i++) points[i + 1] = smoothed[i];
    }
}
