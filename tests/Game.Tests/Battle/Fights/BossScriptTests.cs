namespace Game.Tests.Battle.Fights;

/// <summary>The scripts of giants in whole fights, where every order must be one that the rules and the figure can follow.</summary>
public sealed class BossScriptTests : BossFightTest
{
    /// <param name="lateBuff">Comes only when the script has heard of the rider's arrows, or has changed its phase.</param>
    [Theory]
    [InlineData(10, "Mon00019", 31011), InlineData(20, "Mon00034", 31044), InlineData(10, "Mon00005", 31051)]
    [InlineData(20, "Mon00010", 31032), InlineData(10, "Mon00015", 31055), InlineData(10, "Mon00020", 31063)]
    [InlineData(10, "Mon00030", 31042), InlineData(10, "Mon00039", 31061), InlineData(10, "Mon00024", 31024)]
    public void A_giant_rages_speaks_and_falls(int stage, string script, int lateBuff)
    {
        var row = l_Monster.Find(l_Stage.Find(stage)!.MonsterId)!;
        (var own, row.AIScriptName) = (row.AIScriptName, script);
        try { SetOut(stage); }
        finally { row.AIScriptName = own; }
        var (rider, giant) = (Room.Me!, Room.Enemy!);
        var (hasRaged, hasSpoken) = (false, false);
        Play(() =>
        {
            (rider.Status!.health, giant.Status!.health) = (rider.Ability!.CalcHealth, row.MaxHP / 2);
            Hand.Goal = Room.BattleBreakablePartsList!.Find(part => part.curPartsHP > 0)?.hitPoint ?? HitPoint.Body;
            hasRaged |= Plays("Angry");
            hasSpoken = hasSpoken || Scenes.First<BattleMessageBox>() is not null;
            return hasRaged && hasSpoken && Room.BattleTriggeredBuffList.Exists(buff => buff.buffId == lateBuff) && Mark.Owner.InScene;
        }, "its rage, its speech and its buff");

        giant.Status!.health = 1;
        Hand.Goal = HitPoint.Body;
        PlayToTheEnd();
        Assert.True(Room.isWin);
    }
}
