namespace Game.Tests.Balance.Year;

/// <summary>
/// A player who comes twice a day for about half an hour. He asks the account itself, as the screens do: nothing but his fights is drawn.
/// He takes what waits, spends on what he wants most, and saves for what he can't pay yet.
/// </summary>
internal sealed partial class Regular
{
    private const int Duels = 5, Raids = 1, RoadFights = 3, GoldOfABar = 100, GoldOfAFragment = 50;

    private readonly HeadlessHost host;
    private readonly LobbyOfflineProxy lobby;
    private readonly bool ridesRoad;
    private readonly Random luck;
    private readonly Hand hand;
    private int purchases, waited, defeats;

    /// <param name="luck">In his duels.</param>
    /// <param name="hand">The same.</param>
    public Regular(HeadlessHost host, BodyType body = BodyType.Normal, bool ridesRoad = true, int luck = 1, Hand? hand = null)
    {
        (this.host, this.ridesRoad, this.luck, this.hand) = (host, ridesRoad, new(luck), hand ?? Hand.Middling);
        Directory.CreateDirectory(Path.Combine(Files.Package, "server", "offline"));
        File.Copy(OfflineContent.PathIn(Path.Combine(ContentTables.Content, "server")),
            OfflineContent.PathIn(Path.Combine(Files.Package, "server")), overwrite: true);
        lobby = new(OfflineAccount.Begin(), new(), service => throw new NotSupportedException(service.Name));
        lobby.Me.Account.IsFinishedTutorial = true;
        lobby.Change(() => lobby.Answers<AuthAnswers>().CreatePlayer(body, "Maren"));
    }

    public OfflineCharacter Rider => lobby.Me.Selected;

    public long Bars => lobby.Me.Account.Cash;

    /// <summary>What each source has brought since the last look: gold, and what the rest would sell for.</summary>
    public Dictionary<string, long> Earned { get; } = [];

    private static IEnumerable<l_Item> Materials => l_Item.List.Where(item => item.MainCategory
        is ItemMainCategory.WeaponMaterial or ItemMainCategory.ItemMaterial or ItemMainCategory.VehicleMaterial);

    /// <summary>All his material, counted as so much of the simplest.</summary>
    public long Material => Materials.Sum(item => (long)Owned(item.Id) * (int)Math.Pow(3, item.Rank - 1));

    /// <summary>A gold bar counts as what gold it buys.</summary>
    private long Worth => Rider.Player.Gold + Bars * GoldOfABar + Rider.Player.FragmentCount * GoldOfAFragment
        + Rider.Items.Sum(piece => (long)piece.Item.SellCoinCount * piece.Count);

    private l_Item[] Worn => [.. WornPieces.Select(piece => piece.Item)];

    private List<vt_PlayerItem> WornPieces => vt_PlayerItem.GetEquippedItemList(Rider.Costume, Rider.Items);

    /// <summary>Days in a row on which he could afford nothing new.</summary>
    public int LongestWait { get; private set; }

    /// <summary>Duels that he has lost in a row.</summary>
    public int MostDefeats { get; private set; }

    /// <summary>Lives until the last arena. Answers as whom he has come to each, on the evening of that day.</summary>
    public static List<OfflineCharacter> Climb(HeadlessHost host, BodyType body, int luck)
    {
        var player = new Regular(host, body, luck: luck);
        var come = new List<OfflineCharacter>();
        for (var morning = Clock.Local; come.Count < l_ArenaPvpReward.List.Count; morning = morning.AddDays(1))
        {
            if (player.Rider.Arena > come.Count) come.Add(SavedRecords.Read(SavedRecords.Write(player.lobby.Me)).Selected);
            player.Live(morning);
        }
        return come;
    }

    public void Live(DateTime morning)
    {
        var bought = purchases;
        foreach (var hour in new[] { 0, 12 })
        {
            host.SkipTo(morning.AddHours(hour));
            lobby.Change(() =>
            {
                Collect();
                if (ridesRoad) Ride();
                Compete();
                Collect();
                Spend();
            });
        }

        waited = purchases > bought ? 0 : waited + 1;
        LongestWait = Math.Max(LongestWait, waited);
    }

    /// <summary>His line of the report.</summary>
    public object[] Cells(int days)
    {
        var weapon = Rider.Item(Rider.Costume.Weapon);
        var materials = Materials.GroupBy(item => item.Rank).Select(rank => rank.Sum(item => Owned(item.Id)));
        var deeds = l_Achievement.List.FindAll(row => row.Type == AchievementType.Accrue);
        return
        [
            Rider.Player.Level, Rider.Arena, Rider.LastStage.StageId,
            $"{weapon.Rank}+{weapon.Elv} {Rank(ItemMainCategory.Armor)} {Rank(ItemMainCategory.Vehicle)}", Rider.Player.Gold,
            Earned.Values.Sum() / days, Bars, Rider.Player.FragmentCount, deeds.Count(row => Rider.Deeds.Ever.Taken.Contains(row.Id)),
            $"{Best}/{families.Count}", Rider.Items.Count(item => item.Item.MainCategory == ItemMainCategory.Costume),
            Rider.ArenaWins, string.Join(' ', materials),
        ];
    }

    private void Count(string source, Action work)
    {
        MakeRoom();
        var before = Worth;
        work();
        OpenMail();
        Earned[source] = Earned.GetValueOrDefault(source) + Worth - before;
    }

    private T Ask<T>() where T : LobbyAnswers => lobby.Answers<T>();

