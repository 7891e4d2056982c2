namespace Game.Tests.Balance;

/// <summary>
/// A player who goes through the chapters by the game's own requests, and between fights puts on, enchants and learns what he was
/// given. He takes no battle items, and wins only those stars that the rows decide, so a real player has it somewhat easier.
/// </summary>
internal sealed class Campaigner(HeadlessHost host, bool likesCrossbows, Hand? hand = null)
{
    private static readonly StatOption[] Favourites =
    [
        StatOption.AttackPer, StatOption.HealthPer, StatOption.SkillUseCountFire, StatOption.MobAttackPer, StatOption.ShieldPer,
        StatOption.SkillUseCountIce,
    ];

    private static UserCache Me => Cache.Me;
    public static List<vt_PlayerItem> Worn => Me.ListEquippedPlayerItem;

    public static vt_PlayerItem Weapon => Worn.Single(item => item.Item.MainCategory == ItemMainCategory.Weapon);

    /// <summary>What he would learn now: the lowest of his favourites, as far as points, level and the tree allow.</summary>
    public static vt_StatOption? NextSkill =>
        Favourites.Select(stat => PresetDataHelper.GetStatData(stat, false)).Where(CanRaise).MinBy(skill => skill.StatOptionLevel);

    public static bool IsCrossbow(vt_PlayerItem item) => item.Item.SubCategory.IsCrossbowType();

    /// <param name="savesGold">He enchants nothing.</param>
    public void GetReady(bool savesGold = false)
    {
        Ask<BattlePVESingleStage>(BattlePVESingleRPCHelper.GetLastClearStage);
        Look();
        Dress();
        SellOldGear();
        OpenChests(Math.Max(1, Me.LastClearStage!.ChapterId));
        Look();
        Dress();
        if (!savesGold) Enchant();
        Learn();
        InventoryRpcHelper.ReCalculateStatus();
    }

    /// <summary>Fetches all that a day gives beside the stages: the calendar's reward, the free box, tasks, the hunt, the mail.</summary>
    public static void Collect()
    {
        var lobby = Rpc.I.LobbyOfflineProxy!;
        if (lobby.Answers<AttendanceAnswers>().IsRewardWaiting) Ask<vt_PlayerItem>(AttendanceRpcHelper.GetAttendanceReward);
        foreach (var free in Ask<List<vt_PlayerFreeGacha>>(ShopRpcHelper.GetFreeGachaList).Where(draws => draws.RewardCount > 0))
            Buy(free.ProductId);
        while (ClaimableTasks() is { Count: > 0 } ids) Do(end => AchievementRpcHelper.RequestCompensateList(ids, end));
        var hunt = Ask<PatrolHuntInfo>(PatrolHuntRpcHelper.GetPatrolHuntInfo);
        foreach (var day in hunt.TaskInfo.Where(day => day.TaskDay.Exists(PatrolHuntItem.IsReady)))
            Do(end => PatrolHuntRpcHelper.GetPatrolHuntDayReward(day.PatrolHuntDay, (_, failure) => end(failure)));
        Do(MailRpcHelper.GetGifts);
        foreach (var gift in Me.ListGift!.ToList())
            Ask<List<vt_PlayerItem>>(end =>
            {
                if (ChoiceOf(gift) is { } wanted) MailRpcHelper.ReceiveCanSelectGift(gift.GiftId, wanted.Id, end);
                else MailRpcHelper.ReceveGift(gift.GiftId, end);
            });
        Look();
    }

    /// <summary>His own kind of weapon, or the first thing that he can use; none where the gift asks nothing.</summary>
    private static l_Item? ChoiceOf(vt_Gift gift)
    {
        var offered = RewardText.List(l_Item.find(gift.ItemId).ChooseItemID).ConvertAll(choice => choice.Item);
        return offered.Find(item => item.SubCategory == Weapon.Item.SubCategory)
            ?? offered.Find(item => Gear.Fits(item.Id, Me.SelectedPlayer!.BodyType)) ?? offered.FirstOrDefault();
    }

    public static void Buy(int productId) => Ask<ShopResult>(end => ShopRpcHelper.Buy(productId, end));

    /// <summary>Whether he would put it on: it is of a higher rank than what he wears in its place.</summary>
    public static bool Wants(l_Item piece) => Gear.Fits(piece.Id, Me.SelectedPlayer!.BodyType)
        && (piece.MainCategory != ItemMainCategory.Weapon || piece.SubCategory.IsCrossbowType() == IsCrossbow(Weapon))
        && !Worn.Exists(worn => l_Item.GetEquipSlotType(worn.Item) == l_Item.GetEquipSlotType(piece) && worn.Rank >= piece.Rank);

    /// <summary>The shop's gear for gold that would make him stronger, the cheapest first.</summary>
    public static List<l_Product> Wanted() =>
    [
        .. from product in l_TabView.List.Select(row => row.Product)
           where product is { MoneyType: ItemSubCategory.Gold, MainCategory: ItemMainCategory.Weapon or ItemMainCategory.Armor }
               && Wants(l_Item.Find(product.ItemId)!)
           orderby product.MoneyAmount
           select product,
    ];

    private static List<int> ClaimableTasks()
    {
        Do(AchievementRpcHelper.GetDailyAchievements);
        Do(AchievementRpcHelper.GetAccrueAchievements);
        var tasks = Me.vAchievementDailyList!.Select(Mission.Of).Concat(Me.vAchievementAccumList!.Select(Mission.Of));
        return [.. tasks.Where(task => task.CanClaim).Select(task => task.Id)];
    }

