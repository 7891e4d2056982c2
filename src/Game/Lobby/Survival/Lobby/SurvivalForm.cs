/*
 * Asks the server for the player's survival details when the lobby opens, and fills in the figures
 * once they arrive. resultRpc then hooks the match callbacks if a match is already under way,
 * draws the matching state and starts the loop that watches the hours. The clicks test the state
 * of the match first, so what a player may open depends on whether he waits or rides. OnClose
 * unhooks the callbacks again.
 */
namespace Game.Lobby;

using static SurvivalUtil;

/// <summary>The lobby of the survival mode: what the player has reached, what today forbids, and his way into the next run.</summary>
public sealed partial class SurvivalForm : BaseForm
{
    public SurvivalRecordView Records;
    public SurvivalRuleView Rule;
    /// <summary>What only a server knows, and what is shown without one.</summary>
    public SceneObject[] Online = [], Offline = [];
    public Label label_Point, label_Ranking, label_NeedGoldenArrow;

    public override EFormType Type => EFormType.SurvivalForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.SurvivalMainTitle;

    private static SurvivalManager Run => SurvivalManager.I;

    public override void Show()
    {
        base.Show();
        IntoSurvival();
        if (Get_TodaySurvivalLimit() is { } today) Rule.Show(today);
        FriendlyMatcRpcHelper.FriendlyMatchReject();
        SurvivalLobbyRpcHelper.GetDetailPage(details =>
        {
            // The answer may come after the form has gone, and is dropped then.
            if (this) resultRpc(details);
        });
    }

    public override void OnClose()
    {
        // Run would otherwise go on calling into a closed form.
        setting_Callback(false);
        base.OnClose();
    }

    /// <summary>Who rides with others asks whether he may leave.</summary>
    public override bool OnBack()
    {
        if (bInnerBattle || IsMatchingAlreadyRequested) return false;
        // AskToLeave only asks, so the result stays false as long as bMatchStart is set.
        if (bMatchStart) Run.AskToLeave();
        return !bMatchStart;
    }

    public void Click_Inventory()
    {
        if (bMatchStart) return;
        SurvivalLobbyRpcHelper.GetRentGearInfo(info =>
        {
            // Survival_InventoryForm picks its first set from RentGearInfo, so this has to be
            // stored before the fade begins.
            Set_RentGearInfo(info);
            if (this) Enter(EFormType.InventoryForm);
        });
    }

    public void Click_Skill()
    {
        if (!bMatchStart) Enter(EFormType.SurvivalSkillForm);
    }

    public void Click_Ranking()
    {
        if (!HoldsPlayer()) RankingForm.CreateRankingForm((int)RankingForm.TAB_ID.SurvivalRanking);
    }

    public void Click_Reward()
    {
        if (!bInnerBattle) rootMain!.ShowFormTypeToAsync(EFormType.SurvivalRewardPopup, null);
    }

    public void Click_Restriction()
    {
        if (!bInnerBattle) rootMain!.ShowPopUpType(EPopUpType.SurvivalRestrictionPopup);
    }

    private void Enter(EFormType screen) => GameManager.I.StartRoutine(rootMain!.FadeShowForm(screen, false, null));

    private void resultRpc(vSurvivalDetailInfo details)
    {
        setting_Callback(bMatchStart);
        foreach (var part in Online) part.IsActive = !NetworkNevlinController.IsOffline;
        foreach (var part in Offline) part.IsActive = NetworkNevlinController.IsOffline;
        Records.Show(details);
        label_Point.Text = UIHelper.TextCommaFormat(details.Score);
        label_Ranking.Text = details.CurRank > 0 ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalPlace, details.CurRank) : "-";
        label_NeedGoldenArrow.Text = $"{UIHelper.GetSystemVariable(SystemVariable.SurvivalGoldenArrowCount)}";
        ShowMatching();
        // setting_SurvivalTime never ends by itself, so a second answer would leave two loops
        // running side by side.
        StopRoutine(hours);
        hours = StartRoutine(setting_SurvivalTime());
    }
}
