namespace Rules;

public sealed partial class vt_Player
{
    /// <summary>A character as it starts; storing it gives it its id.</summary>
    public static vt_Player CreatePlayer(long accountId, string characterName, BodyType bodyType) => new()
    {
        AccountId = accountId,
        PlayerName = characterName,
        BodyType = bodyType,
        Level = 1,
        StatPoint = 1,
        CreateDt = Clock.Local,
        LastLoginDt = Clock.Local,
        ShowArmsCostume = true,
        ShowBootsCostume = true,
        ShowChestCostume = true,
        ShowHelmetCostume = true,
        Gold = l_SystemVariable.GetData<int>(SystemVariable.GiveGold),
        Face = l_SystemVariable.GetBasicFace(bodyType),
        Hair = l_SystemVariable.GetBasicHair(bodyType),
    };

    /// <summary>Adds experience and passes every level that it pays for. Past the last level there is none to look up.</summary>
    public static vt_Player ProcessForExp(vt_Player player, int acquiredExp)
    {
        var level = LevelRow(player.Level);
        player.Exp += acquiredExp;
        while (level.NeedExp <= player.Exp)
        {
            player.Level++;
            player.Exp -= level.NeedExp;
            level = LevelRow(player.Level);
        }
        return player;
    }

    /// <summary>Whether the character is a national athlete of this weapon.</summary>
    public static bool checkNationalAthlete(ItemSubCategory a_iscWeapon, int iValue) =>
        (a_iscWeapon.IsBowType() || a_iscWeapon.IsCrossbowType())
        && (iValue >> (a_iscWeapon - ItemSubCategory.ShortBow + 1) & 1) == 1;

    public static bool checkNationalAthlete(int iValue) => (iValue & 1) == 1;

    private static l_Character LevelRow(int level) => l_Character.Find(level) ?? throw new Orin2Exception
    {
        ErrorCode = ContentsErrorCode.UndefinedException,
        Why = $"Can't Find l_Character Data by level : {level}",
    };
}