    /// <summary>Buys what would make him stronger, as long as he can pay it. What is left goes into levels.</summary>
    public void Shop()
    {
        GetReady(savesGold: true);
        while (Wanted() is [var next, ..] && next.MoneyAmount <= Me.SelectedPlayer!.Gold)
        {
            Buy(next.ProductId);
            GetReady(savesGold: true);
        }
        GetReady();
    }

    public (bool IsWon, double Seconds, int Stars, int HealthLeft) Fight(l_Stage stage, uint seed)
    {
        // The quiver is full again the next evening.
        Look();
        if (Me.SelectedPlayer!.GoldenArrow < 2 * stage.NeedArrow) host.SkipTo(Clock.Local.AddDays(1));
        var start = Ask<BattlePVESingleStartData>(
            end => BattlePVESingleRPCHelper.BattlePVESingleStart(stage.ChapterId, stage.Id, [], [], end));
        var fight = Try(stage, seed);
        var isWon = fight.Play();
        var stars = isWon ? stage.Goals().Zip(StarCode.Stars).Where(star => fight.Meets(star.First) == true).Sum(star => star.Second) : 0;
        Ask<BattlePVESingleResult>(end =>
            BattlePVESingleRPCHelper.BattlePVESingleEnd(start.BattleId, isWon, 0, 0, [], [], (long)fight.Seconds, stars, end));
        return (isWon, fight.Seconds, StarCode.Count(stars), fight.HealthLeft);
    }

    /// <summary>The same fight without its arrows, reward and record.</summary>
    public StageFight Try(l_Stage stage, uint seed) =>
        new(host, new(Rpc.I.LobbyOfflineProxy!.Me.Selected), stage, seed) { IsInGame = true, Hand = hand ?? Hand.Middling };

    private static T Ask<T>(Action<Action<T?, Exception?>> call) where T : class
    {
        T? given = null;
        call((answer, failure) => given = failure is null ? answer : throw failure);
        return given ?? throw new InvalidOperationException($"No {typeof(T).Name} came");
    }

    private static void Do(Action<Action<Exception?>> call) => Ask<object>(end => call(failure => end(true, failure)));

    private static void Look()
    {
        Ask<StartChargeTime>(InventoryRpcHelper.GetStartChargeTime);
        Do(InventoryRpcHelper.GetInventoryItem);
    }

    private static void OpenChests(int chapterId)
    {
        var chapter = Ask<BattlePVESingleChapter>(end => BattlePVESingleRPCHelper.GetChapter(chapterId, end));
        foreach (var (i, state) in chapter.GetStarStatus.Index())
            if (state == 2) Ask<GetChapterStarResult>(end => BattlePVESingleRPCHelper.GetBattlePVEChapterBonus(chapterId, i + 1, end));
    }

    private void Dress()
    {
        var wearable = Me.ListPlayerItem.Where(item => item.IsEquipment && Gear.Fits(item.ItemId, Me.SelectedPlayer!.BodyType)
            && (item.Item.MainCategory != ItemMainCategory.Weapon || IsCrossbow(item) == likesCrossbows));
        foreach (var slot in wearable.GroupBy(item => l_Item.GetEquipSlotType(item.Item)).ToList())
            if (slot.MaxBy(item => (item.Rank, item.Elv))! is var best && !Worn.Contains(best))
                Do(end => InventoryRpcHelper.Equip(best.ItemUiid, end));
    }

    /// <summary>What is below everything that he wears; once his bag is half full, all that he does not wear.</summary>
    private static void SellOldGear()
    {
        var (lobby, lowest) = (Rpc.I.LobbyOfflineProxy!, Worn.Where(item => item.IsEquipment).Min(item => item.Rank));
        var rider = lobby.Me.Selected;
        var old = rider.Items.FindAll(item => item.IsEquipment && !rider.Costume.Parts.Contains(item.ItemUiid));
        if (old.Count < rider.Player.Inventory / 2) old.RemoveAll(item => item.Rank >= lowest);
        lobby.Change(() => old.ForEach(item =>
        {
            rider.Pay(ItemSubCategory.Gold, item.Item.SellCoinCount, lobby.Me);
            rider.Items.Remove(item);
        }));
        Look();
    }

    /// <summary>With gold: the weapon first, then what has the lowest level.</summary>
    private static void Enchant()
    {
        while (Worn.OrderBy(item => item.Elv - (item == Weapon ? 2 : 0)).First() is var piece && piece.Elv < Me.SelectedPlayer!.Level
            && Gear.LevelRow(piece) is { NeedExp: > 0 } step && step.OnlyCoinCount <= Me.SelectedPlayer.Gold)
        {
            Ask<EnchantResult>(end => ItemRpcHelper.EnchantImmediately(piece.ItemUiid, end));
            Look();
        }
    }

    private static void Learn()
    {
        Ask<SkillBook>(SkillStatRpcRpcHelper.EnterSkillStatPage);
        while (NextSkill is { } next)
        {
            PresetDataHelper.SetLevelData(next.StatType, next.StatOptionLevel + 1, false);
            Do(end => SkillStatRpcRpcHelper.SaveSkillStat(Me.SelectPresetPage, next, end));
        }
    }

    private static bool CanRaise(vt_StatOption skill) =>
        SkillLook.Level(new() { StatType = skill.StatType, StatOptionLevel = skill.StatOptionLevel + 1 }) is { } step
        && step.NeedCharecterLevel <= Me.SelectedPlayer!.Level && step.NeedSp <= PresetDataHelper.GetUseTotalSP(false)
        && l_StatOptionGroup.List.Find(row => row.StatType == (int)skill.StatType)!.ArenaRank <= Me.SelectedPlayer.TopArenaRank;
}
