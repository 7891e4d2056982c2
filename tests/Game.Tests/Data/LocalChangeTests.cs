namespace Game.Tests;

public class LocalChangeTests : GameTest
{
    [Theory]
    [InlineData("<[Id:2][Text:Stop]>", "1a- 2Stop- 3c-")]
    [InlineData("<[Id:1][Text:x]><[Id:1][Text:y]><[Id:9][Text:z]>", "1x- 2b- 3c-")]
    [InlineData("<[Id:3]>", "1a- 2b- 3-")]
    [InlineData("<[Id:2][Text:11:30]>", "1a- 2" + "11- 3c-")]
    [InlineData("", "1a- 2b- 3c-")]
    public void RowsAreReplacedWhole(string changes, string rows)
    {
        l_TipMessageEn.LoadFromCSV("Id,Text\n1,a\n2,b\n3,c");
        Apply("l_TipMessageEn", changes);
        Assert.Equal(rows, string.Join(' ', l_TipMessageEn.List.Select(row => $"{row.Id}{row.Text}-")));
    }

    [Theory]
    [InlineData("<[Id:1]>\n<[Id:2]>", "The changes of l_TipMessageEn hold '', which is no column with a value")]
    [InlineData("<[Id:1][Word:x]>", "The changes of l_TipMessageEn name the column 'Word', which it lacks")]
    public void FaultsAreNamed(string changes, string fault)
    {
        l_TipMessageEn.LoadFromCSV("Id,Text\n1,a");
        Assert.Equal(fault, Assert.Throws<TableException>(() => Apply("l_TipMessageEn", changes)).Message);
        Assert.Equal("a", l_TipMessageEn.List[0].Text);
    }

    /// <summary>This table has a value that is worked out of others, lists and enumerations.</summary>
    [Fact]
    public void CalculatedColumnsStay()
    {
        l_Item.List = [new() { Id = 7, SpecialOption = [1, 2], Rank = 3 }];
        Apply("l_Item", "<[Id:7][SpecialOption2:5][MainCategory:Armor]>");
        Assert.Equal((0, 5, 0, ItemMainCategory.Armor),
            (l_Item.List[0].SpecialOption1, l_Item.List[0].SpecialOption2, l_Item.List[0].Rank, l_Item.List[0].MainCategory));
        l_Monster.List = [new() { Id = 7, Level = 3 }];
        Apply("l_Monster", "<[Id:7][Level:5]>");
        Assert.Equal(5, l_Monster.List[0].Level);
    }

    private static void Apply(string table, string changes)
    {
        File.WriteAllText(Path.Combine(Files.Data, table), changes);
        LocalChangeLoader.LoadLocalChange(table);
    }
}
