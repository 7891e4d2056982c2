using System.Text.RegularExpressions;
using Game.Tests.Balance;

namespace Game.Tests.Account;

/// <summary>Whatever happens to the files, as much as can be is kept, and what was damaged is never overwritten.</summary>
public sealed class AccountFileTests : AccountTest
{
    private const int EveningHawk = 21021, Crossbow = 21058, AntlerFrame = 18003;

    /// <summary>Memory read from its beginning answers as a bad part of a disk does.</summary>
    private const string BadSector = "/proc/self/mem";

    private string Saved => Path.Combine(Folder, "account.json");
    private string Copy => Path.Combine(Folder, "account.copy.json");

    /// <summary>What is replaced by what, and what can be done when the copy has suffered the same.</summary>
    public static TheoryData<string, string, AccountRescue> Damages => new()
    {
        { "\"Characters\"", "\"Charactors\"", AccountRescue.BegunAnew },
        { "(?s).+", "{}", AccountRescue.BegunAnew },
        { "(?s).{200}$", "", AccountRescue.BegunAnew },
        { "\"Gold\"", "\"Gald\"", AccountRescue.Mended },
        { "\"LastPlayerId\": 1", "\"LastPlayerId\": 77", AccountRescue.Mended },
        { "(?s)\"Items\": \\[.*?\\]", "\"Items\": null", AccountRescue.Mended },
        { "\"Items\": \\[", "\"Items\": [null,", AccountRescue.Mended },
        { "\"ItemId\": 21019", "\"ItemId\": 91019", AccountRescue.Mended },
        { "\"LastId\": \\d+", "\"LastId\": 2", AccountRescue.Mended },
    };

    [Theory, MemberData(nameof(Damages))]
    public void Damage_takes_nothing_while_there_is_the_copy_and_little_without(string what, string with, AccountRescue withoutCopy)
    {
        Prepare(rider => rider.Player.Level = 9);
        var sound = File.ReadAllText(Saved);
        var damaged = Regex.Replace(sound, what, with);
        File.WriteAllText(Saved, damaged);
        Restart();
        Assert.Equal((AccountRescue.FromCopy, sound), (Rescue, File.ReadAllText(Saved)));
        Assert.Equal(damaged, File.ReadAllText(Assert.Single(Directory.GetFiles(Folder, "*.damaged"))));

        File.WriteAllText(Saved, damaged);
        File.WriteAllText(Copy, damaged);
        Restart();
        Assert.Equal((withoutCopy, 3), (Rescue, Directory.GetFiles(Folder, "*.damaged").Length));
        Restart();
        Assert.Equal(AccountRescue.None, Rescue);
        if (withoutCopy == AccountRescue.BegunAnew) return;
        Assert.Equal((9, 21019), (Rider.Player.Level, Rider.Item(Rider.Costume.Weapon).ItemId));
        Give(Helmet);
        Assert.Distinct(Rider.Items.Select(item => item.ItemUiid));
        Ask<StageAnswers>(stages => stages.BattlePVESingleStart(1, 1, [], []));
    }

