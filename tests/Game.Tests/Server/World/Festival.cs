/*
 * Fills a test world with running events and hot times, built partly from the game's tables and
 * partly from constants. Plain events are RunningEvent objects with fixed settings, while Daily,
 * Subscription and Draws add rules of their own. In those, Act pays a reward or refuses, and
 * SettingsOf describes the event to the client from the same Progress. Act gives rewards through
 * Progress.Win, and the counts in Times and Today then decide the next state, reward or price.
 */
namespace Game.Tests.Server;

/// <summary>One running event for each kind of module, and two hot times.</summary>
public static class Festival
{
    /// <summary>A product that pays gold bars for a week.</summary>
    public const int DailyPurse = 605;

    /// <summary>Types of events: one for each of the three groups, and that of tasks.</summary>
    private const int General = 306, GiftBag = 302, SuperBox = 322, Tasks = 2;
    /// <summary>The client knows these tabs by their ids.</summary>
    private const long CalendarTab = 202208310001, RaidTab = 202208310002, SurvivalTab = 202208310003;
    /// <summary>
    /// Item ids, looked up in l_Item, except SmithsBestFinds, which is an item group shown as a
    /// box's highlights.
    /// </summary>
    private const int GoldBars = 1, Gold = 2, EventCoins = 9, TravellersBox = 15001, SmithsBox = 15002, SmithsBestFinds = 1023;
    private const int GearTab = 1, PacksTab = 6, StartersBundle = 601;
    /// <summary>
    /// Values for Line, shared by events that belong together: EveryDay, for one, is given to
    /// NewAtt, Attendance, OldPlayer and AttProduct.
    /// </summary>
    private const int EveryDay = 26, TryYourLuck = 27, ForCoins = 28, SaddleUp = 29;

    /// <summary>The days of the returning player's page, the last one cut short.</summary>
    private static readonly int[] Refunds = [100, 200, 300, 500, 1000, 2000, 2600];

    /// <summary>
    /// To be called once for a world, as it appends: a second call would repeat the ids and module
    /// names by which events are found. The tables of attendance and of event tasks must have a
    /// first row.
    /// </summary>
    public static void Begin(TestWorld world)
    {
        var calendar = l_EventAttendanceMaster.List[0];
        // One of each item, in the order of the table, which becomes the order of the days.
        var days = l_EventAttendance.List.Where(day => day.AttendanceGroup == calendar.AttendanceGroup).Select(day => (day.ItemId, 1));
        world.Events.AddRange(
        [
            new(CalendarTab, "NewAtt", General, 2) { Line = EveryDay },
            new(l_AchievementEvent.List[0].Evtid, "Quest", Tasks, 5),
            new Daily(calendar.EventId, "Attendance", General, 17, [.. days], taken => new { attDate = taken, titleInfo = 11 })
            {
                Line = EveryDay,
            },
            new(RaidTab, "Raid", General, 7) { Line = SaddleUp },
            new(SurvivalTab, "Survival", General, 18) { Line = SaddleUp },
            new(1, "Basic", General, 20) { RewardItem = SmithsBox, Settings = new { linkTapId = GearTab } },
            new(2, "Banner", General, 19) { Settings = new { notice = "https://archery-battle.example/festival" } },
            new(3, "Shop", General, 3) { Line = ForCoins, Settings = new { costId = EventCoins } },
            new Daily(4, "OldPlayer", General, 8, [.. Refunds.Select(bars => (GoldBars, bars))],
                taken => new { attDate = taken, rechargeCount = Refunds.Sum() }) { Line = EveryDay },
            new(5, "CumulativeRecharge", General, 21) { Settings = new { endtime = $"{Clock.Local.AddDays(6):yyyy-MM-dd}" } },
            new(6, "NewShop", GiftBag, 22) { Settings = new { tabid = PacksTab } },
            new(7, "OneGift", GiftBag, 6)
            {
                Settings = new { tabid = PacksTab, specific = new { products = new[] { new { pid = StartersBundle, limit = 1 } } } },
            },
            new Subscription(8) { Line = EveryDay },
            new(9, "Gacha3", GiftBag, 24) { Settings = new { selectedId = 603, pids = new[] { 602, 603, 604 } } },
            new Draws(10, "Gacha", General, 4, [new(TravellersBox, GoldBars, 10, 3, Lotto: 500)]) { Line = TryYourLuck },
            new Draws(11, "Gacha2", SuperBox, 25, [new(TravellersBox, Gold, 900, 5), new(SmithsBox, GoldBars, 60, 3, SmithsBestFinds)]),
        ]);
        world.HotTimes.AddRange([HotTime(12, 9, "Icon_PassExp"), HotTime(13, 10, "Icon_Coin")]);
    }

    /// <summary>
    /// A hot time has no rules or progress, so it is a finished element rather than a RunningEvent.
    /// Its 150 minutes run from the moment the world is filled.
    /// </summary>
    private static vv_EventElement HotTime(long id, int title, string picture) => new()
    {
        EventId = id, TitleId = title, TitleTopId = title, TitleInfoId = 14, PrefabName = picture, State = EEventJoinStatus.Joined,
        EndTime = Clock.Local.AddMinutes(150), Extension = "",
    };

