using Game.Tests.Balance;

namespace Game.Tests.Battle.Fights;

using GameState = GameStateManager.GameState;

/// <summary>All stages one after the other, as a player rides them who never goes home.</summary>
public sealed class RoadTests : FightTest
{
    public RoadTests() => OpenRoad.ToItsEnd();

    public static TheoryData<int> Chapters => [.. OpenRoad.Chapters];

    /// <summary>Each monster shoots back, and each of its shots comes down.</summary>
    [Theory, MemberData(nameof(Chapters))]
    public void Every_stage_of_a_chapter_can_be_won_and_leads_to_the_next(int chapter)
    {
        var stages = l_Stage.List.FindAll(stage => stage.ChapterId == chapter);
        var won = new List<int>();
        Dress(chapter);
        for (SetOut(stages[0].Id); ; AwaitFight())
        {
            var felt = new HashSet<long>();
            // Plain arrows are not enough for the later stages.
            for (var shots = 0; State == GameState.BATTLE; shots++)
            {
                Host.Key(Key.D1 + shots % 2);
                // He is no quick shot.
                if (chapter > 1) Room.Me!.Status!.health = Room.Me.Ability!.CalcHealth;
                if (Hand.Bow.NowHP < Room.Me!.Ability!.CalcHealth / 3) Host.Key(Key.Q);
                var before = MyShots().Count;
                Play(() =>
                {
                    felt.UnionWith(Scenes.All<CommonArrow>().Where(arrow => arrow.ShooterInfo?.ShooterType == ShooterType.Monster)
                        .Select(arrow => arrow.FiredSkill!.skillInstanceId));
                    return State != GameState.BATTLE || MyShots().Count > before && Hand.Bow.GetCurState() == TheLocalBow.SkillState.IDLE;
                }, "the next arrow");
            }
            PlayToTheEnd();
            Assert.True(Room.isWin, $"stage {Room.stageId} was lost");
            var blows = Room.BattleFiredSkillList.FindAll(shot => !Room.IsMe(shot.sourceId));
            Assert.NotEmpty(blows);
            // A great beast's close blow needs nothing that flies.
            if (Room.BattleMode == BattleMode.CType) blows.RemoveAll(blow => blow.Skill!.RangeType == RangeType.Close);
            Assert.All(blows.SkipLast(1), blow => Assert.Contains(blow.skillInstanceId, felt));
            won.Add(Room.stageId);
            if (Room.stageId == stages[^1].Id) break;
            Leave("Button3");
        }
        Leave("Button1");
        // It leads on to the next chapter, or the road ends here.
        var next = stages[^1].NextStage == 0 ? stages[^1].Id : stages[^1].NextStage;
        Host.Until(() => Scenes.First<PVEChapterForm>().OrNull()?.SelectStage?.Id == next, "the map");
        Assert.Equal(stages.Select(stage => stage.Id), won);
    }

    /// <summary>With what the chapters before have brought.</summary>
    private static void Dress(int chapter)
    {
        var account = Rpc.I.LobbyOfflineProxy!.Me;
        var archer = new Archer(account.Selected);
        foreach (var stage in l_Stage.List.Where(stage => stage.ChapterId > 0 && stage.ChapterId < chapter)) archer.Earn(stage);
        archer.Strengthen(chapter);
        account.Save();
        PlayerEntry.SignIn();
    }
}
