namespace Game.Net;

/// <summary>The balances. Gold bars belong to the account, all others to the character.</summary>
public sealed partial class OfflineCharacter
{
    public void Pay(ItemSubCategory goods, long amount, OfflineAccount account)
    {
        Refusal.Require(amount >= 0);
        if (amount > 0) Move(goods, amount, account);
    }

    /// <summary>Refuses with the code of the currency when there is too little of it.</summary>
    public void Spend(ItemSubCategory goods, long amount, OfflineAccount account)
    {
        Refusal.Require(amount >= 0);
        if (amount > 0 && Move(goods, -amount, account) < 0) throw Refusal.Of(Lack(goods));
    }

    /// <summary>Answers the new balance; a currency that nobody holds stays empty.</summary>
    private long Move(ItemSubCategory goods, long by, OfflineAccount account) => goods switch
    {
        ItemSubCategory.Goldbar => account.Account.Cash += by,
        ItemSubCategory.Gold => Player.Gold += by,
        ItemSubCategory.Fragment => Player.FragmentCount += by,
        ItemSubCategory.GuildCoin or ItemSubCategory.Honor => Player.GuildCoin += by,
        ItemSubCategory.FreeCash => Player.FreeMarketPoint = Sum(Player.FreeMarketPoint, by),
        ItemSubCategory.GoldenArrow => Player.GoldenArrow = Sum(Player.GoldenArrow, by),
        ItemSubCategory.ArenaToken1 => Player.ArenaToken1 = Sum(Player.ArenaToken1, by),
        ItemSubCategory.LuckyBag or ItemSubCategory.EventCoin => Player.EventCoin = Sum(Player.EventCoin, by),
        ItemSubCategory.PassExp => RaisePass(by),
        _ => by,
    };

    /// <summary>
    /// A track whose last reward was taken begins anew with the next mark, as the calendar does. What came while it was full counts there.
    /// </summary>
    private int RaisePass(long by)
    {
        var levels = PassAnswers.Levels.Count;
        if (PassLevelsTaken >= levels)
        {
            (PassPoints, PassLevelsTaken) = (Math.Max(0, PassPoints - levels * PassLevel.Points), 0);
            Deeds.BeginSeason();
        }

        return PassPoints = Sum(PassPoints, by);
    }

    private static int Sum(int held, long more) => int.CreateSaturating(held + more);

    private static ContentsErrorCode Lack(ItemSubCategory goods) => goods switch
    {
        ItemSubCategory.Goldbar => ContentsErrorCode.NotEnoughCash,
        ItemSubCategory.Gold => ContentsErrorCode.NotEnoughGold,
        ItemSubCategory.GuildCoin or ItemSubCategory.Honor => ContentsErrorCode.NotEnoughGuildCoin,
        ItemSubCategory.FreeCash => ContentsErrorCode.NotEnoughFreeCash,
        ItemSubCategory.GoldenArrow => ContentsErrorCode.NotEnoughGoldenArrow,
        ItemSubCategory.ArenaToken1 => ContentsErrorCode.NotEnoughArenaToken1,
        _ => ContentsErrorCode.NotEnoughItemCount,
    };
}
