namespace Game.Lobby;

/// <summary>The calendars that reward coming back: one dialog after the other, as long as the server has marked a reward as new.</summary>
public static partial class AttendanceUtil
{
    /// <summary>The open dialog.</summary>
    public static BaseDialog? AttendPopup_Month, AttendPopup_Continue;

    /// <summary>The chain has ended without opening a dialog.</summary>
    public static Action? LobbyPopupEndCallback;

    /// <summary>A mark that stays, as after a failed claim, must not open its dialog again and again.</summary>
    private static readonly HashSet<AttendanceType> shownInChain = [];

    /// <param name="isButton">The player asks for it, and a new chain begins; otherwise a dialog has closed.</param>
    public static void ShowAttendancePopup(bool isButton)
    {
        if (AttendPopup_Month || AttendPopup_Continue) LobbyPopupEndCallback?.Invoke();
        else if (isButton)
        {
            shownInChain.Clear();
            Ask(AttendanceType.Accrue);
        }
        else if (IsDue(AttendanceType.Accrue, Cache.Me.newAttendance_Accrue)) Ask(AttendanceType.Accrue);
        else if (IsDue(AttendanceType.Continue, Cache.Me.newAttendance_Continue)) Ask(AttendanceType.Continue);
        else EndChain();

        static bool IsDue(AttendanceType type, bool isNew) => isNew && shownInChain.Add(type);
    }

    /// <summary>The calendar whose reward is new; the monthly one before the other, and when neither is.</summary>
    public static AttendanceType GetAttendType() =>
        Cache.Me is { newAttendance_Accrue: false, newAttendance_Continue: true } ? AttendanceType.Continue : AttendanceType.Accrue;

    public static void ShowAttendMonthPopup(vt_Attendance att)
    {
        shownInChain.Add(AttendanceType.Accrue);
        AttendPopup_Month = UIManager.BaseScene!.ShowPopUpType(EPopUpType.AttendancePopup_Month);
        (AttendPopup_Month as AttendancePopup_Month).OrNull()?.Init(att);
    }

    public static void ShowAttendanceContinue(List<vt_Attendance> preRewardList)
    {
        shownInChain.Add(AttendanceType.Continue);
        AttendPopup_Continue = UIManager.BaseScene!.ShowPopUpType(EPopUpType.AttendancePopup_Continue);
        (AttendPopup_Continue as AttendancePopup_Continue).OrNull()?.Initialize(preRewardList);
    }

    /// <summary>A dialog has closed, and the next one may open.</summary>
    public static void GoOnAfter(BaseDialog closed)
    {
        if (closed.Type == EPopUpType.AttendancePopup_Month) AttendPopup_Month = null;
        else AttendPopup_Continue = null;
        ShowAttendancePopup(false);
    }

    public static void ShowAttendanceNoData()
    {
        UIManager.I.ShowLabelOnlyPopup(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.MESSAGE_TITLE),
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.AttandanceNodata), E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);
        EndChain();
    }

    /// <summary>Tells of a day's reward.</summary>
    public static void OnToastPopup(vt_PlayerItem item, Action? callback) =>
        RewardToast.Show([new(item.ItemId, item.Count)], isMailed: _ => true, callback);

    private static void Ask(AttendanceType wanted) => AttendanceRpcHelper.CheckTime((now, noClock) =>
    {
        if (noClock is not null) EndChain();
        else
            AttendanceRpcHelper.GetAttendanceList((records, failure) =>
            {
                if (failure is null) Show(wanted, records ?? [], now);
                else
                {
                    EndChain();
                    RpcExceptionHandling.ShowCommonPopup(failure);
                }
            });
    });

    private static void Show(AttendanceType wanted, List<vt_Attendance> records, DateTime now)
    {
        if (wanted != AttendanceType.Accrue || records.Find(record => record.Type == AttendanceType.Accrue) is not { } month)
            ShowAttendanceContinue(records.FindAll(record => record.Type == AttendanceType.Continue));
        else if (IsAttendanceAlive(AttendanceType.Accrue, now)) ShowAttendMonthPopup(month);
        else ShowAttendanceNoData();
    }

    private static void EndChain()
    {
        shownInChain.Clear();
        LobbyPopupEndCallback?.Invoke();
    }
}
