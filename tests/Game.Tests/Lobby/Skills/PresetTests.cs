namespace Game.Tests;

public class PresetTests : GameTest
{
    private static UserCache Me => Cache.Me;

    public PresetTests()
    {
        l_StatOptionGroup.List = [Group(StatOption.Attack, 1), Group(StatOption.Health, 1), Group(StatOption.Shield, 2)];
        l_StatOption.List = [Level(1, 1), Level(2, 2), Level(3, 3)];
        Me.SkillBookInfo = new()
        {
            SkillPoints = 10,
            Pages = [new() { Skills = [new() { StatType = StatOption.Attack, StatOptionLevel = 2, Equipped = 1 }] }, new()],
        };
        PresetDataHelper.InitStatData();

        static l_StatOptionGroup Group(StatOption type, int tab) => new() { StatType = (int)type, Tab = tab };
        static l_StatOption Level(int level, int points) =>
            new() { Id = level, StatType = StatOption.Attack, StatOptionLevel = level, NeedSp = points };
    }

    [Fact]
    public void LevelsCostThePointsOfAllBelow()
    {
        Assert.Equal((2, 3, 7, 3), (PresetDataHelper.GetTabChildCount(false), PresetDataHelper.GetUseSpCount(1, false),
            PresetDataHelper.GetUseTotalSP(false), PresetDataHelper.GetStatOptionMaxLevel(StatOption.Attack)));
        PresetDataHelper.SetLevelData(StatOption.Attack, 3, false);
        Assert.Equal(6, PresetDataHelper.GetAllUseSpCount(false));
        PresetDataHelper.ResetPageStat(false);
        Assert.Equal(10, PresetDataHelper.GetUseTotalSP(false));
    }

    [Fact]
    public void SlotHoldsOneSkill()
    {
        PresetDataHelper.SetEquipData(StatOption.Health, 2, false);
        PresetDataHelper.SetEquipData(StatOption.Shield, 1, false);
        Assert.Equal([StatOption.Shield, StatOption.Health], PresetDataHelper.GetEquipSkillInfo(false).Select(option => option!.StatType));
        PresetDataHelper.SetEquipData(StatOption.Shield, 0, false);
        Assert.Equal((false, false), (PresetDataHelper.IsAlreadyEquipped(StatOption.Shield, false),
            PresetDataHelper.IsAlreadyEquipped(StatOption.Attack, false)));
        Assert.Null(PresetDataHelper.GetEquipSkillInfo(false)[0]);
    }

    /// <summary>The server may refuse a change after the screen has made it.</summary>
    [Fact]
    public void RefusedChangesComeBackFromTheSkillBook()
    {
        PresetDataHelper.SetLevelData(StatOption.Attack, 3, false);
        PresetDataHelper.SetSkillBookData(false);
        PresetDataHelper.SetLevelData(StatOption.Attack, 1, false);
        PresetDataHelper.RefreshStatData();
        Assert.Equal(3, PresetDataHelper.GetStatData(StatOption.Attack, false).StatOptionLevel);
        Me.SelectPresetPage = 1;
        Assert.Equal(0, PresetDataHelper.GetStatData(StatOption.Attack, false).StatOptionLevel);
        Me.SelectPresetPage = 2;
        PresetDataHelper.RefreshStatData();
        Assert.Empty(PresetDataHelper.GetSkillPage(false).Skills);
    }

    [Fact]
    public void ItemBelongsToTheFirstPageThatWearsIt()
    {
        Me.ListPlayerCostume = [new() { PageId = 0, Weapon = 5 }, new() { PageId = 1, Weapon = 5, Vehicle = 6 }];
        PresetDataHelper.RefreshPresetDic();
        Assert.Equal([0, 1, -1, -1], new[] { 5L, 6, 7, 0 }.Select(PresetDataHelper.GetPresetPageNum));
    }
}