    /// <summary>Everything that waits, as marks on the main screen would lead him to it.</summary>
    private void Collect()
    {
        var (calendar, deeds, pass, hunt) = (Ask<AttendanceAnswers>(), Ask<AchievementAnswers>(), Ask<PassAnswers>(), Ask<HuntAnswers>());
        if (calendar.IsRewardWaiting) Count("calendar", () => calendar.GetAttendanceReward());
        if (calendar.AreChestsWaiting) Count("days in a row", () => calendar.ClaimAttendanceReward());
        foreach (var free in Ask<ShopAnswers>().GetFreeGachaList().Where(free => free.RewardCount > 0))
            Count("free box", () => Ask<ShopAnswers>().Buy(free.ProductId));
        Count("arena's gifts", TakeArenaGifts);
        Count("quests", Follow);
        Count("deeds", () => Take(deeds.GetAccrueAchievements));
        Count("tasks", () => Take(deeds.GetDailyAchievements));
        Count("pass", () =>
        {
            Take(deeds.GetPassAccrueAchievements);
            Take(deeds.GetPassDailyAchievements);
            Take(deeds.GetPassWeekAchievements);
            if (pass.IsRewardWaiting) pass.GetBattlePassBonus(pass.GetBattlePassInfo().BattlePassLevel);
        });
        Count("hunt", () =>
        {
            if (!hunt.IsRunning) return;
            foreach (var task in hunt.GetPatrolHuntInfo().TaskInfo.SelectMany(day => day.TaskDay).Where(PatrolHuntItem.IsReady))
                hunt.GetPatrolHuntReward(task.PatrolHuntId);
        });
        Count("chests", OpenChests);
        SellWhatIsLeft();
    }

    private void Take(Func<List<vv_Achievement>> tasks)
    {
        while (tasks().Find(task => task is { Completed: true, IsReward: false }) is { } done)
            Ask<AchievementAnswers>().Compensate(done.AchievementId);
    }

    private void Take(Func<List<vv_AchievementDaily>> tasks)
    {
        while (tasks().Find(task => task is { Completed: true, IsReward: false }) is { } done)
            Ask<AchievementAnswers>().Compensate(done.AchievementId);
    }

    private void TakeArenaGifts()
    {
        var weekday = ((int)Rider.Day.DayOfWeek + 6) % 7 + 1;
        foreach (var gift in l_ArenaDailyReward.List.Where(row => row.DayOfWeek == weekday && row.Arena == Rider.Arena
            && row.NeedJoinCount <= Rider.MatchesToday
            && !Rider.ArenaRewardsToday.Exists(taken => l_ArenaDailyReward.Find(taken)!.NeedJoinCount == row.NeedJoinCount)))
            Ask<ArenaAnswers>().RequestDailyReward(gift.Id);
    }

    /// <summary>The guide's next quest: a stage must be won, whatever else it asks is done in passing.</summary>
    private void Follow()
    {
        var quests = Ask<QuestAnswers>();
        if (quests.GetQuests() is not [.., { IsReward: false } quest]) return;
        if (QuestGoal.Of((QuestCode)quest.ActionCode) is { Place: QuestPlace.Stage } goal && Rider.LastStage.StageId < goal.Target) return;
        quests.QuestAction(quest.ActionCode, quest.GoalCount);
        quests.QuestCompensate(quest.QuestId);
    }

    private void OpenChests()
    {
        var bag = Ask<InventoryAnswers>();
        foreach (var chest in Rider.Chests.Boxes.FindAll(chest => chest.State == TimeBox.cnst_iBoxStateUnLocked))
            bag.OpenTimeBox(chest.Itemuiid);
        while (Waiting() is { } next && Rider.HasBuff(UserCache.ChestKey)) bag.ChangeTimeBox(next.Itemuiid, TimeBox.ByKey);
        while (Waiting() is { } next
            && Rider.Chests.Boxes.Count(chest => chest.State == TimeBox.cnst_iBoxStateOpening) < Rider.ChestsAtATime)
            bag.StartTimeBox(next.Itemuiid);
        while (Rider.Chests.Stars >= (Rider.Chests.StarStepsTaken + 1) * ChestShelf.StarsOfAStep) bag.OpenTimeBox(0);

        // The longest first: there are twelve hours until he comes again.
        TimeBox? Waiting() => Rider.Chests.Boxes.Where(chest => chest.State == TimeBox.cnst_iBoxStateLocked)
            .MaxBy(chest => l_Item.Find(chest.ItemId)!.CoolTime);
    }

    private void OpenMail()
    {
        var mail = Ask<MailAnswers>();
        foreach (var gift in Rider.Gifts.ToList())
        {
            MakeRoom();
            var item = l_Item.Find(gift.ItemId)!;
            if (item.SubCategory != ItemSubCategory.ChooseBox) mail.ReceiveGift(gift.GiftId);
            else mail.ReceiveCanSelectGift(gift.GiftId, Choose(RewardText.List(item.ChooseItemID).ConvertAll(option => option.Item)));
        }
    }

    private int Choose(List<l_Item> options) => (options.Find(option => Gear.Is(option) ? IsBetter(option) : option.Id == Scarcest())
        ?? options.Find(option => Gear.Fits(option.Id, Rider.Player.BodyType)) ?? options[0]).Id;

    /// <summary>Of the materials that his next piece takes, the one of which he has the smallest share.</summary>
    private int Scarcest() => Materials.Where(item => item.Rank == (int)ItemRank.High).MinBy(item => Owned(item.Id))!.Id;

    private int Owned(int itemId) => vt_PlayerItem.GetItemCount(itemId, Rider.Items);
}
