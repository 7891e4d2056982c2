namespace Game.Battle;

/// <summary>The two prices of another life, as a small panel that leaves the fight in view.</summary>
public sealed class UIBattleRevival : Component
{
    public PriceView goldCoinPrice, goldBarPrice;

    public void SetActive(bool isShown)
    {
        Owner.IsActive = isShown;
        if (!isShown) return;
        var (room, level) = (Cache.Room, Cache.Me.SelectedPlayer!.Level);
        goldCoinPrice.Show(ItemSubCategory.Gold, PriceOf(RevivalType.Gold, room.CurRevivalUseCountByGoldCoin));
        goldBarPrice.Show(ItemSubCategory.Goldbar, PriceOf(RevivalType.GoldBar, room.CurRevivalUseCountByGoldBar));

        long PriceOf(RevivalType type, int bought) => l_Mode.CalculateReviveMoney(level, bought, type, room.stageId);
    }

    public void Revival_GoldCoin() => AskToRise(RevivalType.Gold);
    public void Revival_GoldBar() => AskToRise(RevivalType.GoldBar);

    private static void AskToRise(RevivalType type) =>
        BattleRevivalRpcHelper.RequestRevival(Cache.Room.MyPlayerId, type, RpcExceptionHandling.ShowBattleException);
}