    /// <summary>One reward a day, in their order.</summary>
    private class Daily(long id, string module, int type, int title, (int Item, int Count)[] days, Func<int, object> settings)
        : RunningEvent(id, module, type, title)
    {
        /// <summary>
        /// The number of rewards taken so far is the index of the next: after three refunds,
        /// days[3] pays 500 gold bars. The check before it also keeps the index in range, since a
        /// finished row is Completed and not Achieved.
        /// </summary>
        public override List<vt_PlayerItem> Act(Progress progress, Dictionary<string, int>? wish)
        {
            Refusal.Require(StateOf(progress) == EEventJoinStatus.Achieved, ContentsErrorCode.AlreadyRewardedForAttendance);
            return progress.Win(days[progress.Times].Item, days[progress.Times].Count);
        }

        /// <summary>
        /// The end is tested first, so taking the last reward gives Completed at once and not
        /// Joined for the rest of that day.
        /// </summary>
        protected override EEventJoinStatus StateOf(Progress progress) => progress.Times == days.Length ? EEventJoinStatus.Completed
            : progress.Today() > 0 ? EEventJoinStatus.Joined : EEventJoinStatus.Achieved;

        protected override object SettingsOf(Progress progress) => settings(progress.Times);
    }

    /// <summary>A week of daily rewards for those who have bought its product.</summary>
    private sealed class Subscription(long id) : Daily(id, "AttProduct", GiftBag, 23, [.. Enumerable.Repeat((GoldBars, 50), 7)],
        taken => new { pid = DailyPurse, stepRemainTick = TimeSpan.FromDays(7 - taken).Ticks })
    {
        // Daily.Act asks for the state through this override, so nothing is paid before the
        // product is bought. From then on the usual daily rules hold, and with 2 rewards taken
        // stepRemainTick stands for 5 days.
        protected override EEventJoinStatus StateOf(Progress progress) =>
            progress.Member.Rider.Sales.ContainsKey(DailyPurse) ? base.StateOf(progress) : EEventJoinStatus.BeforeJoin;
    }

    /// <param name="Highlights">The group on the cards beside the box.</param>
    /// <param name="Lotto">Where it is set, the box holds a multiple of so much gold.</param>
    private sealed record Box(int Item, int Money, int Cost, int Limit, int Highlights = 0, int Lotto = 0);

    /// <summary>Boxes of which each draw of a day costs half as much again as the one before.</summary>
    private sealed class Draws(long id, string module, int type, int title, Box[] boxes) : RunningEvent(id, module, type, title)
    {
        /// <summary>
        /// Dearer is a percentage, used for the price in Act and sent to the client as
        /// extraPercent, so both reckon alike.
        /// </summary>
        private const int Dearer = 150, Offered = 1, OverForToday = 2, LeastMultiple = 1, GreatestMultiple = 10;

        public override List<vt_PlayerItem> Act(Progress progress, Dictionary<string, int>? wish)
        {
            // No wish means the first box. A wish must have the key "box", or the lookup throws; a
            // box that this event does not have is refused.
            var wanted = wish is null ? boxes[0].Item : wish["box"];
            var box = boxes.FirstOrDefault(one => one.Item == wanted) ?? throw Refusal.Of(ContentsErrorCode.InvalidRequest);
            var (drawn, member) = (progress.Today(box.Item), progress.Member);
            // The limit is checked before paying, so a draw too many costs nothing. Spending comes
            // before Win, so a rider who cannot pay wins nothing.
            Refusal.Require(drawn < box.Limit, ContentsErrorCode.ShopProductExceedBuyCount);
            // The price is cut to a whole number: a box of 900 costs 900, 1350, 2025 and then 3037
            // for 3037.5. The count is kept per box and day, so the price starts again the next
            // day.
            member.Rider.Spend(l_Item.find(box.Money).SubCategory, (int)(MathF.Pow(Dearer * 0.01f, drawn) * box.Cost), member.Account);
            // Both ways hand the box's item to Win as the last argument, the key with which Today
            // is asked for the draws. With a Lotto of 500, a multiple of 3 pays 1500 gold.
            return box.Lotto == 0
                ? progress.Win(box.Item, 1, box.Item)
                : progress.Win(Gold, box.Lotto * EngineRandom.Range(LeastMultiple, GreatestMultiple), box.Item);
        }

        /// <summary>
        /// Limits and states go by the box, while totaljoin is the count of the whole event and the
        /// same in each row.
        /// </summary>
        protected override object SettingsOf(Progress progress) => new
        {
            tooltipon = 1,
            GoldEventBDetailName = "Event_GachaDetailView",
            gacha = new
            {
                box = new { type = 1, list = boxes.Select(Describe) },
                progress = boxes.Select(box => new
                {
                    id = box.Item,
                    dayjoin = progress.Today(box.Item),
                    totaljoin = progress.Times,
                    lotto = progress.LastWin,
                    state = progress.Today(box.Item) < box.Limit ? Offered : OverForToday,
                }),
            },
        };

        /// <summary>
        /// Holds what is the same for all players. The normal preview is the item group in the
        /// first slot of the box's reward pack, so the box needs a row in l_RewardGroupPack.
        /// </summary>
        private static object Describe(Box box)
        {
            var group = l_RewardGroupPack.Find(l_Item.find(box.Item).RewardGroup)!.RewardGroupd1;
            return new
            {
                boxItemId = box.Item,
                costType = box.Money,
                baseCost = box.Cost,
                extraPercent = Dearer,
                daylimit = box.Limit,
                icon = "",
                predictNormal = group,
                predictChoosen = box.Highlights,
                lottomin = LeastMultiple,
                lottomax = GreatestMultiple,
                lottoseed = box.Lotto,
            };
        }
    }
}
