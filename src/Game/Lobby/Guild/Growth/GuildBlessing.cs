namespace Game.Lobby;

using static GuildWords;

/// <summary>A level of one of the guild's four lines: three of buffs, and that of attendance, which has the type 0.</summary>
public readonly record struct GuildBlessing(int Type, int Level)
{
    public const int Lines = 4;

    public bool IsAttendance => Type == (int)GuildForm.BuffType.None;

    public l_GuildBuff? Buff
    {
        get
        {
            var key = (Type, Level);
            return l_GuildBuff.List.Find(row => (row.GuildBuffType, row.GuildBuffLevel) == key);
        }
    }

    public l_GuildDailyReward? Reward => IsAttendance ? GuildRewardStep.RowOf(Level) : null;
    public bool Exists => Buff is not null || Reward is not null;
    public bool IsEnchanted => !IsAttendance && Cache.Me.IsGuildEnchantBuff(Type, Level);
    public int Points => Buff?.NeedGuildPoint ?? Reward?.NeedGuildPoint ?? 0;

    public string Name => Buff is { } buff
        ? LocalSwitch.GetLocalGuildBuffMessage(buff.TextId).TitleText
        : Text(UI_MESSAGE.GuildAttendencePopupLevel, Level);

    public string Icon => Buff is { } buff
        ? l_Buff.Find(IsEnchanted ? buff.GuildBuffFunction2 : buff.GuildBuffFunction1)?.Icon ?? ""
        : Reward?.DailyRewardIcon ?? "";

    /// <summary>The grid has a row for each level, with attendance last.</summary>
    public static GuildBlessing At(int index) => new((index + 1) % Lines, index / Lines + 1);

    public static GuildBlessing? CarriedBy(vt_GuildMember? member) =>
        member is { BuffType: > 0 } ? new(member.BuffType, member.BuffLevel) : null;

    /// <summary>How far the guild has come in this line.</summary>
    public int Reached(vt_Guild guild) => (GuildForm.BuffType)Type switch
    {
        GuildForm.BuffType.ArenaBuff => guild.Buff1Level,
        GuildForm.BuffType.SuppressBuff => guild.Buff2Level,
        GuildForm.BuffType.SupplyBuff => guild.Buff3Level,
        _ => guild.AttendanceLevel,
    };
}
