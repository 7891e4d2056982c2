namespace Game.Net;

/// <summary>One character of the saved account, with what belongs to it.</summary>
public sealed partial class OfflineCharacter
{
    private const int MostStars = 3;

    public vt_Player Player { get; set; } = new();
    public vt_PlayerCostume Costume { get; set; } = new();
    public List<vt_PlayerItem> Items { get; set; } = [];
    /// <summary>What the character has learned, a list for each page.</summary>
    public List<List<vt_StatOption>> SkillPages { get; set; } = [[]];
    public List<BattlePVESingleStage> Stages { get; set; } = [];
    /// <summary>The day for which the stages count their clears of today.</summary>
    public DateTime StageDay { get; set; }
    /// <summary>The rewards for a chapter's stars that were taken: chapter × 10 + step.</summary>
    public List<int> StarRewards { get; set; } = [];
    public int ArenaPoint { get; set; }
    public int ArenaWins { get; set; }
    public int WinningStreak { get; set; }

    public List<vt_StatOption> Skills => SkillPages[Player.CurrentSkillPages];

    public SkillBook Book => new()
    {
        Pages = SkillPages.ConvertAll(page => new SkillPage { Skills = page }),
        SelectedPage = Player.CurrentSkillPages,
        SkillPoints = l_SystemVariable.GetData(SystemVariable.CharacterBaseStatPoint, 0)
            + l_Character.List.Where(row => row.Level <= Player.Level).Sum(row => row.GiveStatPoint),
    };

    /// <summary>The stage cleared last on the way through the chapters; an empty one before the first.</summary>
    public BattlePVESingleStage LastStage => Stages.Where(stage => stage.ClearCount > 0).MaxBy(stage => stage.StageId) ?? new() { ChapterId = 1 };

    public vt_Profile Profile => new()
    {
        AccountId = Player.AccountId, PlayerId = Player.PlayerId, PlayerName = Player.PlayerName, Level = Player.Level, IsOnline = true,
        BodyType = Player.BodyType, ArenaRank = Player.ArenaRank, ArenaPoint = ArenaPoint, ProfileImage = Player.ProfileImage,
        ProfileFrame = Player.ProfileFrame, LastLoginDt = Player.LastLoginDt, GuildName = "", FacebookId = "", Country = "",
    };

    public MatchUserInfo MatchInfo => new()
    {
        player = Player, costume = Costume, profile = Profile, playerLook = vt_PlayerCostume.GetPlayerLook(Costume, Items, Player),
        skillIdList = [], skillCountList = [], arenaPoint = ArenaPoint, continuityWinCount = WinningStreak,
    };

    public vt_PlayerItem Item(long uiid) =>
        Items.Find(item => item.ItemUiid == uiid) ?? throw new Orin2Exception { ErrorCode = ContentsErrorCode.ItemDoesNotExist };

    public void BeginDay()
    {
        if (StageDay == Clock.Local.Date) return;
        StageDay = Clock.Local.Date;
        foreach (var stage in Stages) stage.ClearCountToday = 0;
    }

    public static int StarsOf(int code) => code.ToString().Count(digit => digit == '1');

    /// <summary>Stars once won stay, whatever a later battle brings.</summary>
    public static int JoinStars(int before, int now)
    {
        var joined = 0;
        for (var (place, star) = (1, 0); star < MostStars; star++, place *= 10)
            if (before / place % 10 == 1 || now / place % 10 == 1) joined += place;
        return joined;
    }
}
