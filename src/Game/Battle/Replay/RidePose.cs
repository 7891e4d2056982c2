namespace Game.Battle;

/// <summary>What no notice tells of a frame: where the player looked, how far the ride had come, and where the opponent rode.</summary>
public struct RidePose
{
    public Vec3 EyePosition, PathPosition;
    public Quat EyeRotation, PathRotation;
    public float FieldOfView, EnemyAngle, EnemyDistance, EnemySpeed;
    public bool HasPath;

    private static EnemyMove? Opponent => BattleField.I.EnemyMove;

    public static RidePose Capture()
    {
        var eyes = MainCamera.I.camera;
        var pose = new RidePose
        {
            EyePosition = eyes.Transform.LocalPosition, EyeRotation = eyes.Transform.LocalRotation, FieldOfView = eyes.FieldOfView,
        };
        if (BattleField.I.pathController is var path && path)
            (pose.HasPath, pose.PathPosition, pose.PathRotation) = (true, path.Transform.Position, path.Transform.Rotation);
        if (Opponent is var move && move)
            (pose.EnemyAngle, pose.EnemyDistance, pose.EnemySpeed) = (move.RelativeAngle, move.AwayDistance, move.CurrentMoveSpeed);
        return pose;
    }

    public static RidePose Between(in RidePose from, in RidePose to, float share) => to with
    {
        EyePosition = Vec3.Lerp(from.EyePosition, to.EyePosition, share),
        EyeRotation = Quat.Slerp(from.EyeRotation, to.EyeRotation, share),
        FieldOfView = Maths.Lerp(from.FieldOfView, to.FieldOfView, share),
        EnemyAngle = Maths.Lerp(from.EnemyAngle, to.EnemyAngle, share),
        EnemyDistance = Maths.Lerp(from.EnemyDistance, to.EnemyDistance, share),
    };

    /// <summary>The path rides by itself, from where <see cref="ReplayPlayer.RideUp"/> has put it.</summary>
    public readonly void Show()
    {
        var eyes = MainCamera.I.camera;
        (eyes.Transform.LocalPosition, eyes.Transform.LocalRotation, eyes.FieldOfView) = (EyePosition, EyeRotation, FieldOfView);
        Opponent.OrNull()?.PlaceAt(EnemyAngle, EnemyDistance, EnemySpeed);
    }
}
