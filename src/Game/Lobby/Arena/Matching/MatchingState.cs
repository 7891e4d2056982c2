namespace Game.Lobby;

/// <summary>A state whose work cannot go on.</summary>
public sealed class BattleSceneStateControllerException(string message, Exception? inner = null) : Exception(message, inner);

/// <summary>Hears the lobby's three notices of a match, and shows the opponent opposite the player until their battle begins.</summary>
public abstract class MatchingState(Component host, SceneStateId fallback) : SceneState(host, fallback)
{
    /// <summary>Seconds of real time for which only his outline is seen.</summary>
    private const float Suspense = 1;
    private const int VictoryPoses = 3;

    private readonly List<(Transform Figure, Vec3 Scale)> mirrored = [];
    private PvPMatchNotiRpcProcessor? heard;
    private StepRoutine? matchCo;

    /// <summary>The kind of the player's own weapon.</summary>
    protected virtual ItemSubCategory WeaponLookup => (ItemSubCategory)Cache.Me.WeaponLookup!.SubCategory;

    public static void EnableSaddleAnimation(VehicleModel? mount, bool enable) =>
        mount?.SkeletalSceneObject.OrNull()?.Require<PlayerSaddle>().Enable = enable;

    protected abstract void OnMatchStart(GameRoomConnectionInfo connectionInfo);

    protected virtual void OnMatchComplete(List<MatchUserInfo> users)
    {
        var opponent = ChooseOpponent(users) ?? throw new BattleSceneStateControllerException("Invalid MatchUserInfo");
        AnteroomAndMatchingLogic.ShowMatchedPaper(opponent);
        MainStorage.PVPMatchingRoomForm.OrNull()?.DisableCancelButton();
        host.StopRoutine(matchCo);
        matchCo = Run(MatchDirectWait(opponent));
    }

    protected virtual void OnMatchLeave(long accountId)
    {
        host.StopRoutine(matchCo);
        ResetReverseTransform();
        ModelManager.I.UnloadArrows();
        ModelManagerUtil.FreeModel(accountId);
    }

    protected virtual MatchUserInfo? ChooseOpponent(List<MatchUserInfo> users) => users.Find(static user => !IsMe(user));

    /// <summary>Answers his mount.</summary>
    protected virtual VehicleModel BuildOpponent(MatchUserInfo opponent) => ModelManagerUtil.CreateAndAddMatchedUserModel(opponent);

    protected virtual int DrawVictoryPose(int count) => BRRandom.Random.Range(0, count);

    /// <summary>The opponent has been shown.</summary>
    protected virtual void endMatchDirectWait() { }

    protected static bool IsMe(MatchUserInfo user) => user.player?.AccountId == Cache.Me.Account.AccountId;

    /// <summary>Twice is as once.</summary>
    protected void setRpcEvent(bool isOn)
    {
        heard?.OnPvPMatchStartNoti -= HearStart;
        heard?.OnPvPMatchCompleteNoti -= HearComplete;
        heard?.OnPvPMatchLeaveNoti -= HearLeave;
        heard = isOn ? Rpc.I.pvPMatchNotiRpcProcessor : null;
        heard?.OnPvPMatchStartNoti += HearStart;
        heard?.OnPvPMatchCompleteNoti += HearComplete;
        heard?.OnPvPMatchLeaveNoti += HearLeave;
    }

    protected override void OnDirectExit()
    {
        base.OnDirectExit();
        setRpcEvent(false);
        ResetReverseTransform();
    }

    protected void ResetReverseTransform()
    {
        foreach (var (figure, scale) in mirrored)
            if (figure) figure.LocalScale = scale;
        mirrored.Clear();
    }

    private void HearStart(GameRoomConnectionInfo connectionInfo) => Barrier.Do(() => OnMatchStart(connectionInfo));
    private void HearComplete(List<MatchUserInfo> users, List<PvpCountryAffair> _) => Barrier.Do(() => OnMatchComplete(users));
    private void HearLeave(long accountId) => Barrier.Do(() => OnMatchLeave(accountId));

    private IEnumerator MatchDirectWait(MatchUserInfo opponent)
    {
        yield return Wait.RealSeconds(Suspense);
        if (MainStorage.PVPMatchingRoomForm is var screen && !screen) yield break;
        screen.FindEnemy(opponent);
        var room = Cache.Room;
        (room.HumanEnemyPlayerTable, room.PvpEnemyArenaPoint) = (opponent.player, opponent.arenaPoint);
        room.randAnimContType = AnimationControllerType.CUT_SCENE_PVP_WIN_RAND1 + DrawVictoryPose(VictoryPoses);

        ResetReverseTransform();
        ModelManager.I.UnloadArrows();
        var mount = BuildOpponent(opponent);
        AnteroomAndMatchingLogic.ShowMatchedView(opponent, mount, WeaponLookup);
        EnableSaddleAnimation(mount, false);
        SetReverseTransform(mount);
        endMatchDirectWait();
    }

    /// <summary>He is the player's mirror image; the rider in the saddle turns with his mount.</summary>
    private void SetReverseTransform(VehicleModel mount)
    {
        var figure = mount.SkeletalSceneObject.Transform;
        mirrored.Add((figure, figure.LocalScale));
        figure.LocalScale = figure.LocalScale with { X = -figure.LocalScale.X };
    }
}
