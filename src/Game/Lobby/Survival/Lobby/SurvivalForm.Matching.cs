namespace Game.Lobby;

using static SurvivalUtil;

/// <summary>The way into a run: the riders who gather for it, and the seconds until it begins.</summary>
public sealed partial class SurvivalForm
{
    /// <summary>While the player waits with others, and while he does not.</summary>
    public SceneObject obj_SurvivalOn, obj_SurvivalOff;
    /// <summary>What he can do only before he waits; and his way back from there, until the last seconds.</summary>
    public Button Gear, Skills, LeaveOthers;
    public Label label_CurMember;
    public UIDraggablePanel2 scroll_Member;
    /// <summary>What is waited for, and the last seconds.</summary>
    public SceneObject obj_ToastPopupB, obj_ToastPopupR;
    public Label label_ToastPopupB, label_ToastPopupR;

    private static int MostRiders => UIHelper.GetSystemVariable(SystemVariable.SurvivalUserMax);

    /// <summary>Rides out, or asks to leave those who ride along.</summary>
    public void Click_Start()
    {
        if (bInnerBattle) return;
        if (bMatchStart) Run.AskToLeave();
        else if (!TeamRoomPopup.Hinders() && Run.Check_SurvivalLimit() && Run.Check_SurvivalSkillPoint(Click_Skill, startMatch))
            startMatch();
    }

    public void Click_HideToastPopup() => obj_ToastPopupB.IsActive = obj_ToastPopupR.IsActive = false;

    private void startMatch()
    {
        setting_Callback(true);
        Run.SetScene(SurvivalSceneController.SceneType.LOBBY_MATCH);
    }

    private void setting_Callback(bool isHeard)
    {
        Run.CB_RefreshMember = isHeard ? ShowMatching : null;
        Run.CB_AllCountDown = isHeard ? recv_AllCountDown : null;
        Run.CB_FiveCountDown = isHeard ? recv_FiveCountDown : null;
    }

    private void ShowMatching()
    {
        (obj_SurvivalOn.IsActive, obj_SurvivalOff.IsActive) = (bMatchStart, !bMatchStart);
        Gear.IsOn = Skills.IsOn = !bMatchStart;
        LeaveOthers.IsOn = !bInnerBattle;
        // Somebody may leave in the last seconds, which are counted on.
        var isLast = obj_ToastPopupR.IsActive = bMatchStart && obj_ToastPopupR.IsActive;
        obj_ToastPopupB.IsActive = bMatchStart && !isLast;
        if (!bCountDownStart) label_ToastPopupB.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalGathering);
        ShowStartButton();
        if (bMatchStart) ShowMembers([.. Run.DicMatchUser.Values]);
    }

    /// <summary>The list ends with a free place while there is one.</summary>
    private void ShowMembers(List<vt_Profile> riders)
    {
        label_CurMember.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalMembers, riders.Count, MostRiders);
        scroll_Member.Renew<SurvivalMemberListItem>(
            riders.Count + (riders.Count < MostRiders ? 1 : 0), (row, i) => row.SetData(riders.ElementAtOrDefault(i)));
    }

    private void recv_AllCountDown(int seconds) => ShowSeconds(obj_ToastPopupB, label_ToastPopupB, obj_ToastPopupR, seconds);

    private void recv_FiveCountDown(int seconds)
    {
        LeaveOthers.IsOn = !bInnerBattle;
        ShowSeconds(obj_ToastPopupR, label_ToastPopupR, obj_ToastPopupB, seconds);
    }

    private static void ShowSeconds(SceneObject toast, Label words, SceneObject other, int seconds)
    {
        (toast.IsActive, other.IsActive) = (bMatchStart, false);
        words.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalBeginsIn, seconds);
    }
}
