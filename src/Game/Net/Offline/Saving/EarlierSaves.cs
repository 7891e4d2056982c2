using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Net;

/// <summary>Carries the files of earlier programs over. The first form named no version; it is known by its one costume.</summary>
internal static class EarlierSaves
{
    /// <summary>A new form gets the next number, its step below, and an account among those that the tests keep.</summary>
    public const int CurrentVersion = 8;
    /// <summary>Who played before this version knows the lobby without its lessons, of which one would empty his page of skills.</summary>
    private const int FirstWithLessons = 3;
    /// <summary>Before this version the guide led from this quest right into the arena, and not through some stages first.</summary>
    private const int FirstWithEarlyStages = 4, QuestBeforeStages = 104, LastEarlyStage = 4, FirstArenaQuest = 105;
    /// <summary>Before this version nobody was sent what had moved on the road, and single crossbows kept their former attack.</summary>
    private const int FirstWithMovedRewards = 5;
    /// <summary>Before these versions the road went on without these quests.</summary>
    private static readonly (int Version, int[] Quests)[] newOnTheRoad =
        [(6, [120, 121, 122, 123]), (7, [306, 406, 506, 817]), (8, [126, 127, 706, 707, 818])];
    /// <summary>Before this version the lessons on skills and strengthening stood behind quests 102 and 103.</summary>
    private const int FirstWithLaterLessons = 8;
    /// <summary>What the last level of gear took before this version.</summary>
    private const int FirstWithLongLastLevel = 6, FormerLastLevel = 1950;
    /// <summary>Before this version the smith gave no piece what it had not had from the beginning.</summary>
    private const int FirstWithWholeGear = 8;
    /// <summary>Before this version the smith's last ranks were cheaper.</summary>
    private const int FirstWithDearRanks = 6;
    /// <summary>Before this version some deeds were counted otherwise.</summary>
    private const int FirstWithSeasons = 8;
    private const TutorialCode LobbyLessons =
        TutorialCode.Skill | TutorialCode.Arena | TutorialCode.ArenaBox | TutorialCode.Enchant | TutorialCode.Evolve;

    /// <summary>The first form held these too, though they follow from the rest.</summary>
    private static readonly string[] Computed = ["Skills", "Book", "LastStage", "Profile", "MatchInfo"];

    /// <exception cref="JsonException">It is no account in any form.</exception>
    public static OfflineAccount Read(byte[] saved, bool isLenient)
    {
        var file = JsonNode.Parse(saved) as JsonObject ?? [];
        var account = ReadForm(file, saved, isLenient);
        var version = file.ContainsKey(nameof(OfflineAccount.Version)) ? account.Version : 1;
        if (version < FirstWithLessons && account.Characters.Count > 0) account.Account.FinishedTutorial |= (int)LobbyLessons;
        foreach (var character in account.Characters.Where(character => character?.Player is not null))
        {
            GiveFirstStar(character);
            if (version < FirstWithEarlyStages) CountEarlyStages(character, account);
            // What he did for a lesson counts for no other quest: it comes again in its new place.
            if (version < FirstWithLaterLessons && character.QuestsDone is [.., 102 or 103]) character.QuestCount = 0;
            CountBehindNewQuest(character, account, version);
            if (version < FirstWithLongLastLevel) character.Items.ForEach(KeepShareOfLastLevel);
            if (version < FirstWithWholeGear) character.Items.ForEach(GiveMissingOptions);
            if (version < FirstWithSeasons) EarlierDeeds.Carry(character);
            if (version < FirstWithDearRanks) FormerPrices.MakeUpFor(character, account);
            if (version >= FirstWithMovedRewards) continue;
            MovedRewards.Send(character, account, isFromOldRoad: version < FirstWithEarlyStages);
            foreach (var piece in character.Items.Where(IsSingleCrossbow)) Gear.Place(piece, piece.BaseStatQuality);
        }

        account.Version = Math.Max(account.Version, CurrentVersion);
        return account;

        static bool IsSingleCrossbow(vt_PlayerItem? piece) => l_Item.Find(piece?.ItemId ?? 0)?.SubCategory == ItemSubCategory.Crossbow;
    }

    /// <summary>Ranks once began without a star. The first arena's badge shows one all the same, so the next win would not show.</summary>
    private static void GiveFirstStar(OfflineCharacter character)
    {
        if (character.Arena == 1 && ArenaShowUtil.GetArenaStar(character.ArenaPoint) == 0) character.ArenaPoint++;
    }

