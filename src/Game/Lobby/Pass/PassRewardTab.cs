/*
 * Draws the season track and claims its rewards. Show has passForm refresh the pass with
 * UpdateData as the callback, and UpdateData redraws labels, list and claim button from the shared
 * Track. OneClick sends the claim, shows what it brought and ends in Reload, which asks for the
 * reward list and redraws. isAsking spans that whole round trip, so a path that sets it must reach
 * Reload or clear it itself, or the claim button stays dead.
 */
namespace Game.Lobby;

/// <summary>The track: the player's level, the rewards of all levels, and one button that claims what waits.</summary>
public sealed partial class PassRewardTab : BaseTab
{
    /// <summary>Every so many levels stands one that is worth a preview.</summary>
    private const int _levelRewardInterval = 5;

    public UIDraggablePanel2 scrollContent;
    public Slider progressSlider;
    public Label progressNum, currentLevelLabel, resetTimeLabel, finalAwardLabel;
    public Picture finalAwardTexture;

    /// <summary>The preview beside the list.</summary>
    public PassRewardItem passRewardItem;
    public SceneObject passRulePanel, OneClickNewMark, OneClickOffObj, UnlockOffObj;

    /// <summary>From a claim or a purchase until its counters have come: the page still offers what is paid already.</summary>
    private bool isAsking;

    private PassForm passForm => (PassForm)parentForm!;
    private PassTrack Track => passForm.Track;

    public override void Show()
    {
        base.Show();
        ClosePanels();
        passForm.RefreshPassInfo(UpdateData);
    }

    public override void UpdateData()
    {
        SettingDefault();
        SettingInfo();
        SettingScrollList();
        (OneClickNewMark.IsActive, OneClickOffObj.IsActive) = (Track.CanClaim, !Track.CanClaim);
        // An open purchase panel goes through Choose again with the same _buyLevel, so that it
        // follows the counters just drawn.
        if (buyLevelPanel.IsActive) Choose(_buyLevel);
    }

    public void GetExp() => passForm.GoToTab(PassForm.DailyTab);
    public void UnlockPremium() => passForm.GoToTab(PassForm.CollectionTab);
    public void ClickRuleDescription() => passRulePanel.IsActive = true;
    public void PassRuleClose() => passRulePanel.IsActive = false;

    /// <summary>Answers whether one was open.</summary>
    public bool ClosePanels()
    {
        // Read before the next line closes both panels, or the answer would be false every time.
        var wasOpen = passRulePanel.IsActive || buyLevelPanel.IsActive;
        passRulePanel.IsActive = buyLevelPanel.IsActive = false;
        return wasOpen;
    }

    public void OneClick()
    {
        if (isAsking) return;
        // With a pass the premium counter decides: at level 10 with 10 free levels claimed but 0
        // premium ones, there is still something to claim.
        if (!Track.CanClaim)
        {
            Ask(UIHelper.GetLocalSwitchUI(UI_MESSAGE.PassNothingWaits), E_BUTTONSTYLE.BUTTON_OKONLY, null);
            return;
        }
        // Taken before the request, while the counters still mark these rewards as waiting; once
        // they are reloaded, Waiting no longer lists them.
        var (items, isLast) = (Track.Waiting(), Track.IsRoundComplete);
        isAsking = true;
        PassBattelRpcHelper.GetBattlePassBonus(Track.Level, this.Then<bool>(_ =>
        {
            if (passForm.Root!.ShowFormType(EFormType.RewardReceivePopup, false) is RewardReceivePopup popup)
                popup.SetPassReceiveData(items, CloseReceive, isLast);
            // Runs whether or not the popup opened, and also when the claim fails, because only
            // the reload releases isAsking here.
            Reload();
        }, Reload));
    }

    public void SelectReward(l_BattlePass level)
    {
        if (passForm.Root!.ShowFormType(EFormType.PassRewardInfoPopup, false) is PassRewardInfoPopup popup)
            popup.SetDetailItem(passForm, level);
    }

