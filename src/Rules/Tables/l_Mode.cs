namespace Rules;

public static class l_Mode
{
    /// <summary>The price of the next revival: each one that is paid in the same currency costs the first price more.</summary>
    /// <param name="currentReviveCountForRevivalType">Revivals already paid in this currency in this battle.</param>
    public static long CalculateReviveMoney(int playerLevel, int currentReviveCountForRevivalType, RevivalType revivalType, int modeId) =>
        (currentReviveCountForRevivalType + 1L) * revivalType switch
        {
            RevivalType.GoldBar => l_SystemVariable.GetData<int>(SystemVariable.RevivleGoldBarDefaultMoney),
            RevivalType.Gold => l_SystemVariable.GetData<int>(SystemVariable.RevivleGoldCoinDefaultMoney),
            _ => 0,
        };
}
