/*
 * Switches one screen between a list of riders and a table of rewards. Show empties the board and
 * asks the server for the riders; the answer fills nationRankingInfo and calls ChangeTabToggle,
 * which draws whichever tab is on at that moment. The rewards come from local tables and need no
 * answer.
 */
namespace Game.Lobby;

/// <summary>Who has won most for the player's nation, and what the places of nations earn.</summary>
public sealed class NationalRankingForm : BaseForm
{
    public Toggle[] TopTabList = [];
    public RankingBoard Board;
    public SceneObject Obj_NationalReward;
    public UIDraggablePanel2 BuffScroll;
    public Label Label_NormalScore, Label_NationalScore, Label_SeasonEndTime;

    private List<vArenaRanking> nationRankingInfo = [];

    public override EFormType Type => EFormType.NationalRankingForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.InvenCharacterDetailInfoPopup_02;

    public override void Show()
    {
        base.Show();
        TopTabList[0].Value = true;
        Board.Clear();
        Board.HideOwn();
        ArenaRpcHelper.GetNationalRankings(0, Ranking_BaseTab.Rows, this.Then<List<vArenaRanking>>(riders =>
        {
            nationRankingInfo = riders;
            ChangeTabToggle();
        }));
    }

    public void ChangeTabToggle()
    {
        (Board.Owner.IsActive, Obj_NationalReward.IsActive) = (TopTabList[0].Value, TopTabList[1].Value);
        // Until the answer arrives nationRankingInfo is empty, so this draws no riders.
        if (TopTabList[0].Value) Board.ShowRiders(nationRankingInfo.Count, (row, i) => row.OnSetItemData(nationRankingInfo[i]));
        else ShowRewards();
    }

    private static string Points(string setting) => $"+{l_SystemVariable.GetData<int>(setting)}";

    private void ShowRewards()
    {
        (Label_NormalScore.Text, Label_NationalScore.Text) = (Points("NormalNationalRankPoint"), Points("SpecialNationalRankPoint"));
        // PreSeasonRemainTime is used as a moment, not a span: the server's clock is taken from it
        // to get the time left. Without arena info the label stays blank.
        Label_SeasonEndTime.Text = NetworkNevlinController.IsOffline ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.NeedsServer)
            : Cache.Me.ArenaInfo is { PreSeasonRemainTime: var end } ? UIHelper.TimeLeft(end - ServerClock.Now) : "";
        PVPSeasonRewardItem.Fill(BuffScroll, l_NationalRankReward.List, (row, group) => row.OnSetItemData(group));
    }
}
