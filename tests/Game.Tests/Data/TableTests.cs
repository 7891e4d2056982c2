namespace Game.Tests;

/// <summary>Table texts come over the network: what they hold is read exactly, and a broken one changes nothing.</summary>
public class TableTests
{
    private const string Texts = "Id,Text\n";

    [Theory]
    [InlineData("Id,Text\n1,a\n2,b", "1a 2b")]
    [InlineData("\uFEFFId,Text\r\n1,a\r\n2,b\r\n", "1a 2b")]
    [InlineData("Id,Text\r1,a\r\r3,c", "1a")]
    [InlineData("More,Text,Text,Id\nx,y,a, +007 \n", "7a")]
    [InlineData("Id,Text\n1,\"a{comma}{comma} \n2,", "1\"a,,  2")]
    [InlineData("Id,Text", "")]
    [InlineData("Other", "")]
    [InlineData("\n", "")]
    [InlineData("Id,Text\n\n1,a", "")]
    public void TextsAreReadAsTheyStand(string csv, string rows)
    {
        l_TipMessageEn.LoadFromCSV(csv);
        Assert.Equal(rows, string.Join(' ', l_TipMessageEn.List.Select(row => row.Id + row.Text)));
    }

    /// <summary>Servers may have tables from before there was such a column.</summary>
    [Fact]
    public void AnOutfitMayHaveNothingButItsName()
    {
        l_SetItemMessageEn.LoadFromCSV("Id,Name\n1,Reed");
        Assert.Equal(("Reed", ""), (l_SetItemMessageEn.List[0].Name, l_SetItemMessageEn.List[0].Desc));
    }

    [Theory]
    [InlineData("", "l_TipMessageEn is empty, without even a line of column names")]
    [InlineData("id,Text\n1,a", "l_TipMessageEn line 2, column Id: is missing in the line of column names")]
    [InlineData("Text,Id\na,1\nb", "l_TipMessageEn line 3, column Id: is missing in a line of 1 cells")]
    [InlineData("Id,Text\n1,a\n   \n", "l_TipMessageEn line 3, column Id: '   ' is no whole number")]
    [InlineData("Id,Text\n,a", "l_TipMessageEn line 2, column Id: '' is no whole number")]
    [InlineData("Id,Text\n4.0,a", "l_TipMessageEn line 2, column Id: '4.0' is no whole number")]
    [InlineData("Id,Text\n0x10,a", "l_TipMessageEn line 2, column Id: '0x10' is no whole number")]
    [InlineData("Id,Text\n1\0,a", "l_TipMessageEn line 2, column Id: '1\0' is no whole number")]
    [InlineData("Id,Text\n2147483648,a", "l_TipMessageEn line 2, column Id: '2147483648' is no whole number")]
    public void FaultNamesItsPlaceAndKeepsTheOldRows(string csv, string fault)
    {
        l_TipMessageEn.LoadFromCSV(Texts + "5,old");
        Assert.Equal(fault, Assert.Throws<TableException>(() => l_TipMessageEn.LoadFromCSV(csv)).Message);
        Assert.Equal("old", Assert.Single(l_TipMessageEn.List).Text);
    }

    [Fact]
    public void CellsTakeTheTypeOfTheirColumn()
    {
        l_AttendanceMaster.LoadFromCSV("""
            Id,Type,UserType,AttendanceGroup,StartDate,EndDate,ResetType,ResetValue,RoofLimit
            1,Continue,2,0,20200131235959,20200201000000,77,0,0
            """);
        var row = Assert.Single(l_AttendanceMaster.List);
        Assert.Equal((AttendanceType.Continue, AttendanceUserType.Comeback, (AttendanceResetType)77),
            (row.Type, row.UserType, row.ResetType));
        Assert.Equal(new DateTime(2020, 1, 31, 23, 59, 59), row.StartDate);

        l_SpecialOptionActive.LoadFromCSV(
            "Id,SpecialOptionID,"
            + string.Join(',', from mode in new[] { "Arena", "Campaign", "Raid" } from i in Enumerable.Range(1, 10) select mode + i)
            + "\n1,2," + string.Join(',', Enumerable.Repeat("0,-3", 15)));
        Assert.Equal([false, true, false], l_SpecialOptionActive.List[0].Campaign.Take(3));
        Assert.False(l_SpecialOptionActive.List[0].Raid9);
        Assert.True(l_SpecialOptionActive.List[0].Raid10);
    }

