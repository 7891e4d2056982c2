namespace Game.Battle;

/// <summary>
/// The player's way out of a fight. It is got ready while a gauge fills, then a press begins the flight, and for as long as that takes the
/// other may still strike him down.
/// </summary>
public sealed class SurvivalRunaway : Component
{
    public enum eRunawayState { End, Casting, Action, Ongoing }

    public GameUITexture tex_Icon;
    /// <summary>While it is got ready, and during the flight.</summary>
    public Slider slider_Off, slider_On;
    public SceneObject Obj_Off, Obj_On, Obj_Ongoing;
    public Button col_Button;
    public SceneObject obj_ButtonLock;
    public Label label_OffTimer, label_OngoingTimer;

    private ClientBattleController? heard;
    private eRunawayState mState;

    /// <summary>By the server's clock: ready from then on, begun, and away.</summary>
    private DateTime castTime, runawayStartTime, sucTime;

    public eRunawayState State
    {
        get => mState;
        private set
        {
            mState = value;
            (Obj_Off.IsActive, Obj_On.IsActive, Obj_Ongoing.IsActive) =
                (value < eRunawayState.Action, value == eRunawayState.Action, value == eRunawayState.Ongoing);
            (slider_Off.Owner.IsActive, slider_On.Owner.IsActive) = (value != eRunawayState.Ongoing, value == eRunawayState.Ongoing);
            SetButton(value == eRunawayState.Action);
            ShowProgress();
        }
    }

    private static TimeSpan ReadyTime => TimeSpan.FromSeconds(UIHelper.GetSystemVariable(SystemVariable.SurvivalGetawayReadyTime));
    private static l_Skill? Skill => l_Skill.Find(UIHelper.GetSystemVariable(SystemVariable.SurvivalGetawaySkillId));

    public void OnRunawayAction()
    {
        if (State != eRunawayState.Action || !col_Button.IsOn) return;
        SetButton(false);
        Rpc.I.SurvivalBattleRpc.SurvivalBattleRunaway(failure =>
        {
            if (failure is not null && this && State == eRunawayState.Action) SetButton(true);
        });
        if (Skill is { IsArrow: 0 }) BattleUIManager.I.TouchItemSlot(3);
    }

    protected override void OnCreated()
    {
        if (Skill is { Icon: not "" } skill) UIHelper.ShowImage(tex_Icon, skill.Icon);
        State = eRunawayState.End;
    }

    protected override void OnStarted()
    {
        heard = MainStorage.ClientBattleController;
        heard?.BattleSurvivalRoomNotiRpc_OnSurvivalRunawayCastingStart += Noti_OnSurvivalRunawayCastingStart;
        heard?.BattleSurvivalRoomNotiRpc_OnSurvivalBattleRunawayStart += Noti_OnSurvivalBattleRunawayStart;
    }

    protected override void OnFrame()
    {
        if (State is eRunawayState.Casting or eRunawayState.Ongoing) ShowProgress();
        if (Input.Went(Key.F) && !BattleKeys.IsCovered) OnRunawayAction();
    }

    protected override void OnDestroyed()
    {
        heard?.BattleSurvivalRoomNotiRpc_OnSurvivalRunawayCastingStart -= Noti_OnSurvivalRunawayCastingStart;
        heard?.BattleSurvivalRoomNotiRpc_OnSurvivalBattleRunawayStart -= Noti_OnSurvivalBattleRunawayStart;
    }

    private void Noti_OnSurvivalRunawayCastingStart(DateTime ready) => (castTime, State) = (ready, eRunawayState.Casting);

    private void Noti_OnSurvivalBattleRunawayStart(long playerId, DateTime away)
    {
        if (playerId != Cache.SelectedPlayerid) return;
        (sucTime, runawayStartTime) = (away, ServerClock.Now);
        State = eRunawayState.Ongoing;
    }

    private void SetButton(bool isOpen) => (col_Button.IsOn, obj_ButtonLock.IsActive) = (isOpen, !isOpen);

    private void ShowProgress()
    {
        var left = (State switch { eRunawayState.Casting => castTime, eRunawayState.Ongoing => sucTime, _ => default }) - ServerClock.Now;
        if (left < TimeSpan.Zero) left = TimeSpan.Zero;
        if (State == eRunawayState.Casting && left == TimeSpan.Zero)
        {
            State = eRunawayState.Action;
            return;
        }
        var isOngoing = State == eRunawayState.Ongoing;
        (isOngoing ? label_OngoingTimer : label_OffTimer).Text = SurvivalTime.Short(left);
        if (isOngoing) slider_On.Value = ShareOf(left, sucTime - runawayStartTime);
        else slider_Off.Value = State switch
        {
            eRunawayState.End => 0,
            eRunawayState.Casting => 1 - ShareOf(left, ReadyTime),
            _ => 1,
        };
    }

    private static float ShareOf(TimeSpan left, TimeSpan whole) => whole <= TimeSpan.Zero ? 0 : (float)(left / whole);
}
