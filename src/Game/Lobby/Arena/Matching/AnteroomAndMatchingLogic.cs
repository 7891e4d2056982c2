namespace Game.Lobby;

/// <summary>A matching that can be called off from outside.</summary>
public interface IMatchCancel
{
    void OnMatchCancel();
}

/// <summary>What every matching shows, from its room's opening to the count-down, and the way back from it.</summary>
public static class AnteroomAndMatchingLogic
{
    private const PacketHolder._PACKET_TYPE_ Request = PacketHolder._PACKET_TYPE_.PVP_MATCH_START;

    /// <summary>The stage stands far below the lobby's land, and who waits for the battle far above it.</summary>
    private static readonly Vec3 StagePlace = new(0, -500, 0), OutOfSight = new(0, 1000, 0);

    private static IMatchCancel? pvpMatchingStateRef;

    public static bool IsRidingComplete => View.OrNull()?.IsRidingComplete == true;

    /// <summary>Also while a lost lobby is being looked for.</summary>
    public static bool IsMatchingAlreadyRequested => PacketHolder.I.isPacketSend(Request);

    /// <summary>Of the mode that is played: a survival has a stage of its own.</summary>
    private static ref MatchSceneView? View =>
        ref SurvivalUtil.bInnerBattle ? ref MainStorage.SurvivalAnteroomAndMatchingView : ref MainStorage.AnteroomAndMatchingView;

    public static void SetMatchRequestedFlag(bool isRequested) => PacketHolder.I.setPacketSend(Request, isRequested);

    public static void SetRefer(IMatchCancel? handler) => pvpMatchingStateRef = handler;

    /// <summary>Looks for an opponent of the player's rank. False while the last request is under way: nothing has changed then.</summary>
    public static bool StartArenaMatching()
    {
        if (IsMatchingAlreadyRequested) return false;
        Cache.Practice.ClearMatchInfo();
        Cache.Me.alreadyFixedMatching = false;
        return OpenMatchingRoom();
    }

    /// <summary>From anywhere in the lobby into a matching of the cached style. False when its screen cannot open.</summary>
    public static bool OpenMatchingRoom(SceneStateId state = SceneStateId.PvpMatching)
    {
        if (MainSceneManager.Instance is var lobby && !lobby) return false;
        if (UIManager.BaseScene!.ShowFormType(EFormType.PVPMatchingRoomForm, false) is not PVPMatchingRoomForm) return false;
        InitMatchUp();
        lobby.StateControl.ChangeState(state);
        return true;
    }

    /// <summary>Builds the stage, or sets the one that stands back to its beginning.</summary>
    public static void InitMatchUp()
    {
        LoadingViewerUtil.CloseLoadingViewer();
        PrepareView().SettingBackGround();
    }

    /// <param name="handler">Who hears of a cancel from now on.</param>
    public static void ShowStartMatchingView(IMatchCancel? handler)
    {
        SetRefer(handler);
        ShowStartMatchingView();
    }

    public static void ShowStartMatchingView()
    {
        UIManager.BaseScene!.UICamEnable(true);
        if (View is var view && !view) return;
        view.SetMatchMode();
        LobbyFacialAnimController.I.EnableBlink(false);
    }

    /// <param name="isOver">Nobody is looked for any more.</param>
    public static void ShowWaitMatchingView(bool isOver = false) => View.OrNull()?.MatchWaitView(isOver);

    public static void HideMatchPaper() => View.OrNull()?.HideMatchPaper();

    public static void ShowMatchedPaper(MatchUserInfo opponent) => View.OrNull()?.ShowMatchPaper(opponent.profile.BodyType);
    public static void ShowMatchedPaper(SurvivalUserData opponent) => View.OrNull()?.ShowMatchPaper(opponent.profile.BodyType);

    public static void ShowMatchedView(VehicleModel mount)
    {
        if (View is var view && !view) return;
        MainStorage.EnemyVehicleModel = mount;
        view.MatchUpView();
    }

    /// <summary>Three, two, one: five seconds of real time, or none without a room that could show them.</summary>
    public static IEnumerator ShowGotoBattleView(Action onEndCountDown)
    {
        if (View == null) PrepareView().MatchWaitView(false);
        if (MainStorage.PVPMatchingRoomForm)
        {
            for (var second = 3; second > 0; second--)
            {
                yield return Wait.RealSeconds(1);
                MainStorage.PVPMatchingRoomForm.OrNull()?.CountDown(second);
            }
            yield return Wait.RealSeconds(2);
        }
        onEndCountDown();
        pvpMatchingStateRef = null;
    }

    /// <summary>The stage gives way to the battle's loading screen.</summary>
    public static void ShowCleanupMatchingView()
    {
        if (View is var view && view)
        {
            view.SetReadyShopView();
            Detach(MainStorage.EnemyVehicleModel).OrNull()?.LocalPosition = OutOfSight;
            Detach(ModelManager.I.MyVechicle);
        }
        LoadingViewerUtil.CreateLoadingByType(
            SurvivalUtil.bInnerBattle ? LoadingViewer.E_TYPE.Survival : LoadingViewer.E_TYPE.Battle);
    }

    /// <summary>The lobby comes back at once; its server is told as soon as it can be reached.</summary>
    public static void MatchCancelRpcCall()
    {
        GameManager.I.StartRoutine(waitMatchCancelRpcCall());
        MatchCancel();
    }

    public static void MatchCancel()
    {
        pvpMatchingStateRef?.OnMatchCancel();
        pvpMatchingStateRef = null;
        Cache.Me.LockMatchInvite = false;
        if (UIManager.BaseScene is LobbySceneUI root) root.StartRoutine(ShowMainScreen(root));
        BGMPlayer.I.SetBGMTransition(TRANSITION.LOBBY);
        LobbyFacialAnimController.I.EnableBlink(true);
    }

    public static void DestroyView()
    {
        MainStorage.AnteroomAndMatchingView.OrNull()?.Dismantle();
        MainStorage.SurvivalAnteroomAndMatchingView.OrNull()?.Dismantle();
        MainStorage.AnteroomAndMatchingView = MainStorage.SurvivalAnteroomAndMatchingView = null;
    }

    private static MatchSceneView PrepareView()
    {
        var template = SurvivalUtil.bInnerBattle ? "SurvivalMatch" : "Match";
        var view = View = View.OrNull()
            ?? SceneObjectAllocator.AllocatePool(template, SystemResourcePath.ModelUIAssetBundle, null)!.Require<MatchSceneView>();
        view.Transform.LocalPosition = StagePlace;
        view.Init();
        return view;
    }

    private static Transform? Detach(FigureModel? figure)
    {
        var place = figure?.SkeletalSceneObject.OrNull()?.Transform;
        place.OrNull()?.MoveUnder(null, false);
        return place;
    }

    /// <summary>The root takes no wish while it opens another screen.</summary>
    private static IEnumerator ShowMainScreen(LobbySceneUI root)
    {
        while (root.IsLoadingUI) yield return null;
        yield return root.FadeShowForm(EFormType.LobbyMainForm2, false, null);
    }

    private static IEnumerator waitMatchCancelRpcCall()
    {
        while (!NetOrin2.NevlinController.LobbyConnected) yield return null;
        Rpc.I.PvPMatchRpc.PvPMatchRequestCancel(static (isOff, failure) =>
        {
            // What was paid for the match comes back, or is lost.
            if (isOff || failure is not null) LobbyTopHud.FetchBelongings();
        });
    }
}
