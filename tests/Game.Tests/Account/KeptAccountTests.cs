using System.Text.Json;
using System.Text.Json.Nodes;
using Game.Tests.Balance;

namespace Game.Tests.Account;

/// <summary>
/// Accounts as players have them, each made by playing and never changed since. Whatever becomes of tables, quests and gear, they open with
/// all that they own, and the guide goes on. Where one fails, players lose something: carry them over in <see cref="EarlierSaves"/>, and
/// leave the file as it is.
/// <para>
/// When the saved form gets a new number, add an account of the form before it: play one with the program from before the change, and
/// write it here in one line, with <c>jq -c . account.json > Saved/NAME.json</c>.
/// </para>
/// </summary>
public sealed class KeptAccountTests : AccountTest
{
    private static string Kept { get; } = Path.Combine(ContentTables.Content, "..", "tests", "Game.Tests", "Account", "Saved");

    public static TheoryData<string> Names => [.. Directory.GetFiles(Kept).Select(file => Path.GetFileNameWithoutExtension(file))];

    [Theory, MemberData(nameof(Names))]
    public void It_opens_with_all_that_it_owns_and_the_guide_goes_on(string name)
    {
        var saved = Open(name);
        Assert.Equal(AccountRescue.None, Rescue);
        Assert.Empty(Losses(JsonNode.Parse(saved), JsonNode.Parse(SavedRecords.Write(Lobby.Me)), name));
        Assert.All(Ask((AchievementAnswers deeds) => deeds.GetPassAccrueAchievements()),
            task => Assert.Equal(Rider.Deeds.Ever.Counts.GetValueOrDefault((AchievementCode)task.ActionCode), task.CurrentCount));
        var worn = vt_PlayerItem.GetEquippedItemList(Rider.Costume, Rider.Items)
            .FindAll(item => item.Item.MainCategory is ItemMainCategory.Weapon or ItemMainCategory.Armor);
        if (worn.TrueForAll(item => item.Rank >= (int)ItemRank.Rare))
            Assert.All([AchievementCode.FirstGetRareWeapon, AchievementCode.AllEquipRare],
                deed => Assert.Contains(deed, Rider.Deeds.Ever.Counts));

        while (Ask((QuestAnswers quests) => quests.GetQuests())[^1] is { IsReward: false } quest)
        {
            Ask<QuestAnswers>(quests => quests.QuestAction(quest.ActionCode, quest.GoalCount));
            Ask<QuestAnswers>(quests => quests.QuestCompensate(quest.QuestId));
        }
        Assert.Contains(l_Quest.List[^1].Id, Rider.QuestsDone);
    }

    /// <summary>The road has grown since then. Its new part waits for them, and nothing of the old one comes a second time.</summary>
    [Theory, InlineData("EndOfTheRoad", 2), InlineData("EndOfFourChapters", 4), InlineData("EndOfFiveChapters", 5)]
    public void Who_had_come_to_the_end_of_the_road_rides_on(string name, int last)
    {
        OpenRoad.ToItsEnd();
        var gifts = JsonNode.Parse(Open(name))!["Characters"]![0]!["Gifts"]!.AsArray().Count;
        var stage = l_Stage.Find(last * PVEDataHelper.StagesOfChapter + 1)!;
        Assert.Equal((stage.Id - 1, gifts), (Rider.LastStage.StageId, Rider.Gifts.Count));

        foreach (var isFirst in new[] { true, false })
        {
            var result = Ask((StageAnswers stages) => stages.BattlePVESingleEnd(
                stages.BattlePVESingleStart(stage.ChapterId, stage.Id, [], []).BattleId, true, 0, 0, [], [], 0, StarCode.All));
            Assert.Equal(isFirst, result.Rewards.Count > 0);
        }
        Assert.Equal((stage.Id, 3), (Rider.LastStage.StageId, Rider.StarsIn(stage.ChapterId)));
        var quest = l_Quest.Find(Ask((QuestAnswers quests) => quests.GetQuests())[^1].QuestId)!;
        Assert.True(quest.QuestGroupId >= last, $"he is asked for {quest.QuestName}");
    }

    /// <summary>The last level took 1950 then, and takes far more now.</summary>
    [Fact]
    public void A_piece_half_way_to_the_last_level_still_is()
    {
        var saved = JsonNode.Parse(File.ReadAllText(Path.Combine(Kept, "EndOfTheRoad.json")))!;
        var piece = saved["Characters"]![0]!["Items"]!.AsArray()
            .First(item => l_Item.Find((int)item!["ItemId"]!)!.MainCategory == ItemMainCategory.Weapon)!;
        (piece["Elv"], piece["Exp"]) = (9, 975);
        foreach (var file in Directory.GetFiles(Folder)) File.WriteAllText(file, saved.ToJsonString());
        Restart();
        var kept = Rider.Item((long)piece["ItemUiid"]!);
        Assert.Equal(l_Enchant.List.First(row => row.Enchant == 9).NeedExp / 2, kept.Exp);
    }

    /// <summary>The last ranks were cheaper then. What he lacks comes once, however often he opens the account.</summary>
    [Fact]
    public void Who_had_saved_up_for_the_last_rank_can_still_have_it()
    {
        const int Heroic = ShortBow + 3, StormHorn = Horn + 3, AmberWax = Wax + 3;
        var bow = Give(Heroic);
        List<long> others = [Give(Heroic), Give(Heroic), Give(Heroic), Give(Heroic)];
        Give(StormHorn, 20);
        Give(AmberWax, 6);
        Prepare(rider => (rider.Player.Gold, Lobby.Me.Version) = (120_000, 5));
        Restart();
        Restart();
        Ask<MailAnswers>(mail => mail.ReceiveAllGifts());
        Ask<WorkshopAnswers>(shop => shop.Evolution(bow, others));
        Assert.Equal((0, 0, 0), (Owned(StormHorn), Owned(AmberWax), Rider.Player.Gold));
    }

    /// <returns>The file as it was.</returns>
    private string Open(string name)
    {
        var saved = File.ReadAllText(Path.Combine(Kept, $"{name}.json"));
        foreach (var file in Directory.GetFiles(Folder)) File.WriteAllText(file, saved);
        Restart();
        return saved;
    }

    /// <summary>Numbers may grow and lists get longer; everything else stays.</summary>
    private static IEnumerable<string> Losses(JsonNode? then, JsonNode? now, string place) => (then, now) switch
    {
        (JsonObject old, JsonObject record) => old.SelectMany(field => Losses(field.Value, record[field.Key], $"{place}.{field.Key}")),
        (JsonArray old, JsonArray list) => old.SelectMany((entry, at) => Losses(entry, list.ElementAtOrDefault(at), $"{place}[{at}]")),
        _ when JsonNode.DeepEquals(then, now) || IsNumber(then) && IsNumber(now) && (double)then! <= (double)now! => [],
        _ => [$"{place} was {then} and is {now}"],
    };

    private static bool IsNumber(JsonNode? value) => value?.GetValueKind() == JsonValueKind.Number;
}
