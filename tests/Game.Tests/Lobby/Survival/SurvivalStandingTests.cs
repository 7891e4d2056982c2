namespace Game.Tests;

using static ItemSubCategory;

/// <summary>What decides over a survival before it begins, and what is told while it runs.</summary>
public sealed class SurvivalStandingTests : WorldLobbyTest
{
    private static SurvivalManager Run => SurvivalManager.I;

    [Theory]
    [InlineData("2026-06-01", Crossbow, false), InlineData("2026-06-01", ShortBow, true), InlineData("2026-06-02", LongBow, false)]
    [InlineData("2026-06-07", LongBow, true)]
    public void The_day_forbids_weapons(string day, ItemSubCategory weapon, bool isAllowed)
    {
        Host.SkipTo(DateTime.Parse(day).AddHours(13));
        SurvivalUtil.CurEquipItemList = [SurvivalUtil.Get_PlayerItem(l_Item.List.Find(row => row.SubCategory == weapon)!.Id, null)];
        Assert.Equal(isAllowed, Run.Check_SurvivalLimit());
        Assert.Equal(!isAllowed, Root.IsAsking());
    }

    [Theory, InlineData("2026-06-05", false), InlineData("2026-06-06", true)]
    public void The_day_forbids_a_talent(string day, bool isAllowed)
    {
        Host.SkipTo(DateTime.Parse(day).AddHours(13));
        var stat = (StatOption)l_StatOptionGroup.Find(1)!.StatType;
        SurvivalUtil.DetailInfo = new() { SkillPage = new() { Skills = [new() { StatType = stat, StatOptionLevel = 1 }] } };
        Assert.Equal(isAllowed, Run.Check_SurvivalLimit());
    }

    [Theory]
    [InlineData("Ada,3", "Ada", 3), InlineData("Ada,Eva,12", "Ada,Eva", 12), InlineData("Ada", "Ada", 0)]
    [InlineData("Ada,Eva", "Ada,Eva", 0)]
    public void News_of_a_fall_holds_name_and_place(string told, string name, int place)
    {
        Run.AddBattleSurvivalMessage(new() { MsgType = ESurvivalToastMsg.KillMsg, TargetName = told });
        Run.AddDeadUser(name, 99);
        Assert.Equal((name, place), (Run.GetLastBattleSurvivalMessage()!.TargetName, Run.DicDeadUser[name]));
    }

    [Fact]
    public void The_seconds_are_counted_to_the_last_ones_and_then_to_the_start()
    {
        Settings.Change(SystemVariable.SurvivalCountDownLast, 5);
        List<int> many = [], few = [];
        (Run.CB_AllCountDown, Run.CB_FiveCountDown) = (many.Add, few.Add);
        Run.StartAllCountDown(ServerClock.Now.AddSeconds(8.7));
        Pass(12);
        Assert.Equal("8 7 6 | 5", $"{string.Join(' ', many)} | {string.Join(' ', few)}");
        Run.StartFiveCountDown();
        Pass(3.5f);
        Run.StopCountDown();
        Pass(3);
        Assert.Equal([5, 5, 4, 3, 2], few);
    }
}
