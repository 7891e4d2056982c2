/*
 * Lets the player choose a number of levels, see what they unlock and cost, and buy them after a
 * question. Buttons go through Choose, which also moves the slider; dragging goes straight to
 * ShowChoice. Both set _buyLevel, from which target and price are derived.
 */
namespace Game.Lobby;

/// <summary>Levels for gold bars.</summary>
public sealed partial class PassRewardTab
{
    public Button BuyButton;
    public SceneObject buyLevelPanel;
    public Slider BuyLevelSlider;
    public Label CurrLevelLabel, TargetLevelLabel_1, UnlockRewardCountLabel;
    public PriceView BuyLevelPrice;
    public UIDraggablePanel2 BuyLevelScrollContent;

    /// <summary>
    /// At least 1 while levels are left, and 0 when none are.
    /// </summary>
    private int _buyLevel;

    private int _targetLevel => Track.Level + _buyLevel;
    private int _buyLevelPrice => _buyLevel * (Track.Season?.Buycnt ?? 0);

    public void BuyExp()
    {
        buyLevelPanel.IsActive = true;
        Choose(1);
    }

    public void BuyLevelUp() => Choose(_buyLevel + 1);
    public void BuyLevelDown() => Choose(_buyLevel - 1);
    public void BuyLevelClose() => buyLevelPanel.IsActive = false;

    public void OnBuyLevelProgressBar()
    {
        // With 20 levels left, 0.34 gives 6.8, so 7. An unchanged number redraws nothing.
        if (Bounded((int)MathF.Round(BuyLevelSlider.Value * Track.LevelsLeft)) is var levels && levels != _buyLevel) ShowChoice(levels);
    }

    public void ClickBuyExp()
    {
        if (_buyLevel == 0 || isAsking) return;
        var question = UIHelper.GetLocalSwitchUI(UI_MESSAGE.PassRaiseQuestion, Track.Level, _targetLevel);
        Ask(question, E_BUTTONSTYLE.BUTTON_PRICE, BuyExpRpc).OrNull()
            ?.SetPriceButtonString(ItemSubCategory.Goldbar, _buyLevelPrice, "", false);
    }

    /// <summary>Whether the player can pay is the server's to say.</summary>
    public void BuyExpRpc()
    {
        // Checked again, since time has passed while the question was open.
        if (!this || isAsking) return;
        isAsking = true;
        PassBattelRpcHelper.BuyBattlePassLevel(_buyLevel, (_, failure) =>
        {
            // The bars are spent even if the page has closed, so the top bar is refreshed
            // regardless.
            if (failure is null) LobbyTopHud.Refresh();
            if (failure is null && !this) PassBattelRpcHelper.GetBattlePassInfo();
            this.Then(Bought, () => isAsking = false)(failure);
        });

        void Bought()
        {
            BuyLevelClose();
            Reload();
        }
    }

    /// <summary>
    /// The upper bound comes last, so with no levels left the result is 0, not 1.
    /// </summary>
    private int Bounded(int levels) => Math.Min(Math.Max(1, levels), Track.LevelsLeft);

    private void Choose(int levels)
    {
        ShowChoice(Bounded(levels));
        // Max avoids dividing by zero when the track is complete.
        BuyLevelSlider.Value = (float)_buyLevel / Math.Max(1, Track.LevelsLeft);
    }

    private void ShowChoice(int levels)
    {
        // Set first, as target and price below depend on it: at level 12, choosing 3 gives 15 and
        // three times Buycnt.
        _buyLevel = levels;
        var items = Track.Ahead(levels);
        (CurrLevelLabel.Text, TargetLevelLabel_1.Text) = ($"{Track.Level}", $"{_targetLevel}");
        UnlockRewardCountLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.PassUnlocks, _targetLevel, items.Count);
        BuyLevelPrice.Show(ItemSubCategory.Goldbar, _buyLevelPrice);
        BuyLevelScrollContent.Fill<RewardReceiveItem>(items.Count, (row, i) => row.SetData(items[i]));
        BuyLevelScrollContent.CenterSetting();
    }
}
