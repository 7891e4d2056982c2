namespace Engine;

/// <summary>
/// Inverse kinematics: bends the two bones above a foot so that it stands on a goal and lies as that does, wherever the body has moved. The
/// knee keeps the side to which the pose has bent it; a goal out of reach stretches the leg.
/// </summary>
internal sealed class Standing(Transform foot, Transform goal) : ClipTarget
{
    private float share;

    public override float Value
    {
        get => share;
        set
        {
            share = value;
            if (share > 0 && foot && goal && foot.Parent is { Parent: { } hip } knee) Bend(hip, knee);
        }
    }

    private void Bend(Transform hip, Transform knee)
    {
        var top = hip.Position;
        Vec3 thigh = knee.Position - top, leg = foot.Position - top, wanted = Vec3.Lerp(foot.Position, goal.Position, share) - top;
        float upper = thigh.Length, lower = (leg - thigh).Length;
        float reach = Math.Min(Math.Max(wanted.Length, MathF.Abs(upper - lower) + 0.001f), upper + lower);
        float down = (upper * upper - lower * lower + reach * reach) / (2 * reach);
        var way = wanted.Normalised;
        var outwards = Vec3.Cross(Vec3.Cross(leg, thigh), way).Normalised;
        var bent = way * down + outwards * MathF.Sqrt(Math.Max(0, upper * upper - down * down));
        hip.Rotation = Quat.Between(thigh, bent) * hip.Rotation;
        knee.Rotation = Quat.Between(foot.Position - knee.Position, top + way * reach - knee.Position) * knee.Rotation;
        foot.Rotation = Quat.Slerp(foot.Rotation, goal.Rotation, share);
    }
}
