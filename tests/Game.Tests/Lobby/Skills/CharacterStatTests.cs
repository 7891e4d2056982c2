namespace Game.Tests;

public class CharacterStatTests : GameTest
{
    [Fact]
    public void Levels_add_up_as_far_as_the_table_goes()
    {
        l_StatOption.List =
        [
            .. Enumerable.Range(0, 5)
                .Select(level => new l_StatOption { StatType = StatOption.AttackPer, StatOptionLevel = level, OptionValue = level * 10 }),
        ];
        var stats = new CharacterStatList();
        var (attack, rowless) = (stats.GetCharacterStat(StatOption.AttackPer), stats.GetStatFromIndex(11)!);
        attack.EquipStatLevel = attack.PassiveStatLevel = 3;
        Assert.Equal((4, 40, 30, 30), (attack.StatLevel, attack.StatValue, attack.EquipStatValue, attack.PassiveStatValue));
        Assert.Equal((StatOption.ReloadTimePer, -1, 0), (rowless.StatType, rowless.StatLevel, rowless.StatValue));
        Assert.Null(stats.GetStatFromIndex(12));
    }
}
