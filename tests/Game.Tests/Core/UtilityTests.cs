using System.Text;

namespace Game.Tests;

public sealed class UtilityTests : GameTest
{
    [Fact]
    public void ChecksumsAreThoseOfZipWholeOrInParts()
    {
        var digits = Encoding.ASCII.GetBytes("123456789");
        Assert.Equal((0u, 0xCBF43926, 0xCBF43926),
            (OrinCrc32.Compute([]), OrinCrc32.Compute(digits), OrinCrc32.Compute(~OrinCrc32.Compute(digits[..4]), digits[4..])));
        Assert.Equal([0xCB, 0xF4, 0x39, 0x26], new OrinCrc32().ComputeHash([0, .. digits], 1, 9));
    }

    [Fact]
    public void OnlyValuesThatWereSentAreRead()
    {
        var marks = new UINewEx
        {
            ExtraSetFlags = (int)(EUINewExtra.ShopSignBoard | EUINewExtra.NationalAthlete), NationalAthlete = 3,
            EventAchievement = 1
        };
        Assert.Equal((true, 3L), (marks.GetValue(EUINewExtra.NationalAthlete, out long title), title));
        Assert.Equal((true, null), (marks.GetValue(EUINewExtra.ShopSignBoard, out string? sign), sign));
        Assert.False(marks.GetValue(EUINewExtra.EventAchievement, out int _)
            || marks.GetValue((EUINewExtra)marks.ExtraSetFlags, out int _));
    }

    [Fact]
    public void ABuildMaySayWhatItWasMadeFrom()
    {
        SVNRevision.Load();
        Assert.Equal(0, SVNRevision.Revision);
        var folder = Directory.CreateDirectory(Path.Combine(Files.Data, "Builds", "OurResources")).FullName;
        SVNRevision.Save(258, "Ilse", null);
        var note = File.ReadAllBytes(Path.Combine(folder, "SVNRevision.bytes"));
        Assert.Equal([2, 1, 0, 0, 4, .. "Ilse"u8, 0], note[..10]);
        Assert.EndsWith(folder, Encoding.UTF8.GetString(note));
        SVNRevision.Save(7, "", "today");
        SVNRevision.Load();
        Assert.Equal((7, "", "today"), (SVNRevision.Revision, SVNRevision.Author, SVNRevision.DateTime));
    }

    [Fact]
    public void SmallStoresKeepNumbersAndRows()
    {
        var numbers = new AIDataStorage();
        numbers.SetMapValue(3, 10);
        numbers.AddMapValue(3, 5);
        numbers.SubMapValue(3, 1);
        Assert.Equal(14, numbers.GetMapValue(3));
        numbers.ClearMapValue();
        Assert.Throws<KeyNotFoundException>(() => numbers.AddMapValue(3, 1));

        var table = new GameDataTable<BaseData> { Entries = [new() { Id = 1 }, new() { Id = 2, Name = "two" }] };
        Assert.Equal(("two", null), (table.Find(2)?.Name, table.Find(3)));
    }

    [Fact]
    public void AFileThatWasNotShippedLeavesNoEmptyCopy()
    {
        Assert.Throws<FileNotFoundException>(() => CommonUtility.ReadFile("nothing.txt"));
        Assert.False(File.Exists(Path.Combine(Files.Data, "nothing.txt")));
    }

    [Theory]
    [InlineData("QA", MigrationConfig.Migration.QA)]
    [InlineData("qa", MigrationConfig.Migration.Live)]
    [InlineData("77", MigrationConfig.Migration.Live)]
    public void AnUnknownEnvironmentIsTheLiveOne(string named, MigrationConfig.Migration taken)
    {
        Assert.Equal(MigrationConfig.Migration.Live, MigrationConfig.MigrationEnum);
        AppCdnDataManager.Migration = named;
        Assert.Equal(taken, MigrationConfig.MigrationEnum);
    }
}