    private static void CloseReceive(List<PassBuyLevelItem> items) =>
        RewardToast.Show(items.Select(entry => new RewardToast.Reward(entry.Item.Id, entry.Count)), isMailed: _ => true);

    private static Popup_LabelOnlyPopup? Ask(string text, E_BUTTONSTYLE buttons, Action? yes) =>
        UIManager.I.ShowLabelOnlyPopup(UIHelper.GetLocalSwitchUI(UI_MESSAGE.BattlePass), text, buttons, E_LABELSTYLE.LABEL_ONLY, yes);

    /// <summary>
    /// The flag falls before the redraw. If the list cannot be fetched, the flag still falls, but
    /// the page keeps its old state.
    /// </summary>
    private void Reload() => passForm.RequestRewardList(() =>
    {
        isAsking = false;
        UpdateData();
    }, failed: () => isAsking = false);

    private void SettingDefault()
    {
        UnlockOffObj.IsActive = Track.Bought == PassTrack.FullPass;
        // A readable end date wins; an endless season announces the next round only after its last
        // reward is claimed; otherwise the text is empty and the label's owner is hidden.
        resetTimeLabel.Text = Track.LastDay is { } day
            ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.PassSeasonEnds) + " "
                + UIHelper.GetLocalSwitchUI(UI_MESSAGE.PassDate, day.Year, day.Month, day.Day, Track.EndHour)
            : Track.IsRoundComplete && !Track.CanClaim ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.PassNextRound)
            : "";
        resetTimeLabel.Owner.IsActive = resetTimeLabel.Text != "";
        if (Track.Season is not { } season) return;
        UIHelper.ShowImage(finalAwardTexture, Cache.Me.SelectedPlayer?.BodyType == BodyType.Small ? season.Picture2 : season.Picture1);
        finalAwardLabel.Text = UIHelper.GetLocalSwitchUI((UI_MESSAGE)season.FashionDesc);
    }

    private void SettingInfo()
    {
        // At the last level the bar is drawn full, whatever Exp holds.
        var points = Track.LevelsLeft > 0 ? Track.Exp : PassLevel.Points;
        currentLevelLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.PassLevel, Track.Level);
        (progressSlider.Value, progressNum.Text) = ((float)points / PassLevel.Points, $"{points}/{PassLevel.Points}");
        BuyButton.IsOn = Track.LevelsLeft > 0;
    }

    private void SettingScrollList()
    {
        var track = Track;
        scrollContent.Init(track.Levels.Count,
            (row, i) => row.Target.Require<PassRewardItem>().SetData(track, i, SelectReward, showLine: true),
            _ => SetPosition(), _ => SetPosition(), removeAllItem: false);
        scrollContent.ResetPosition();
        // Rows count from 0, so 7 free levels claimed out of 30 give row 6, the last one claimed.
        // Min keeps a counter beyond the list on its last row.
        scrollContent.StartSetPosition(Math.Min(track.FreeClaimed, track.Levels.Count) - 1);
        SetPosition();
    }

    /// <summary>Previews the first milestone that has a row; the very first gives way to the second where the list is broad.</summary>
    private void SetPosition()
    {
        var rows = scrollContent.ItemList;
        // Rows 7 to 12 give level 10; rows 11 to 14 hold no multiple of 5, so the last level is
        // previewed.
        var level = rows.Select(row => row.Index + 1).FirstOrDefault(number => number % _levelRewardInterval == 0, Track.Levels.Count);
        // Level 5 becomes 10 when more than five rows exist, or 8 on a track of 8 levels. An empty
        // track gives 0, which hides the preview.
        if (level == _levelRewardInterval && rows.Count > _levelRewardInterval) level = Math.Min(2 * level, Track.Levels.Count);
        passRewardItem.Owner.IsActive = level > 0;
        if (level > 0) passRewardItem.SetData(Track, level - 1, SelectReward, showLine: false);
    }
}
