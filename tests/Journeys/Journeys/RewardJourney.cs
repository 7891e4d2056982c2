/*
 * Claims the calendar's reward and the pass's first level, then receives both from the mail and
 * checks the gold. The gold is noted before the first claim and compared only after the mail is
 * emptied, so a reward paid twice or not at all shows in the sum.
 */
namespace Journeys;

/// <summary>A lone player takes the calendar's first day and the pass's first level, and fetches both from his mail.</summary>
public sealed class RewardJourney : TitleJourney
{
    private const int DaysGold = 300;

    public override IEnumerator Play()
    {
        yield return base.Play();
        yield return PassGreetings();
        var (saved, gold) = (Rpc.I.LobbyOfflineProxy!.Me, Cache.Me.SelectedPlayer!.Gold);
        yield return Press("Always/Calendar");
        yield return Until(() => Scenes.First<ContinuousToastPopup>(), "the word of the day's reward");
        yield return Press("AttendancePopup_Month/Frame/Close");

        // Gives the account the pass's price on top of what it has, so that the purchase below can
        // be paid.
        saved.Account.Cash += l_BattlePass.List[0].Buycnt;
        yield return Press("Always/Pass");
        yield return Press("BuyButton");
        yield return Press("Pay");
        yield return Press("PriceButton");
        yield return Until(() => Scenes.First<PassForm>()!.Track.CanClaim, "the first level");
        yield return Press("ClaimAll");
        yield return Press("ReceiveBtnObj");
        yield return Until(() => Scenes.First<RewardReceivePopup>() == null, "the track");
        yield return Press("Home");
        yield return Until(() => Scenes.First<PassForm>() == null, "the main screen");
        yield return PassGreetings();

        yield return Press("UI_Basic_Button_Post");
        yield return Until(() => Scenes.First<PostPresentTab>().OrNull()?.ReceiveAll.IsOn == true, "the gifts");
        yield return Press("ReceiveAll");
        yield return Until(() => saved.Selected.Gifts.Count == 1, "a mailbox with nothing but the newcomer's box");
        // Starting from 1000 gold and with 200 in the pass's first level, the account must hold
        // 1000 + 300 + 200 = 1500.
        Check(saved.Selected.Player.Gold == gold + DaysGold + l_BattlePass.List[0].Count1, "each paid its gold once");
    }
}
