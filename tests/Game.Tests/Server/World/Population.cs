/*
 * Fills a test world with thirty riders, two guilds, a chat, three teams and a festival, and can
 * give one more member a past among them. Settle comes first, since Introduce looks up riders by
 * name and takes the first guild of the world. What a rider is like follows by arithmetic from his
 * place in the list of names, without any chance, so the order of names decides strength, looks,
 * guild and rankings.
 */
namespace Game.Tests.Server;

/// <summary>
/// Who lives in the world of sheets and journeys, made of the game's own tables and the same every time. The DawnRiders ask before they
/// take anyone; the GreyWolves are open to all.
/// </summary>
public static class Population
{
    /// <summary>From the strongest down. Some names are as long, short or foreign as names can be.</summary>
    private static readonly string[] names =
    [
        "Altansarnai", "Hawkeye77", "바람의궁수", "Torvald", "Yuki", "WindWalkerXL", "Batu", "Isolde", "Quill", "달빛화살",
        "Ragna", "Oisin", "Temir", "Lucia", "Bo", "Sorrel", "Anouk", "Kaito", "Zlata", "Fenn",
        "Chinua", "Greta", "Idris", "Mei", "Pavo", "Runa", "Caspar", "Nilu", "Wren", "Tam",
    ];

    /// <summary>
    /// Taken in turn by place, starting over after the eleventh; a country listed twice gets more
    /// riders.
    /// </summary>
    private static readonly string[] countries = ["MN", "US", "KR", "DE", "JP", "GB", "KZ", "FR", "DE", "KR", "BR"];

    private static readonly (string Who, string Text)[] talk =
    [
        ("Batu", "Anyone for Old Thunder? We need two more."), ("Wren", "How do I break the elk's horns?"),
        ("Isolde", "Full draw, and wait until he lowers his head."), ("Wren", "Thanks!"), ("바람의궁수", "같이 사냥 가실 분 있나요?"),
        ("Torvald", "The GreyWolves take anyone who checks in daily. No ranks asked, no speeches, and the blessings are paid for."),
        ("Quill", "gg Ragna, that last arrow was mean"), ("Ragna", "It was aimed at the horse."),
    ];

    public static void Settle(TestWorld world)
    {
        // The array makes each rider once; a lazy query would add new members to the world
        // whenever it was read.
        var riders = names.Select((name, place) => NewRider(world, name, place)).ToArray();
        // Takes places 2, 4 and so on to 20, ten members besides the master. The GreyWolves take
        // the odd places 5 to 17, so nobody is asked to join two guilds.
        Found(riders[0], "DawnRiders", 1, Guild.OnRequest, 4, [.. riders[2..22].Where((_, i) => i % 2 == 0)]);
        Found(riders[3], "GreyWolves", 2, Guild.Open, 2, [.. riders[5..18].Where((_, i) => i % 2 == 0)]);
        // Places 22 and 23 lie beyond both guilds' picks, so these two are still free to apply.
        world.Guilds[0].Applicants.AddRange([world["Idris"], world["Mei"]]);

        // Two minutes apart and all in the past: with eight lines the first was said 16 minutes
        // ago, the last 2.
        foreach (var (i, (who, text)) in talk.Index())
            world.Chat.Add((ChatService.FirstChannel, ChatService.LineOf(world[who], text, Clock.Local.AddMinutes(2 * (i - talk.Length)))));

        Gather(world, 1, true, "Batu", "Lucia");
        Gather(world, 2, false, "Torvald", "Yuki", "달빛화살");
        Gather(world, 1, true, "Sorrel", "Anouk", "Zlata", "Greta");
        Festival.Begin(world);
    }