    [Theory]
    [InlineData("continue,0,20200131235959", "column Type: 'continue' is no AttendanceType")]
    [InlineData("0,0,2020013123595", "column StartDate: '2020013123595' is no date like 20261231235959")]
    [InlineData("0,0,20200231000000", "column StartDate: '20200231000000' is no date like 20261231235959")]
    public void CellsOfOtherTypesAreRefused(string cells, string fault)
    {
        var csv = $"Id,AttendanceGroup,EndDate,ResetType,ResetValue,RoofLimit,Type,UserType,StartDate\n1,0,20200201000000,0,0,0,{cells}";
        Assert.EndsWith(fault, Assert.Throws<TableException>(() => l_AttendanceMaster.LoadFromCSV(csv)).Message);
    }

    [Fact]
    public void RowsAreFoundByTheirFirstColumn()
    {
        l_ClearRankCode.LoadFromCSV("Id,Code,CodeDesc\n1,a,\n2,b,\n2,c,");
        Assert.Equal(("b", null), (l_ClearRankCode.Find(2)?.Code, l_ClearRankCode.Find(3)));
        l_ClearRankCode.RemoveAt(3);
        l_ClearRankCode.RemoveAt(1);
        Assert.Equal("c", l_ClearRankCode.Find(2)?.Code);
        l_ClearRankCode.LoadFromCSV("Id,Code,CodeDesc\n1,a,\n2,d,");
        Assert.Equal("d", l_ClearRankCode.Find(2)?.Code);
    }

    [Fact]
    public void TextDictionariesAreBuiltWholeOrNotAtAll()
    {
        l_UiMessageTh.LoadFromCSV(Texts + "7,a");
        l_UiMessageTh.LoadDictionary();
        l_UiMessageTh.LoadFromCSV("Id,Text");
        l_UiMessageTh.LoadDictionary();
        Assert.True(l_UiMessageTh.ContainsKey(7));

        l_UiMessageTh.LoadFromCSV(Texts + "1,a\n-2,b");
        l_UiMessageTh.LoadDictionary();
        Assert.Equal("b", IUiMessage.Find(LocalLanguage.TH, -2)?.Text);

        l_UiMessageTh.LoadFromCSV(Texts + "1,c\n1,d");
        Assert.Equal("l_UiMessageTh: 1 stands in two rows", Assert.Throws<TableException>(l_UiMessageTh.LoadDictionary).Message);
        l_UiMessageTh.LoadFromCSV("Id,Text");
        l_UiMessageTh.LoadDictionary();
        Assert.Equal("a", l_UiMessageTh.DicTable![1].Text);
    }

    [Fact]
    public void TablesAreReadByTheirName()
    {
        Assert.Equal(394, l_TableLoaderHelper.Loaders.Count);
        l_TableLoaderHelper.Loaders["l_LastName_Kr"]("Id,Text\n3,a");
        Assert.Equal(3, Assert.Single(l_LastName_Kr.List).Id);
        Assert.False(l_TableLoaderHelper.Loaders.ContainsKey("l_BigMessageVi"));
    }

    [Fact]
    public void ListOfTablesForgivesBlankAndShortLines()
    {
        var rows = new CSVReader("\r\nTableName,Crc\r\n\r\nl_Item,7,more\nl_Map").Rows;
        Assert.Equal(["l_Item", "l_Map"], rows.Select(row => row["TableName"]));
        Assert.Equal((true, false), (rows[0].TryGetValue("Crc", out var crc), rows[1].TryGetValue("Crc", out _)));
        Assert.Equal("7", crc);
        Assert.Throws<TableException>(() => new CSVReader("\r\n"));
        Assert.Throws<ArgumentException>(() => new CSVReader("A,A\n1,2"));
    }
}
