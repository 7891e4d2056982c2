/*
 * Keeps a count of steps and derives both sums from it, so the gold given and the fund gained stay
 * in step. Plus and minus move the count through Choose, which also redraws the labels. Confirming
 * sends the gold, ignores further presses until the answer comes, and sets the count back to zero
 * on success.
 */
namespace Game.Lobby;

/// <summary>Gives gold to the guild's fund, in whole steps. It stays open for more.</summary>
public sealed class GuildContributionPopup : BaseDialog
{
    public Label FundLabel, GoldLabel;

    private int steps;
    private bool isSending;

    public override EPopUpType Type => EPopUpType.GuildContributionPopup;

    /// <summary>Runs when the fund has grown.</summary>
    public Action? OnChangeFund { get; set; }

    public long CurGold => steps * GuildCoinBuyGoldValue;
    public long CurFund => steps * GuildCoinBuyCoinValue;

    private static long GuildCoinBuyGoldValue => UIHelper.GetSystemVariable(SystemVariable.GuildCoinBuyGoldValue);
    private static long GuildCoinBuyCoinValue => UIHelper.GetSystemVariable(SystemVariable.GuildCoinBuyCoinValue);
    private static long MyGoldValue => Cache.Me.SelectedPlayer!.Gold;

    public void OnPlus()
    {
        if (isSending) return;
        // Looks one step ahead: at 1000 gold a step and 2500 in hand, two steps pass, and the
        // third is refused because 2000 + 1000 > 2500.
        if (CurGold + GuildCoinBuyGoldValue > MyGoldValue) SimpleToastPopup.Tell(UI_MESSAGE.GoldNotEnough);
        else Choose(steps + 1);
    }

    public void OnMinus()
    {
        if (!isSending) Choose(Math.Max(0, steps - 1));
    }

    public void OnConfirm()
    {
        if (isSending || CurGold <= 0) return;
        isSending = true;
        GuildRpcHelper.GuildContribution((int)CurGold, (_, failure) =>
        {
            // Freed before the outcome is looked at, so after a failure the player can try the
            // same sum again.
            isSending = false;
            if (failure is not null)
            {
                RpcExceptionHandling.ShowCommonPopup(failure);
                return;
            }
            LobbyTopHud.Refresh();
            OnChangeFund?.Invoke();
            // The popup may be gone by now, and its labels with it.
            if (this) Choose(0);
            SimpleToastPopup.Tell(UI_MESSAGE.GuildCoinBuy_Toast);
        });
    }

    protected override void OnCreated() => Choose(0);

    private void Choose(int count)
    {
        steps = count;
        (GoldLabel.Text, FundLabel.Text) = (UIHelper.TextCommaFormat(CurGold), UIHelper.TextCommaFormat(CurFund));
    }
}
