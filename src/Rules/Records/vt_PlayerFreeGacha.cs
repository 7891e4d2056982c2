namespace Rules;

public sealed partial class vt_PlayerFreeGacha
{
    public static vt_PlayerFreeGacha CreatePlayerFreeGacha(long playerId, int productId) => new()
    {
        PlayerId = playerId,
        ProductId = productId,
        RewardCount = 1,
        FreeGachaDt = Clock.Local,
    };

    /// <summary>Adds the free draws charged since the last look. Time spent with a full store is lost.</summary>
    public static vt_PlayerFreeGacha GetFreeGachaCount(vt_PlayerFreeGacha playerFreeGacha)
    {
        var product = l_ProductFreeGacha.Find(playerFreeGacha.ProductId)
            ?? throw new KeyNotFoundException($"No l_ProductFreeGacha row {playerFreeGacha.ProductId}");
        var period = product.Delay * 60;
        var now = Clock.Local;
        if (playerFreeGacha.FreeGachaDt.Ticks == 0)
        {
            playerFreeGacha.FreeGachaDt = now;
            playerFreeGacha.StartTimeForChargeFreeGacha = period;
            return playerFreeGacha;
        }
        var seconds = (now - playerFreeGacha.FreeGachaDt).TotalSeconds;
        playerFreeGacha.RewardCount = Math.Min(playerFreeGacha.RewardCount + (int)(seconds / period), product.RewardCount);
        playerFreeGacha.FreeGachaDt = now - TimeSpan.FromMilliseconds(Math.Round(seconds % period * 1000));
        playerFreeGacha.StartTimeForChargeFreeGacha = period - (int)seconds % period;
        return playerFreeGacha;
    }
}
