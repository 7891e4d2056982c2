/*
 * Shows one exchange entry with its card, texts and price, and hands the player's yes to the
 * caller's action. Init must run before a press can do anything; after a failed purchase the
 * caller runs AskAgain.
 */
namespace Game.Lobby;

/// <summary>Asks before fragments are spent.</summary>
public sealed class ExchangeConfimPopup : BaseDialog
{
    public Label NameLabel, DescLabel;
    public ScrollView DescTextScroll;
    public CardSlot ItemCardPos;
    public PriceView Price;

    private Action? buyAction;
    private bool isAnswered;

    public override EPopUpType Type => EPopUpType.ExchangeConfimPopup;

    public static void ShowPrice(PriceView price, l_Exchange entry) =>
        price.Show("Icon_Fragment", entry.FragmentCount, canPay: Cache.Me.SelectedPlayer!.FragmentCount >= entry.FragmentCount);

    /// <param name="buy">Runs once, however often the button is pressed, until <see cref="AskAgain"/>.</param>
    public void Init(l_Exchange entry, Action? buy)
    {
        buyAction = buy;
        ItemCardPos.Show(entry.ShowItemId, 1);
        var texts = ItemMessage.GetItemMessage(entry.ItemId);
        (NameLabel.Text, DescLabel.Text) = (texts.Name, texts.Desc);
        DescTextScroll.ResetPosition();
        ShowPrice(Price, entry);
    }

    public void AskAgain() => isAnswered = false;

    public void ClickBuy()
    {
        if (isAnswered) return;
        // Set before the action runs, so that a second press while the answer is still on its way
        // starts no second purchase.
        isAnswered = true;
        buyAction?.Invoke();
    }
}
