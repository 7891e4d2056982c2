/*
 * Runs the choice between two CharacterSeats. The cards are filled from the cache straight away,
 * while the figures wait for the answer about the account's items and are then set by
 * SeatEverybody, which also runs after a deletion or a failed entry. Choose makes one rider stand
 * up and opens the name popup, which is given this form; resetSitAnimation undoes the choice, and
 * GotoLobby enters with it. The fields chosen and bGotoLobby lock the form between these steps.
 */
namespace Game.Lobby;

/// <summary>Two seats by the fire, a man's and a woman's: here the account's characters are made, chosen and deleted.</summary>
public sealed class CharSelectForm : BaseModelForm
{
    /// <summary>How quickly the camera nears its place, per second.</summary>
    private const float Glide = 8;

    public CharacterSeat Man, Woman;
    /// <summary>Gives way while a rider has stood up.</summary>
    public SceneObject titleMenu;

    /// <summary>
    /// The seat whose rider has stood up. While it is set no other can be chosen, and the camera
    /// heads for its viewpoint instead of the overview.
    /// </summary>
    private CharacterSeat? chosen;
    private CharacterNameInputPopup? _nameMakePopup;
    /// <summary>
    /// True from the request to enter the lobby until it fails. Meanwhile choosing, deleting and
    /// going back do nothing, and OnClose does not fetch the inventory.
    /// </summary>
    private bool bGotoLobby;
    /// <summary>
    /// Where the camera rests while nobody is chosen. It is null before InitModel and after
    /// OnClose, and OnFrame then leaves the camera alone.
    /// </summary>
    private Transform? overview;

    public override EFormType Type => EFormType.CharSelectForm;
    public override E_STYLE Style => E_STYLE.LOBBY;

    /// <summary>Back leads to the main screen; else it asks whether to quit.</summary>
    public bool hasBackMainForm { get; set; }

    private CharacterSeat[] Seats => [Man, Woman];

    public override void Show()
    {
        (chosen, bGotoLobby) = (null, false);
        FriendlyMatcRpcHelper.FriendlyMatchRejectForCharSelect();
        TeamRoomPopup.Instance.OrNull()?.LeaveTeam();
        base.Show();
        SetPlayers();
    }

    public override void InitModel()
    {
        ModelManager.I.MyVechicle?.SetModelActive(false);
        BgmUtil.PlayCharacterSelectBgm();
        MainSceneManager.Instance.OrNull()?.SetLightSetting(ELightSettingType.CharacterSelect);
        MainSceneManager.CameraHandler?.SetTransform(overview = Place("CameraStart"));
        (Man.LinkPoint, Woman.LinkPoint) = (Place("Dummy_HN_Character"), Place("Dummy_HS_Character"));
        (Man.Viewpoint, Woman.Viewpoint) = (Place("CameraMan"), Place("CameraWoman"));
        // Comes after the link points are set, because MakePlayer moves each figure under the
        // LinkPoint of its seat.
        SeatEverybody();
    }

    public void manMakeChar() => Choose(Man, isNew: true);
    public void womanMakeChar() => Choose(Woman, isNew: true);
    public void selectMan() => Choose(Man, isNew: false);
    public void selectWoman() => Choose(Woman, isNew: false);
    public void ClickManDeletePlayer() => AskToDelete(Man);
    public void ClickWoManDeletePlayer() => AskToDelete(Woman);
    public void ClickBack() => rootMain!.OnBack();

    /// <param name="sitsDown">The chosen rider goes back to his seat, and another may be chosen.</param>
    public void resetSitAnimation(bool sitsDown)
    {
        titleMenu.IsActive = true;
        if (!sitsDown) return;
        chosen.OrNull()?.SitDown();
        chosen = null;
    }

    /// <summary>
    /// Does nothing when the account has no character of that build. On success the lock stays on,
    /// since the form is being left.
    /// </summary>
    public void GotoLobby(BodyType bodyType)
    {
        if (Cache.Me.GetPlayerForType(bodyType) is not { } player) return;
        bGotoLobby = true;
        MainSceneManager.Instance!.CharacterSelectLobby(player.PlayerId, failure =>
        {
            if (failure is null || !this) return;
            // He may try again, also with a rider who has only just been made.
            bGotoLobby = false;
            resetSitAnimation(true);
            SeatEverybody();
        });
    }

