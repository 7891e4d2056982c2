/*
 * Adds the premium rewards to the free pass, which the lobby keeps. GetBattlePassInfo completes
 * the lobby's answer with the premium state, and GetBattlePassBonus calls it first so that it
 * works with an up-to-date premiumTaken.
 */
namespace Game.Tests.Server;

/// <summary>The premium track, for those who have bought one of its products. The free one is the rider's own lobby's.</summary>
public sealed class PassService(Member caller) : WorldService(caller), PassBattleRpc.Iface
{
    private int premiumTaken;

    private PassAnswers Free => Caller.Lobby.Answers<PassAnswers>();

    public BattlePassInfo GetBattlePassInfo()
    {
        var pass = Free.GetBattlePassInfo();
        // The track may have begun anew.
        pass.BattlePassExGetLevel = premiumTaken = Math.Min(premiumTaken, pass.BattlePassGetLevel);
        // Either of the two full products is enough, and they outrank the first pass.
        pass.BattlePassHaveBuy = Has(PassCollectionTab.S128ProductId) || Has(PassCollectionTab.S60ProductId) ? PassTrack.FullPass
            : Has(PassCollectionTab.S68ProductId) ? PassTrack.FirstPass : PassTrack.NoPass;
        return pass;
    }

    public bool GetBattlePassBonus(int BPLevel)
    {
        var pass = GetBattlePassInfo();
        if (pass.BattlePassHaveBuy == PassTrack.NoPass) return Free.GetBattlePassBonus(BPLevel);
        Require(BPLevel > premiumTaken && BPLevel <= pass.BattlePassLevel);
        // The free track has to catch up, or the next GetBattlePassInfo would cut premiumTaken
        // back to its lower level.
        if (BPLevel > pass.BattlePassGetLevel) Free.GetBattlePassBonus(BPLevel);
        // With 3 taken and 5 asked for, this pays the rows at index 3 and 4, so skipped levels are
        // paid too.
        foreach (var level in l_BattlePass.List[premiumTaken..BPLevel])
        {
            Post(level.ItemId2, level.Count2, UI_MESSAGE.GiftOfThePass, level.Level);
            Post(level.ItemId3, level.Count3, UI_MESSAGE.GiftOfThePass, level.Level);
        }
        premiumTaken = BPLevel;
        return true;
    }

    private bool Has(int productId) => Rider.Sales.ContainsKey(productId);
}
