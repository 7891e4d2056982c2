namespace Game.Ui;

public static partial class UIHelper
{
    /// <summary>Whose pictures of armour and costumes a build shows: the big and the small rider share theirs.</summary>
    public static string ConvertBodyType(BodyType type) => type switch
    {
        BodyType.Normal => "HN",
        BodyType.Big or BodyType.Small => "HS",
        _ => "",
    };

    /// <summary>A player's name as labels show it. Riding for a nation does not change it.</summary>
    public static string GetNationalAthleteName(int nationalAthlete, string name) => ForeignText.Line(name);

    public static string GetNationalAthleteName(vt_Player player) => GetNationalAthleteName(player.NationalAthlete, player.PlayerName);
    public static string GetNationalAthleteName(vt_Profile profile) => GetNationalAthleteName(profile.NationalAthlete, profile.PlayerName);

    public static string GetMyNationalAthleteName() => ReplayManager.I.MeThen is { } then
        ? GetNationalAthleteName(then.MatchInfo.profile?.NationalAthlete ?? 0, then.PlayerName)
        : GetNationalAthleteName(Cache.Me.NationalAthlete, Cache.Me.SelectedPlayer?.PlayerName ?? "");

    /// <summary>True when the length is <b>not</b> acceptable.</summary>
    public static bool CheckStringMinMax(string text, int min, int max) => text.Length < min || text.Length > max;

    /// <summary>A name is Korean, Japanese or Chinese throughout; Latin letters and digits go with each.</summary>
    public static bool IsValidChar(string name) =>
        !LocalSwitch.NoKoreanLetter().IsMatch(name) || !LocalSwitch.NoJapaneseLetter().IsMatch(name)
        || !LocalSwitch.NoChineseLetter().IsMatch(name);

    public static float getViabilityForm(c_PlayerStatus status) => getViabilityNum(status);

    /// <summary>How much a rider bears: health and shield, over what gets through of a standard hit.</summary>
    public static float getViabilityNum(c_PlayerStatus status)
    {
        var scale = l_SystemVariable.GetData<int>("CharacterInfoViabilityScale");
        var attack = l_SystemVariable.GetData<int>("CharacterInfoViabilityAttack");
        var through = attack - attack * status.DefencePer / StatOptionHelper.GetUnitValueByStatType(StatOption.DefencePer) - status.Defence;
        // Armour that stops the whole hit must not turn the figure endless or negative.
        return scale * (status.CalcHealth + status.CalcShield) / Math.Max(through, 1);
    }

    /// <summary>The damage of one magazine over the seconds until the next one; 0 for what is no weapon.</summary>
    public static float getDPS(vt_PlayerItem weaponItem, c_PlayerStatus status)
    {
        if (l_Weapon.Find(weaponItem.ItemId) is not { } weapon) return 0;
        float cycle = status.CalcPullingTime + status.CalcReloadTime + weapon.RapidTime * (weapon.MaxMAG - 1);
        return cycle > 0 ? status.CalcAttack * weapon.MaxMAG / (cycle / 1000) : 0;
    }

    /// <summary>Between what the shots of a weapon lie whose attack lies between these two. Other gear has no such spread.</summary>
    public static (int Min, int Max) GetShotRange(int itemId, int least, int most)
    {
        var spread = l_Weapon.Find(itemId)?.RadomDmgRate ?? 0;
        return (least * (100 - spread) / 100, most * (100 + spread) / 100);
    }
}