    /// <summary>What was counted until now was for the arena. If that was all of it, only the reward had not been fetched.</summary>
    private static void CountEarlyStages(OfflineCharacter character, OfflineAccount account)
    {
        if (character.QuestsDone is not [.., QuestBeforeStages]) return;
        if (l_Quest.Find(FirstArenaQuest) is { } duels && character.QuestCount >= duels.Data) character.Finish(duels, account);
        else character.QuestCount = character.Stages.Exists(stage => stage is { StageId: LastEarlyStage, ClearCount: > 0 }) ? 1 : 0;
    }

    /// <summary>The same where a new quest has come before the one that he was on.</summary>
    private static void CountBehindNewQuest(OfflineCharacter character, OfflineAccount account, int version)
    {
        var added = newOnTheRoad.Where(road => version < road.Version).SelectMany(road => road.Quests).ToList();
        var next = l_Quest.List.FindLastIndex(quest => character.QuestsDone.Contains(quest.Id)) + 1;
        if (!added.Contains(l_Quest.List.ElementAtOrDefault(next)?.Id ?? 0)) return;
        var former = l_Quest.List.Skip(next).First(quest => !added.Contains(quest.Id));
        if (character.QuestCount >= former.Data) character.Finish(former, account);
        else character.QuestCount = 0;
    }

    /// <summary>Whoever was half way there still is.</summary>
    private static void KeepShareOfLastLevel(vt_PlayerItem? piece)
    {
        if (piece is null || l_Item.Find(piece.ItemId) is null || !piece.IsEquipment) return;
        if (piece.Elv != l_Enchant.List.Max(row => row.Enchant) - 1 || ItemGrowth.LevelOf(piece) is not { } level) return;
        piece.Exp = (int)((long)Math.Min(piece.Exp, FormerLastLevel - 1) * level.NeedExp / FormerLastLevel);
    }

    private static void GiveMissingOptions(vt_PlayerItem? piece)
    {
        if (piece is not null && l_Item.Find(piece.ItemId) is not null && piece.IsEquipment) piece.TakeMissingOptions();
    }

    private static OfflineAccount ReadForm(JsonObject file, byte[] saved, bool isLenient)
    {
        var characters = (file[nameof(OfflineAccount.Characters)] as JsonArray ?? []).OfType<JsonObject>().ToList();
        if (!characters.Exists(character => character.ContainsKey("Costume"))) return SavedRecords.Read(saved, isLenient);

        file.Remove("Selected");
        foreach (var character in characters)
        {
            foreach (var name in Computed) character.Remove(name);
            if (character.Remove("Costume", out var costume)) character[nameof(OfflineCharacter.Costumes)] = new JsonArray(costume);
            if (character.Remove("StageDay", out var day)) character[nameof(OfflineCharacter.Day)] = day;
        }

        var account = SavedRecords.Read(JsonSerializer.SerializeToUtf8Bytes(file), isLenient);
        foreach (var character in account.Characters.OfType<OfflineCharacter>())
        {
            foreach (var item in character.Items.Where(item => item is not null && l_Item.Find(item.ItemId) is not null)) Complete(item);
            character.LongestStreak = character.WinningStreak;
            character.Deeds.Ever.Counts[AchievementCode.WinArena] = character.ArenaWins;
            character.Deeds.Ever.Counts[AchievementCode.AnyKillMonster] = character.Stages.Sum(stage => stage?.ClearCount ?? 0);
            character.PostBoxes(account);
        }

        return account;
    }

    /// <summary>Found gear had only its main value. That stays, and decides the rest.</summary>
    private static void Complete(vt_PlayerItem item)
    {
        if (!item.IsEquipment) return;
        var (row, value) = (item.Item, item.BaseStatValue);
        (item.NormalOptionType, item.SpecialOption01, item.SpecialOption02) =
            (row.NormalOptionType, row.SpecialOption1, row.SpecialOption2);
        var width = Math.Max(1, row.BaseOptionValueMax - row.BaseOptionValueMin);
        Gear.Place(item, Math.Clamp((value - row.BaseOptionValueMin) / (float)width, 0, 1));
        item.BaseStatValue = item.OrigBaseStatValue = value;
    }
}