    /// <summary>
    /// Returns false on each path: the way back is taken here, by leaving for the main form or by
    /// asking whether to quit.
    /// </summary>
    public override bool OnBack()
    {
        if (bGotoLobby) return false;
        if (hasBackMainForm) rootMain!.GotoLobbyMainForm(null);
        else StartRoutine(GameClosePopup.CreateClosePopup());
        return false;
    }

    public override void OnClose()
    {
        overview = null;
        _nameMakePopup.OrNull()?.OnClose();
        // The seats let go of their figures before the base closes the form, so that none is left
        // hanging under a link point of this scene.
        foreach (var seat in Seats) seat.Release();
        // The cache holds the things of both riders now.
        if (hasBackMainForm && !bGotoLobby) InventoryRpcHelper.GetInventoryItem();
        MainSceneManager.Instance.OrNull()?.SetLightSetting(ELightSettingType.Lobby);
        base.OnClose();
    }

    protected override void OnFrame()
    {
        if (overview == null || MainSceneManager.CameraHandler is not { } camera) return;
        var (eye, goal) = (camera.MainCamera.Transform, chosen ? chosen.Viewpoint! : overview);
        // The share of the remaining way covered in this frame, made so that the pace does not
        // depend on the frame rate. At 60 frames a second it is 1 - e^(-8/60), about 0.125; two
        // such frames leave 0.875 * 0.875, about 0.766, which is what one frame at 30 leaves.
        var share = 1 - MathF.Exp(-Glide * Clock.FrameTime);
        (eye.Position, eye.Rotation) = (Vec3.Lerp(eye.Position, goal.Position, share), Quat.Slerp(eye.Rotation, goal.Rotation, share));
    }

    private Transform Place(string name) => GetChildObj(modelGo!, name)!.Transform;

    private void SetPlayers()
    {
        foreach (var seat in Seats) seat.ShowPlayer();
    }

    /// <summary>Without an answer they sit as the sign-in has told of them: empty seats would leave nothing to choose.</summary>
    private void SeatEverybody() => InventoryRpcHelper.GetInventoryAccountItems(_ =>
    {
        if (!this) return;
        SetPlayers();
        foreach (var seat in Seats) seat.MakePlayer();
    });

    private void Choose(CharacterSeat seat, bool isNew)
    {
        // A figure must have come to the seat, and the wish must fit it: making needs a seat
        // without a player, selecting needs one with a player.
        if (chosen || bGotoLobby || !seat.IsTaken || isNew != (seat.Player is null)) return;
        chosen = seat;
        titleMenu.IsActive = false;
        seat.StandUp();
        _nameMakePopup = rootMain!.ShowPopUpType<CharacterNameInputPopup>(EPopUpType.CharacterNameInputPopup)!;
        _nameMakePopup.setCharInfo(seat.Body, this, isNew);
    }

    private void AskToDelete(CharacterSeat seat)
    {
        if (bGotoLobby || seat.Player is not { } player) return;
        var question = rootMain!.ShowPopUpType<Popup_LabelMessageInput>(EPopUpType.Popup_LabelMessageInput)!;
        var word = UIHelper.GetLocalSwitchUI(UI_MESSAGE.DeletePlayerWarning);
        question.SetTitle(UIHelper.GetLocalSwitchUI(UI_MESSAGE.NoResourcesPopup_01));
        question.SetDesc(UIHelper.GetLocalSwitchUI(UI_MESSAGE.DeletePlayerWarningExplain, UIHelper.GetNationalAthleteName(player), word));
        question.SetInputStartingMesasge("");
        question.SetOkButtonType(Popup_LabelMessageInput.OkButton_Type.Close);
        // The typed text must equal the word shown in the question exactly. Otherwise a notice
        // appears, and its button starts the question again from the beginning, provided the form
        // is still there.
        question.SetConfirmAction(typed =>
        {
            if (typed == word) DeletePlayer(player.PlayerId);
            else
                UIManager.I.ShowLabelOnlyWithUIString(UI_MESSAGE.NoResourcesPopup_01, UI_MESSAGE.DeletePlayerWorngName,
                    () => this.OrNull()?.AskToDelete(seat), null, E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);
        });
    }

    private void DeletePlayer(long playerId) => AuthRpcHelper.DeletePlayer(playerId, (_, _) =>
    {
        if (!this) return;
        // Once no player is selected any more there is no main screen to go back to, so back asks
        // about quitting from then on. The &= never turns the flag on.
        hasBackMainForm &= Cache.Me.SelectedPlayer is not null;
        SeatEverybody();
    });
}
