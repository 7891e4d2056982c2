using System.Diagnostics.CodeAnalysis;

namespace Game.Tests.Server;

/// <summary>
/// One rider's survival: duel after duel over the same line, with what is left of his health, his shield and his free skills. Of the
/// others only his opponent has a seat. The next one comes by himself, soon after the rider has asked.
/// </summary>
public sealed partial class SurvivalRoom : TestRoom
{
    private const float SecondsOfSearch = 2;
    /// <summary>Of a skill whose free uses are gone.</summary>
    private const int PaidUses = 20;

    private readonly Member rider;
    private readonly OfflineCharacter champion;
    private readonly List<int> items;
    private DateTime startedAt;
    private int fights;
    private float away;

    [SetsRequiredMembers]
    internal SurvivalRoom(Entrant entrant) : this(entrant.Member, ChampionOf(entrant.Member, entrant.Items), entrant.Items)
    {
    }

    [SetsRequiredMembers]
    private SurvivalRoom(Member rider, OfflineCharacter champion, List<int> items)
        : base(BattleMode.Survival, SetUp((champion, items)), rider)
    {
        (this.rider, this.champion, this.items, HasEnded) = (rider, champion, items, true);
        TimeLimit = l_SystemVariable.GetData<int>(SystemVariable.SurvivalBattleTime);
        Playing = Seat.Calmly;
        GivePaidUses();
    }

    public SurviveRoomConnectionInfo Entrance => new() { Ip = Address.Ip, Port = Port, Gsk = Address.Gsk, MatchNo = Port };

    /// <summary>None while the riders gather.</summary>
    public SurvivalRun? Run { get; private set; }
    /// <summary>Who is still in; the first one comes next.</summary>
    public List<Member> Others { get; } = [];
    public Seat Mine => this[rider];
    /// <summary>In the fight, or in the one before.</summary>
    public Seat His => Seats[^1];

    /// <summary>Off, and the next opponent comes when a test calls <see cref="Meet"/>.</summary>
    public bool IsSearching { get; set; } = true;

    private static int GetawaySkill => l_SystemVariable.GetData<int>(SystemVariable.SurvivalGetawaySkillId);

    public void Open(IReadOnlyCollection<Member> riders)
    {
        (Run, startedAt) = (new() { Riders = riders.Count }, Clock.Local);
        Others.AddRange(riders.Where(other => other != rider));
        Scheduler.AddSchedule(l_SystemVariable.GetData<int>(SystemVariable.SurvivalTimeOutSec), CallOff);
    }

    public override void Pass(float seconds)
    {
        base.Pass(seconds);
        away = Run is null || Mine.Line is { IsOpen: true } ? 0 : away + seconds;
        if (Run is { Rank: 0 } && away > Patience) Finish();
    }

    /// <summary>Before every fight, also by one who had lost his line in between.</summary>
    public SurvivalBattleStartRequestResult BattleStartRequset(long matchNo, long playerId)
    {
        Refusal.Require(Run is not null && HasEnded && (matchNo, playerId) == (Entrance.MatchNo, rider.PlayerId),
            ContentsErrorCode.CanotFindJoinableSurvivalMatch);
        (Mine.Line, Mine.HasLeft, choice) = (CurrentLine, false, null);
        var before = fights;
        Scheduler.AddSchedule(SecondsOfSearch, () =>
        {
            if (IsSearching && before == fights && Run.Rank == 0) Meet(Others[0], trace);
        });
        return new(DataOf(Mine, champion), startedAt);
    }

    public void Meet(Member opponent, ESurvivialMatchRequestType how = ESurvivialMatchRequestType.None)
    {
        var (health, shield, his) = (Mine.Status.health, Mine.Status.shield, ChampionOf(opponent, []));
        var skills = State.BattlePlayerSkillList!.FindAll(skill => skill.playerId == rider.PlayerId);
        Prepare(SetUp((champion, items), (his, [])), rider, opponent);
        (Mine.Status.health, Mine.Status.shield, trace) = (health, shield, default);
        loot = his.Items.FindAll(item => item.Item.MainCategory is ItemMainCategory.Weapon or ItemMainCategory.Armor
            && Gear.Fits(item.ItemId, champion.Player.BodyType));
        foreach (var skill in State.BattlePlayerSkillList!.Where(skill => skill.playerId == rider.PlayerId))
            if (skills.Find(known => known.slotId == skill.slotId) is { } known) skill.CopySkill(known);
        His.Ready();
        Mine.Notify<BattleSurvivalNotiRPC.Client>().SurviveBattleStart(
            DataOf(His, his), how, ++fights, MatchAnswers.MapOf(rider.Rider.Player.ArenaRank).Id, 3, 0);
    }

    /// <summary>The connection was made before any fight, so the number of the room is none that the rider could know.</summary>
    public BattleJoinResult SurvivalBattleJoin(long playerId, long roomNo) => Join(playerId, State.roomNo);

    public void SurvivalBattleReady(long playerId) => Ready(playerId);

    public DateTime SurvivalBattlePing(DateTime time) => time;

    public void SurvivalBattleLoadingKeepAlive() { }

    private static OfflineCharacter ChampionOf(Member member, List<int> items) =>
        member.Service<SurvivalService>().Champion(items);

    /// <summary>The skill for a flight takes the first place for items.</summary>
    private static BattleSetup SetUp(params (OfflineCharacter Champion, List<int> Items)[] riders)
    {
        var setup = new BattleSetup();
        foreach (var (i, one) in riders.Index()) setup.Add(one.Champion, i + 1, [GetawaySkill, .. one.Items], false);
        return setup;
    }

    /// <summary>A flight is always free.</summary>
    private void GivePaidUses()
    {
        foreach (var skill in State.BattlePlayerSkillList!.Where(skill => skill.skillCount > 0))
        {
            skill.skillCountForSurvival = skill.skillId == GetawaySkill ? PaidUses : skill.skillCount;
            skill.maxSkillCount = skill.skillCount += PaidUses;
        }
    }

    private SurvivalUserData DataOf(Seat seat, OfflineCharacter look)
    {
        var id = seat.PlayerId;
        return new()
        {
            player = look.Player, playerLook = look.MatchInfo.playerLook, profile = seat.Member.Profile, passiveStatList = look.Skills,
            skillList = State.BattlePlayerSkillList!.FindAll(row => row.playerId == id),
            buffList = State.BattlePlayerBuffList!.FindAll(row => row.playerId == id),
            itemList = State.BattlePlayerItemList!.FindAll(row => row.playerId == id),
            specialOptionList = State.BattlePlayerSpecialOptionList!.FindAll(row => row.PlayerID == id),
            ability = seat.Fighter.Ability!, status = seat.Status, weapon = seat.Fighter.Weapon!, vehicle = seat.Fighter.Vehicle!,
            teamId = seat.Fighter.teamId, killCnt = seat.Member == rider ? Run!.Kills : 0, matchStartDate = startedAt,
        };
    }
}
