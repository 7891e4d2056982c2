namespace Game.Battle;

/// <summary>Moves its object along a smooth curve through points, each passed at its time. The object turns, but never tilts.</summary>
public sealed class SplineInterpolator : Component
{
    private const float SearchStep = 0.01f;

    /// <summary>Once it has started, the first and the last only shape the ends.</summary>
    private readonly List<SplineNode> mNodes = [];
    private eEndPointsMode mEndPointsMode;
    private SplineState mState = SplineState.Reset, m_stateBackup = SplineState.Reset;
    private Action? mOnEndCallback;
    private float mCurrentTime;
    private bool mRotations;

    /// <summary>1 passes each point at its time, less comes later.</summary>
    public float Pace { get; set; } = 1;

    private enum SplineState { Once, Loop, Stopped, Reset }
    private enum eEndPointsMode { AUTO, AUTOCLOSED, EXPLICIT }

    private readonly record struct SplineNode(Vec3 Point, Quat Rot, float Time, Vec2 EaseIO);

    public void Reset()
    {
        mNodes.Clear();
        (mState, mEndPointsMode) = (SplineState.Reset, eEndPointsMode.AUTO);
    }

    /// <param name="easeInOut">Shares of the next stretch: until where it speeds up, from where it slows. 0 and 1: an even pace.</param>
    /// <exception cref="InvalidOperationException">It has started and was not reset; the same holds for those below.</exception>
    public void AddPoint(Vec3 position, Quat rotation, float timeInSeconds, Vec2 easeInOut)
    {
        RequireReset("Cannot add points after start");
        mNodes.Add(new(position, rotation, timeInSeconds, easeInOut));
    }

    /// <summary>After the last point: the way leads back to the first, and arrives there at this time.</summary>
    public void SetAutoCloseMode(float joiningPointTime)
    {
        RequireReset("Cannot change mode after start");
        if (mNodes.Count < 2) throw TooFewPoints();
        mEndPointsMode = eEndPointsMode.AUTOCLOSED;
        var (first, second, last) = (mNodes[0], mNodes[1], mNodes[^1]);
        mNodes.AddRange(first with { Time = joiningPointTime }, second);
        mNodes.Insert(0, last);
    }

    /// <summary>The first and the last point are not passed: they give the directions at the ends.</summary>
    public void SetExplicitMode()
    {
        RequireReset("Cannot change mode after start");
        mEndPointsMode = eEndPointsMode.EXPLICIT;
    }

    public void StartInterpolation(Action? endCallback, bool rotations, eWrapMode mode, float beginTime)
    {
        RequireReset("First reset, add points and then call here");
        SetInput();
        (mOnEndCallback, mRotations, mCurrentTime) = (endCallback, rotations, beginTime);
        mState = mode == eWrapMode.LOOP ? SplineState.Loop : SplineState.Once;
        Place();
    }

    public void Pause()
    {
        if (mState != SplineState.Stopped) m_stateBackup = mState;
        mState = SplineState.Stopped;
    }

    public void Resume()
    {
        if (mState == SplineState.Stopped) mState = m_stateBackup;
    }

    /// <summary>Leaps, so that it will pass this place of the curve in so many seconds.</summary>
    public void PassIn(float seconds, Vec3 place)
    {
        if (mState == SplineState.Reset) return;
        var end = mNodes[^2].Time;
        var steps = Enumerable.Range(0, (int)(end / SearchStep));
        var passing = steps.MinBy(step => Vec3.Distance(GetHermiteAtTime(step * SearchStep), place)) * SearchStep;
        mCurrentTime = Maths.Repeat(passing - seconds, end);
        Place();
    }

    public Vec3 GetHermiteAtTime(float time)
    {
        var (segment, t) = Locate(time);
        return GetHermiteInternal(segment, t);
    }

    /// <param name="segment">The node at which the stretch begins, from 1.</param>
    public Vec3 GetHermiteInternal(int segment, float t)
    {
        var (from, to) = (mNodes[segment].Point, mNodes[segment + 1].Point);
        var (leave, arrive) = ((to - mNodes[segment - 1].Point) / 2, (mNodes[segment + 2].Point - from) / 2);
        float t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * from + (3 * t2 - 2 * t3) * to + (t3 - 2 * t2 + t) * leave + (t3 - t2) * arrive;
    }

    public Quat GetSquad(int segment, float t)
    {
        var (from, to) = (mNodes[segment].Rot, mNodes[segment + 1].Rot);
        return MathUtils.GetQuatSquad(t, from, to,
            MathUtils.GetSquadIntermediate(mNodes[segment - 1].Rot, from, to),
            MathUtils.GetSquadIntermediate(from, to, mNodes[segment + 2].Rot));
    }

    protected override void OnFrame()
    {
        if (mState is SplineState.Stopped or SplineState.Reset) return;
        var end = mNodes[^2].Time;
        mCurrentTime += Clock.FrameTime * Pace;
        if (mState == SplineState.Loop) mCurrentTime %= end;
        Place();
        if (mCurrentTime < end) return;
        mState = m_stateBackup = SplineState.Stopped;
        mOnEndCallback?.Invoke();
    }

    private void Place()
    {
        var (segment, t) = Locate(mCurrentTime);
        Transform.Position = GetHermiteInternal(segment, t);
        if (mRotations) Transform.Euler = new(0, GetSquad(segment, t).Euler.Y, 0);
    }

    private (int Segment, float Share) Locate(float time)
    {
        var segment = 1;
        while (segment < mNodes.Count - 3 && time >= mNodes[segment + 1].Time) segment++;
        var (from, to) = (mNodes[segment], mNodes[segment + 1]);
        var share = to.Time > from.Time ? Maths.Clamp01((time - from.Time) / (to.Time - from.Time)) : 1;
        return (segment, from.EaseIO.X == 0 ? share : MathUtils.Ease(share, from.EaseIO.X, from.EaseIO.Y));
    }

    /// <summary>Each rotation gets the sign that leads to it the short way.</summary>
    private void SetInput()
    {
        if (mNodes.Count < (mEndPointsMode == eEndPointsMode.EXPLICIT ? 4 : 2)) throw TooFewPoints();
        for (var i = 1; i < mNodes.Count; i++)
            if (Quat.Dot(mNodes[i].Rot, mNodes[i - 1].Rot) < 0) mNodes[i] = mNodes[i] with { Rot = MathUtils.Scaled(mNodes[i].Rot, -1) };
        if (mEndPointsMode != eEndPointsMode.AUTO) return;
        mNodes.Insert(0, mNodes[0]);
        mNodes.Add(mNodes[^1]);
    }

    private void RequireReset(string complaint)
    {
        if (mState != SplineState.Reset) throw new InvalidOperationException(complaint);
    }

    private static InvalidOperationException TooFewPoints() => new("Invalid number of points");
}

public enum eWrapMode { ONCE, LOOP }
