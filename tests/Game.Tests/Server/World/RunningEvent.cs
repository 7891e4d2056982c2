using System.Text.Json;

namespace Game.Tests.Server;

/// <summary>An event of the <see cref="TestWorld"/>. It only shows something; the kinds in <see cref="Festival"/> do more.</summary>
/// <param name="module">The name of its template, behind "EventModule_".</param>
/// <param name="type">Decides the group in which it is listed.</param>
/// <param name="title">Among the texts of events.</param>
public class RunningEvent(long id, string module, int type, int title)
{
    private const int OnlyForAShortTime = 14;

    public long Id => id;
    public string Module => module;
    public DateTime End { get; set; } = Clock.Local.Date.AddDays(6);
    /// <summary>The text below its name.</summary>
    public int Line { get; init; } = OnlyForAShortTime;
    public int RewardItem { get; init; }
    /// <summary>Travels as JSON.</summary>
    public object? Settings { get; init; }

    public vv_EventElement Show(Progress progress) => new()
    {
        EventId = id, EvtType = type, PrefabName = $"EventModule_{module}", EndTime = End, IsNew = progress.Times == 0,
        TitleId = title, TitleTopId = title, TitleInfoId = Line, State = StateOf(progress),
        RewardTable = RewardItem == 0 ? ERewardTable.None : ERewardTable.Item, RewardId = RewardItem,
        Extension = SettingsOf(progress) is { } settings ? JsonSerializer.Serialize(settings) : "",
    };

    /// <summary>Takes the price and answers what the rider got.</summary>
    public virtual List<vt_PlayerItem> Act(Progress progress, Dictionary<string, int>? wish) => [];

    protected virtual EEventJoinStatus StateOf(Progress progress) => EEventJoinStatus.Joined;

    protected virtual object? SettingsOf(Progress progress) => Settings;

    /// <summary>How far one rider has come in one event.</summary>
    public sealed class Progress(Member member)
    {
        public Member Member => member;
        /// <summary>Each time that he took part: the day, and the box where there are any.</summary>
        public List<(DateTime Day, int Box)> Turns { get; } = [];
        public int LastWin { get; set; }

        public int Times => Turns.Count;

        public int Today(int box = 0) => Turns.Count(turn => turn == (Clock.Local.Date, box));

        public List<vt_PlayerItem> Win(int itemId, int count, int box = 0)
        {
            var won = member.Rider.Receive(itemId, count, member.Account);
            Turns.Add((Clock.Local.Date, box));
            LastWin = count;
            return won;
        }
    }
}