    [Fact]
    public void A_lost_file_comes_back()
    {
        File.Delete(Saved);
        Restart();
        Assert.Equal((AccountRescue.FromCopy, "Maren"), (Rescue, Rider.Player.PlayerName));
        Assert.Equal([Copy, Saved], Directory.GetFiles(Folder).Order());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void One_file_on_a_bad_part_of_the_disk_is_written_anew(bool isCopy)
    {
        var (sound, bad) = (File.ReadAllBytes(Saved), isCopy ? Copy : Saved);
        File.Delete(bad);
        File.CreateSymbolicLink(bad, BadSector);
        Restart();
        Assert.Equal((isCopy ? AccountRescue.None : AccountRescue.FromCopy, "Maren"), (Rescue, Rider.Player.PlayerName));
        Assert.Equal(sound, File.ReadAllBytes(bad));
    }

    /// <summary>After a crash between the two writes the copy is still of the old form.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void An_account_that_only_a_later_version_knows_stays_as_it_is(bool isInBoth)
    {
        var later = Regex.Replace(File.ReadAllText(Saved), "\"Version\": \\d+", "\"Version\": 1000").Replace("\"Gold\"", "\"Silver\"");
        File.WriteAllText(Saved, later);
        if (isInBoth) File.WriteAllText(Copy, later);
        Assert.Throws<InvalidDataException>(() => Restart());
        Assert.Equal(later, File.ReadAllText(Saved));
    }

    [Fact]
    public void A_day_is_the_same_in_every_time_zone() => Assert.Contains("\"Day\": \"2026-06-01T00:00:00\"", File.ReadAllText(Saved));

    /// <summary>The file is what the first program wrote after a won fight. It is never changed.</summary>
    [Fact]
    public void A_file_of_the_first_version_is_carried_over()
    {
        File.Delete(Copy);
        File.Copy(Path.Combine(ContentTables.Content, "..", "tests", "Game.Tests", "Account", "FirstVersion.json"), Saved, true);
        for (var start = 0; start < 2; start++)
        {
            Restart();
            Assert.Equal(AccountRescue.None, Rescue);
            Assert.Equal((4, 4, 111), (Rider.Player.Level, Rider.LastStage.StageId, Rider.LastStage.ClearRank));
            Assert.Equal((21019, 2, 15001), (Rider.Item(Rider.Costume.Weapon).ItemId, Rider.Skills.Count,
                Assert.Single(Rider.Gifts).ItemId));
            Assert.Equal((10, 1001), (Rider.Items.Count, Rider.ArenaPoint));
            Assert.All(Rider.Items.Where(item => item.IsEquipment),
                piece => Assert.True(piece.Quality > 0 && piece.OrigBaseStatValue == piece.BaseStatValue));
        }
    }

    /// <summary>A bow once came with the fourteenth stage, and comes with the eleventh now.</summary>
    /// <param name="owned">In the bag of the first rider alone.</param>
    [Theory]
    [InlineData(3, 13, 0, 1, 1)]
    [InlineData(3, 13, EveningHawk, 1, 1)]
    [InlineData(3, 14, 0, 0, 0)]
    [InlineData(4, 10, 0, 0, 0)]
    [InlineData(4, 14, EveningHawk, 0, 1)]
    [InlineData(4, 14, EveningHawk + 1, 0, 1)]
    [InlineData(5, 14, 0, 0, 0)]
    public void A_reward_that_has_moved_reaches_each_rider_between_its_places_once(int version, int won, int owned, int first, int second)
    {
        if (owned != 0) Give(owned);
        Ask<AuthAnswers>(auth => auth.CreatePlayer(BodyType.Small, "Ilse"));
        foreach (var rider in Lobby.Me.Characters)
            rider.Stages = [.. Enumerable.Range(1, won).Select(stage => new BattlePVESingleStage { StageId = stage, ClearCount = 1 })];
        Save(version);
        for (var start = 0; start < 2; start++)
        {
            Restart();
            Assert.Equal([first, second], Lobby.Me.Characters.Select(rider => rider.Gifts.Count(gift => gift.ItemId == EveningHawk)));
        }
    }

    /// <summary>Two quests of the tenth stage once stood the other way round.</summary>
    [Theory, InlineData(false, 112), InlineData(true, 111)]
    public void Who_has_done_one_of_two_quests_that_changed_places_gets_both_rewards_once(bool hasFrame, int next)
    {
        Prepare(rider => rider.QuestsDone = [.. Enumerable.Range(101, 10)]);
        if (hasFrame) Give(AntlerFrame);
        Save(3);
        Restart();
        Restart();
        Assert.Equal(hasFrame ? [] : [(Horn, 8), (AntlerFrame, 1)], Mailed);
        Assert.Equal(next, Ask((QuestAnswers quests) => quests.GetQuests())[^1].QuestId);
    }

    [Fact]
    public void A_crossbow_found_earlier_is_as_strong_as_one_found_now()
    {
        var found = Give(Crossbow);
        var (attack, values) = (Rider.Item(found).BaseStatValue, SavedRecords.Write(Lobby.Me));
        Prepare(rider => rider.Item(found).BaseStatValue = rider.Item(found).OrigBaseStatValue = attack * 9 / 10);
        Save(4);
        Restart();
        Assert.Equal(attack, Rider.Item(found).BaseStatValue);
        Assert.Equal(values, SavedRecords.Write(Lobby.Me));
    }

    private void Save(int version)
    {
        Lobby.Me.Version = version;
        Lobby.Me.Save();
    }
}