    /// <summary>
    /// Makes a rider one who has been here for weeks: deputy of the DawnRiders, with six friends, two who ask to be, letters, gifts
    /// and a first purchase.
    /// </summary>
    public static void Introduce(Member player)
    {
        // The player needs a character in play, whose id the requests and gifts below are sent to,
        // and must not have a guild yet, or Admit refuses him.
        var world = player.World;
        foreach (var name in new[] { "Yuki", "Batu", "Quill", "달빛화살", "WindWalkerXL", "Fenn" }) FriendService.Join(player, world[name]);
        // These riders act through their own services, as their clients would, so the requests and
        // gifts come about by the ordinary calls.
        foreach (var name in new[] { "Pavo", "Runa" }) world[name].Do<FriendService>(his => his.ProposeFriends(0, player.PlayerId));
        foreach (var name in new[] { "Yuki", "Batu" }) world[name].Do<FriendService>(his => his.SendGift(0, player.PlayerId));

        MailService.Deliver(null, player, "The festival has begun", "Stalls, tasks and a calendar of gifts wait for you until next week.");
        MailService.Deliver(world["Quill"], player, "Rematch?", "You got lucky with that head shot. Same place tomorrow?").ReadFlag = 1;
        MailService.Deliver(world["Batu"], player, "Tonight's hunt", "We ride against Old Thunder at eight. Bring fire arrows.");

        // Admit sets the guild coins to 0 and creates the seat, so the coins and the seat's
        // experience can only be given after it.
        world.Guilds[0].Admit(player, Guild.Deputy);
        (world.Guilds[0].Seats[player].Exp, player.Rider.Player.GuildCoin, player.Rider.Player.EventCoin) = (640, 120, 85);
        player.Rider.Player.StealCount = 3;
        foreach (var (rank, kills, minutes) in new[] { (4, 2, 14.5), (11, 0, 3.2), (2, 5, 21.7) }) player.Do<SurvivalService>(his =>
            his.Book(new() { Riders = 30, Rank = rank, Kills = kills, Flights = 1, Lasted = TimeSpan.FromMinutes(minutes) }));
        player.Service<RechargeService>().Recharge(60);
    }

    private static Member NewRider(TestWorld world, string name, int place)
    {
        // Strength runs from 30 at place 0 down to 1 at place 29. Level follows from it in whole
        // numbers, from 4 + 36 = 40 down to 4 + 1 = 5.
        var (member, strength) = (world.NewMember(), names.Length - place);
        var (account, body) = (member.Account, place % 3 == 1 ? BodyType.Small : BodyType.Normal);
        var rider = OfflineOutfitter.Make(account.NextId(), member.AccountId, name, body, Outfit(place, body), account.NextId);
        account.Characters.Add(rider);
        var player = rider.Player;
        // Puts the new character in play; Member.PlayerId reads this number.
        account.Account.LastPlayerId = player.PlayerId;

        (player.Level, player.ArenaRank, player.TopArenaRank) = (4 + strength * 6 / 5, strength, strength);
        (player.Face, player.Hair) = (Pick(ItemSubCategory.Face, place), Pick(ItemSubCategory.Hair, place / 2));
        // A share of the needed experience from 0 to 99 hundredths, scattered by place: place 3
        // has 111 % 100 = 11 of them.
        player.Exp = l_Character.GetNeedExp(player.Level) / 100 * (place * 37 % 100);
        var pictures = l_CharacterProfile.List.FindAll(picture => picture.BodyType == body);
        player.ProfileImage = pictures[place % pictures.Count].Id;
        player.ProfileFrame = place % 4 == 0 ? l_CharacterFrame.List[place % l_CharacterFrame.List.Count].Id : 0;
        // Steps of about a thousand rule out ties, so the arena ranking follows the list: 30000,
        // 29001, 28002. The survival scores are scattered instead: 11 shares no factor with 30, so
        // all differ, and place 2 leads with 200 + 29 * 85 = 2665.
        rider.ArenaPoint = strength * 1000 + place % 3;
        (rider.ArenaWins, rider.ArenaLosses) = (strength * 4 + place * 7 % 19, 9 + place * 5 % 31);
        (rider.WinningStreak, member.SurvivalScore) = (place * 3 % 5, 200 + (place * 11 + 7) % names.Length * 85);
        (member.Country, member.IsAround) = (countries[place % countries.Length], place % 3 != 2);
        // Every third rider is away, the longer the further down the list: place 2 for one hour,
        // place 29 for about 210.
        if (!member.IsAround) player.LastLoginDt = Clock.Local.AddHours(-place * place / 4.0);
        return member;

        static int Pick(ItemSubCategory kind, int number)
        {
            // The number wraps around the items found, so the kind must have at least one, or the
            // remainder divides by zero.
            var all = l_Item.List.FindAll(item => item.SubCategory == kind);
            return all[number % all.Count].Id;
        }
    }

