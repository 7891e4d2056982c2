namespace Game.Net;

/// <summary>One character of the saved account, with what belongs to it. What can be set is saved; the rest follows from it.</summary>
public sealed partial class OfflineCharacter
{
    public vt_Player Player { get; set; } = new();
    /// <summary>What the character wears, one record for each page.</summary>
    public List<vt_PlayerCostume> Costumes { get; set; } = [];
    /// <summary>What the character has learned, a list for each page.</summary>
    public List<List<vt_StatOption>> SkillPages { get; set; } = [[]];
    public List<vt_PlayerItem> Items { get; set; } = [];
    /// <summary>What waits in the mail.</summary>
    public List<vt_Gift> Gifts { get; set; } = [];
    /// <summary>The latest day on which the character was played; see <see cref="SavedTime"/> for a clock that goes back.</summary>
    public DateTime Day { get; set; }
    /// <summary>Since when the next golden arrow is being made; nothing while the quiver is full.</summary>
    public DateTime? ArrowsSince { get; set; }

    public List<BattlePVESingleStage> Stages { get; set; } = [];
    /// <summary>The rewards for a chapter's stars that were taken: chapter × 10 + step.</summary>
    public List<int> StarRewards { get; set; } = [];
    public int SweepsToday { get; set; }

    public int ArenaPoint { get; set; }
    public int ArenaWins { get; set; }
    public int ArenaLosses { get; set; }
    public int WinningStreak { get; set; }
    public int LongestStreak { get; set; }
    public int MatchesToday { get; set; }
    /// <summary>The rows of the arena's daily rewards that were taken today.</summary>
    public List<int> ArenaRewardsToday { get; set; } = [];
    public ChestShelf Chests { get; set; } = new();
    /// <summary>How his own duels went, with each kind of weapon.</summary>
    public List<BattleStatisticsInfo> WeaponRecords { get; set; } = [];
    /// <summary>What helps him for some days outside battles.</summary>
    public List<Buff> Buffs { get; set; } = [];

    /// <summary>How often each product was bought.</summary>
    public Dictionary<int, int> Sales { get; set; } = [];
    public DailyOffers Offers { get; set; } = new();
    public List<vt_PlayerFreeGacha> FreeDraws { get; set; } = [];

    public Deeds Deeds { get; set; } = new();
    /// <summary>The quests whose reward was taken, and how far the next one has come.</summary>
    public List<int> QuestsDone { get; set; } = [];
    public int QuestCount { get; set; }
    public int PassPoints { get; set; }
    public int PassLevelsTaken { get; set; }
    public List<int> HuntTasksTaken { get; set; } = [];
    public List<int> HuntBonusesTaken { get; set; } = [];

    public vt_PlayerCostume Costume => Costumes[Player.CurrentSkillPages];

    public List<vt_StatOption> Skills => SkillPages[Player.CurrentSkillPages];

    public int Arena => ArenaRanks.ArenaOf(Player.ArenaRank);

    public SkillBook Book => new()
    {
        Pages = SkillPages.ConvertAll(page => new SkillPage { Skills = page }),
        SelectedPage = Player.CurrentSkillPages,
        SkillPoints = l_SystemVariable.GetData(SystemVariable.CharacterBaseStatPoint, 0)
            + l_Character.List.Where(row => row.Level <= Player.Level).Sum(row => row.GiveStatPoint),
    };

    /// <summary>
    /// The stage cleared last on the way through the chapters; an empty one before the first. Practice lies off that way.
    /// </summary>
    public BattlePVESingleStage LastStage =>
        Stages.Where(stage => stage is { ClearCount: > 0, ChapterId: > 0 }).MaxBy(stage => stage.StageId) ?? new() { ChapterId = 1 };

    public vt_Profile Profile => new()
    {
        AccountId = Player.AccountId, PlayerId = Player.PlayerId, PlayerName = Player.PlayerName, Level = Player.Level, IsOnline = true,
        BodyType = Player.BodyType, ArenaRank = Player.ArenaRank, ArenaPoint = ArenaPoint, ProfileImage = Player.ProfileImage,
        ProfileFrame = Player.ProfileFrame, LastLoginDt = Player.LastLoginDt, GuildName = "", FacebookId = "", Country = "",
    };

    public MatchUserInfo MatchInfo => new()
    {
        player = Player, costume = Costume, profile = Profile, playerLook = vt_PlayerCostume.GetPlayerLook(Costume, Items, Player),
        skillIdList = [.. Arrows.Select(static skill => BattleSetup.ArrowOf(skill.StatType))],
        skillCountList = [.. Arrows.Select(static skill => vt_StatOption.GetRawValueByType((int)skill.StatType, skill.StatOptionLevel))],
        arenaPoint = ArenaPoint, continuityWinCount = WinningStreak,
    };

    private IEnumerable<vt_StatOption> Arrows => Skills.Where(static skill => skill.Equipped > 0).OrderBy(static skill => skill.Equipped);

    public int StarsIn(int chapterId) => Stages.Where(stage => stage.ChapterId == chapterId).Sum(stage => StarCode.Count(stage.ClearRank));
}
