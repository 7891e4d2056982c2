namespace Game.Data;

public sealed partial class UserCache
{
    /// <summary>The marks "new" on the lobby's buttons.</summary>
    public bool newPostFlag, newAchievement, newAchievementEvent, newAchievementDaily, newAttendanceReward, newQuest,
        newFriendInviteList, newSkill, newInven, newShop, newMysteriousShop, newIndulgenceShop, newAttendance_Accrue,
        newAttendance_Continue, newArenaSeasonStart, newArenaSeasonFinish, newRivalRankingResult, newGuild, newStarBox, newEvent,
        newWelfare, newRaid, newSurvival, newPass, newPassDaily, newPassWeek, newPassCurrent, newPatrolHunt, newFirstRecharge;

    /// <summary>Buttons that are there only for a time.</summary>
    public bool showPatrolHunt, showFirstRecharge, showMountBox, showGrowUpBox;

    /// <summary>The picture on the sign of the event shop; without one there is no such shop.</summary>
    public string? newShopEvent;
    public bool advertiseEnabled;

    /// <summary>Seconds until the next golden arrow, and from one to the next.</summary>
    public int GoldArrowNextTime;
    public int GoldArrowAllTime;
    /// <summary>The server time from which those two count their seconds.</summary>
    public DateTime GoldArrowTimesTold;

    public ShopDisplayResult? ShopDisplayResult;
    public List<vt_PlayerFreeGacha> FreeGachaInfoList = [];
    public List<TermProduct> BuyTermList = [];

    /// <summary>The lobby has asked for everything that it shows at its start.</summary>
    public bool LOBBYINITCOMPLETE;

    /// <summary>He has entered a duel whose result he has not seen: the lobby may know another standing than the cache.</summary>
    public bool IsMatchOpen;
    /// <summary>What the lobby asks for at its start has been asked for in this session.</summary>
    public bool HasLobbyStarted;

    /// <summary>The panel of the lobby's smaller buttons is open.</summary>
    public bool LOBBY_RECYCLE = true;

    /// <summary>Where a result screen or the end of a replay sends the lobby; 0 is nowhere.</summary>
    public int LOBBY_RESULT;
    /// <summary>The values of <see cref="LOBBY_RESULT"/>.</summary>
    public const int ToBag = 1, ToSkills = 2, ToDuels = 3;

    /// <summary>Completed achievements that he has left a result too soon to be told of.</summary>
    public List<int> UntoldAchievements = [];

    /// <summary>Takes over the lobby's marks as the server sent them.</summary>
    public void TakeMarks(UINew marks)
    {
        newPostFlag = marks.Mail;
        newAchievement = marks.Achievement;
        newAchievementEvent = marks.EventAchievement == 1;
        newAchievementDaily = marks.DailyAchievement;
        newAttendanceReward = marks.Reward;
        newFriendInviteList = marks.Friend;
        newSkill = marks.Skill;
        newInven = marks.Inventory;
        newShop = marks.Shop;
        newMysteriousShop = marks.MysteriousShop;
        newIndulgenceShop = marks.IndulgenceShop;
        newAttendance_Accrue = marks.AccrueAttendance;
        newAttendance_Continue = marks.ContinueAttendance;
        newArenaSeasonStart = marks.ArenaSeasonStart;
        newArenaSeasonFinish = marks.ArenaRankingReward;
        newRivalRankingResult = marks.RivalRankingResult;
        newGuild = marks.Guild;
        newPass = marks.BattlePass;
        newPassDaily = marks.PassDaily;
        newPassWeek = marks.PassWeek;
        newPassCurrent = marks.PassCurrent;
        newPatrolHunt = marks.PatrolHunt;
        showPatrolHunt = marks.PatrolHuntHide;
        newFirstRecharge = marks.RechargeActive == 1;
        showFirstRecharge = marks.RechargeActive != 2;
        showMountBox = marks.HorseGift;
        showGrowUpBox = marks.GrowthGift;
        newShopEvent = marks.ShopSignBoard;
        NationalAthlete = marks.NationalAthlete;
        advertiseEnabled = marks.Advertisement;
        AdsManager.I.RemainSecs = marks.ExpectedNextAdEnable;
        GoldArrowNextTime = marks.GoldenArrowAddNeedTime;
        GoldArrowAllTime = marks.GoldenArrowRefreshTime;
        GoldArrowTimesTold = ServerClock.Now;
    }
}