    /// <summary>The kinds of weapons in turn, and of everything a better piece for a stronger rider.</summary>
    private static OfflineContent.Outfit Outfit(int place, BodyType body)
    {
        // Five ranks of six riders each: places 0 to 5 get rank 5, places 24 to 29 rank 1.
        var rank = 1 + (names.Length - 1 - place) * 5 / names.Length;
        // Adding to ShortBow relies on the five enum values behind it being weapons too.
        ItemSubCategory[] kinds =
        [
            ItemSubCategory.ShortBow + place % 6, ItemSubCategory.Helmet, ItemSubCategory.Chest, ItemSubCategory.Vambrace,
            ItemSubCategory.Boots, ItemSubCategory.Accessory, body == BodyType.Small ? ItemSubCategory.Wolf : ItemSubCategory.Horse,
        ];
        return new()
        {
            Worn = [.. kinds.Select(Piece)],
            Skills = new() { [StatOption.SkillUseCountFire] = 1 + rank / 2, [StatOption.HealthPer] = rank },
        };

        int Piece(ItemSubCategory kind)
        {
            var fitting = l_Item.List.Where(item => item.SubCategory == kind && Gear.Fits(item.Id, body) && !IsOfArenaRider(item.Id));
            // Groups by distance from the wanted rank, so if rank 3 is missing, ranks 2 and 4 are
            // equally near and the place chooses among both. A kind without any fitting item makes
            // this throw.
            var nearest = fitting.GroupBy(item => Math.Abs(item.Rank - rank)).MinBy(group => group.Key)!.ToArray();
            return nearest[place % nearest.Length].Id;
        }
    }

    /// <summary>Their faces, hats, coats and mounts are nobody else's.</summary>
    public static bool IsOfArenaRider(int itemId) => itemId is (> 103 and < 108) or (> 400 and < 500) or (> 1100 and < 1200);

    private static void Found(Member master, string name, int flag, int joinType, int level, Member[] members)
    {
        var guild = new Guild(master, name, flag, joinType);
        // Record hands out the guild's own object, so these changes last. The level has to be set
        // before the others are admitted, because Admit takes the limit of members from it.
        var record = guild.Record;
        (record.Level, record.Exp, record.Fund, record.GuildPoint) = (level, level * 900, level * 12_000, level);
        (record.Buff1Level, record.Buff2Level, record.AttendanceLevel) = (level / 2, 1, level / 2);
        record.Notice = "Check in every day. The hunt begins at eight.";
        record.Introduce = joinType == Guild.Open ? "Everyone is welcome at our fire." : "We ride early and aim high.";
        foreach (var (i, member) in members.Index()) guild.Admit(member, i == 0 ? Guild.Deputy : Guild.Ordinary);
        // Runs once everybody is seated, the master included. The shares of the fund cycle through
        // 0, 3000, 6000, 1500 and 4500.
        foreach (var (i, (member, seat)) in guild.Seats.Index())
            (seat.Exp, seat.Fund, seat.IsAttendance) = (member.Rider.Player.Level * 45, i * 7 % 5 * 1500, member.IsOnline);
        guild.AttendedYesterday = members.Length - 1;

        guild.Tell(Guild.News.Level, master, level);
        guild.Say(master, "Well ridden yesterday, all of you.");
        // Two of the speakers are members, so at least two must be passed in.
        guild.Say(members[1], "Who has a spare horn? I am one short.");
        guild.Say(members[0], "Chapter one, stage six drops them all day.");
        // Lines are stamped with the present when made, so they are dated back once all are
        // posted: an hour apart, the newest one hour old.
        foreach (var (i, line) in guild.Board.Index()) line.DateTime = Clock.Local.AddHours(i - guild.Board.Count);
    }

    private static void Gather(TestWorld world, int raidId, bool isAutoApprove, params string[] riders)
    {
        var team = new Team(world[riders[0]], raidId) { IsAutoApprove = isAutoApprove };
        // The first name went to the team's constructor; only the others are added here.
        team.Members.AddRange(riders[1..].Select(name => world[name]));
        team.Members.ForEach(member => member.IsAround = true);
    }
}
