namespace Game.Lobby;

/// <summary>Shows the opponent opposite the player before they fight.</summary>
public abstract class MatchUpState(Component host, SceneStateId? fallback) : SceneState(host, fallback)
{
    private const int VictoryPoses = 3;

    private readonly List<(Transform Figure, Vec3 Scale)> mirrored = [];

    public static void EnableSaddleAnimation(VehicleModel? mount, bool enable) =>
        mount?.SkeletalSceneObject.OrNull()?.Require<PlayerSaddle>().Enable = enable;

    /// <param name="build">Answers his mount.</param>
    protected void Confront(vt_Player opponent, int arenaPoint, Func<VehicleModel> build, Action<VehicleModel> show)
    {
        var room = Cache.Room;
        (room.HumanEnemyPlayerTable, room.PvpEnemyArenaPoint) = (opponent, arenaPoint);
        room.randAnimContType = AnimationControllerType.CUT_SCENE_PVP_WIN_RAND1 + DrawVictoryPose(VictoryPoses);

        ResetReverseTransform();
        ModelManager.I.UnloadArrows();
        var mount = build();
        show(mount);
        EnableSaddleAnimation(mount, false);
        SetReverseTransform(mount);
    }

    protected virtual int DrawVictoryPose(int count) => BRRandom.Random.Range(0, count);

    /// <summary>Both are in the saddle and as large as life again when their battle takes them over.</summary>
    protected void LeaveStage()
    {
        var models = ModelManager.I;
        if (models.HumanEnemySkeletalModel is { } enemy) MainStorage.EnemyVehicleModel?.Link(enemy);
        if (models.MyCharacter is { } mine) models.MyVechicle?.Link(mine);
        ResetReverseTransform();
        AnteroomAndMatchingLogic.ShowCleanupMatchingView();
    }

    protected override void OnDirectExit()
    {
        base.OnDirectExit();
        ResetReverseTransform();
    }

    protected void ResetReverseTransform()
    {
        foreach (var (figure, scale) in mirrored)
            if (figure) figure.LocalScale = scale;
        mirrored.Clear();
    }

    protected static void TellOfNetwork(Action? then, SYSTEM_MESSAGE news = SYSTEM_MESSAGE.Battle_NetworkError)
    {
        if (!SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalSystemMassage(news), then)) then?.Invoke();
    }

    /// <summary>The message may be closed by any button, or by none that answers.</summary>
    protected static IEnumerator Tell(Exception failure, Action then)
    {
        RpcExceptionHandling.ShowCommonPopup(failure);
        yield return Wait.Until(static () => !UIManager.BaseScene!.IsAsking());
        then();
    }

    /// <summary>He is the player's mirror image; the rider in the saddle turns with his mount.</summary>
    private void SetReverseTransform(VehicleModel mount)
    {
        var figure = mount.SkeletalSceneObject.Transform;
        mirrored.Add((figure, figure.LocalScale));
        figure.LocalScale = figure.LocalScale with { X = -figure.LocalScale.X };
    }
}
