using System.Text.RegularExpressions;
using Game.Tests.Balance;

namespace Game.Tests.Account;

/// <summary>Whatever happens to the files, as much as can be is kept, and what was damaged is never overwritten.</summary>
public sealed class AccountFileTests : AccountTest
{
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
}
