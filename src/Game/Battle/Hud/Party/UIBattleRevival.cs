namespace Game.Battle;

/// <summary>The two prices of another life, as a small panel that leaves the fight in view.</summary>
public sealed class UIBattleRevival : Component
{
    public PriceView goldCoinPrice, goldBarPrice;

    public void SetActive(bool isShown)
    {
        Owner.IsActive = isShown;
        if (!isShown) return;
        var room = Cache.Room;
        goldCoinPrice.Show(ItemSubCategory.Gold, l_Mode.CalculateReviveMoney(room.CurRevivalUseCountByGoldCoin, RevivalType.Gold));
        goldBarPrice.Show(ItemSubCategory.Goldbar, l_Mode.CalculateReviveMoney(room.CurRevivalUseCountByGoldBar, RevivalType.GoldBar));
    }

    public void Revival_GoldCoin() => AskToRise(RevivalType.Gold);
    public void Revival_GoldBar() => AskToRise(RevivalType.GoldBar);

    private static void AskToRise(RevivalType type) =>
        BattleRevivalRpcHelper.RequestRevival(Cache.Room.MyPlayerId, type, static failure => RpcExceptionHandling.ShowCommonPopup(failure));
}
