namespace Journeys;

/// <summary>A lone player takes the calendar's first day and the pass's first level, and fetches both from his mail.</summary>
public sealed class RewardJourney : TitleJourney
{
    public override IEnumerator Play()
    {
        yield return base.Play();
        yield return PassGreetings();
        var gold = Cache.Me.SelectedPlayer!.Gold;
        yield return Press("Always/Calendar");
        yield return Until(() => Scenes.First<ContinuousToastPopup>(), "the word of the day's reward");
        yield return Press("AttendancePopup_Month/Close");

        Rpc.I.LobbyOfflineProxy!.Me.Account.Cash += l_BattlePass.List[0].Buycnt;
        yield return Press("Always/Pass");
        yield return Press("BuyButton");
        yield return Press("Buttons/Pay");
        yield return Press("Buttons/PriceButton");
        yield return Until(() => Scenes.First<PassForm>()!.Track.CanClaim, "the first level");
        yield return Press("ClaimAll");
        yield return Press("ReceiveBtnObj");
        yield return Until(() => Scenes.First<RewardReceivePopup>() == null, "the track");
        yield return Hit(Key.Escape);

        yield return Press("Mail");
        yield return Until(() => Cache.Me.ListGift is { Count: 2 }, "one gift of each");
        var due = Cache.Me.ListGift!.Where(gift => l_Item.find(gift.ItemId).SubCategory == ItemSubCategory.Gold).Sum(gift => gift.Count);
        yield return Press("ReceiveAll");
        yield return Until(() => due > 0 && Cache.Me.SelectedPlayer!.Gold == gold + due, "their gold");
        yield return Until(() => Books.Difference() is null, "the agreement of cache and account");
    }
}
