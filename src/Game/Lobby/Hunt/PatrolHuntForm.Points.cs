/*
 * Shows the points and pays their bonuses. UpdatePointInfo redraws the total, the slider and the
 * rows with each answer that RefreshScroll gets. A press on a row reaches ReceivePointReward,
 * which explains the bonus or asks the server for it; a paid one is shown by ShowBonus. The flag
 * isClaiming is shared with the claims for tasks, so only one claim runs at a time.
 */
namespace Game.Lobby;

/// <summary>The points that claimed tasks have brought, and their bonuses. These are paid at once, not by mail.</summary>
public sealed partial class PatrolHuntForm
{
    public UIDraggablePanel2 PointInfos;
    public Label PointCountLabel;
    public Slider ProgressSlider;

    public void ReceivePointReward(l_SevenDayEventReward bonus)
    {
        if (info is null || isClaiming) return;
        // With too few points the press only describes the reward and sends nothing.
        if (info.PatrolHuntScore < bonus.Cont)
        {
            var item = ItemMessage.GetItemMessage(bonus.RewardItemId);
            Tell(item.Name, item.Desc);
        }
        else if (IsReceived(bonus)) Tell("", LocalSwitch.GetLocalUIString(UI_MESSAGE.StageAlreadyReceive));
        else
        {
            isClaiming = true;
            PatrolHuntRpcHelper.GetPatrolHuntScoreBonus(bonus.Id, (result, failure) =>
            {
                if (result is not null && l_SevenDayEventReward.Find(result.Id) is { } paid) ShowBonus(paid, result.Rewards);
                else if (failure is not null && RpcExceptionHandling.HasErrorCode(failure, (int)ContentsErrorCode.InventoryIsFull))
                    LobbyArenaBoxUtil.RequestInventoryFull(failure);
                // Needed after a failure as well, since the answer to this refresh is what clears
                // isClaiming; without it no later claim would be sent.
                if (this) RefreshScroll();
            });
        }
    }

    private void UpdatePointInfo(PatrolHuntInfo hunt)
    {
        var bonuses = l_SevenDayEventReward.List;
        PointCountLabel.Text = $"{hunt.PatrolHuntScore:N0}";
        // The last bonus is taken as the full length, so the list must rise by points: 30 points
        // with a last bonus at 120 give 0.25. An empty list, or a last bonus at 0, gives 0 and
        // avoids a division by zero.
        ProgressSlider.Value = bonuses is [.., { Cont: > 0 and var most }] ? (float)hunt.PatrolHuntScore / most : 0;
        PointInfos.Fill<PatrolHuntBonus>(
            bonuses.Count, (row, i) => row.Show(this, bonuses[i], hunt.PatrolHuntScore < bonuses[i].Cont, IsReceived(bonuses[i])));
    }

    /// <summary>
    /// The server's states are matched by position in the list and not by id, so both must keep the
    /// same order. Before there is an answer, nothing counts as received.
    /// </summary>
    private bool IsReceived(l_SevenDayEventReward bonus) =>
        info?.ScoreBonusInfo?.ElementAtOrDefault(l_SevenDayEventReward.List.IndexOf(bonus)) == RewardState.Received;

    private static void ShowBonus(l_SevenDayEventReward bonus, List<vt_PlayerItem>? rewards)
    {
        RefreshLobby();
        InventoryRpcHelper.GetInventoryItem();
        if (l_Item.Find(bonus.RewardItemId) is not { } item) return;
        var tip = Popup_TitleIconTipPopup.CreateIconTipPopup(LocalSwitch.GetLocalUIString(UI_MESSAGE.HuntBonusTitle),
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.HuntBonusPoints, bonus.Cont), LocalSwitch.GetLocalUIString(UI_MESSAGE.HuntBonusTip),
            vt_PlayerItem.CreateItem(0, item.Id, bonus.RewardItemStack, false)!);
        // Pressing OK goes on to the reveal, except for money other than GoldenArrow, where the
        // tip is the end.
        if (tip && (item.MainCategory != ItemMainCategory.Money || item.SubCategory == ItemSubCategory.GoldenArrow))
            tip.SetOKCallback(() => ShopGatchyaPopup.Reveal(rewards, item.Id, null));
    }

    private static void Tell(string title, string text) =>
        UIManager.I.ShowLabelOnlyPopup(title, text, E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);
}
