namespace Rules;

/// <summary>The skills that the rules know by name. They are rows of the skill table like all others.</summary>
public static class SkillIds
{
    public const int PlainArrow = 20002;
    public const int Fire = 20003;
    public const int Electric = 20004;
    public const int Ice = 20005;
    public const int Poison = 20006;
    public const int Dumpling = 20007;
    public const int RiceBall = 20008;
    public const int Spur = 20009;
    public const int Clone = 20010;
    public const int Shield = 20011;

    /// <summary>Shot at everybody on the other side while the shooter puts his bow away.</summary>
    public const int ArrowRain = 20012;

    /// <summary>Everybody has it in league matches.</summary>
    public const int LeagueShield = 20014;
}
