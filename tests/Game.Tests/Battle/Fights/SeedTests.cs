using Game.Tests.Balance;

namespace Game.Tests.Battle.Fights;

public sealed class SeedTests : IClassFixture<ContentTables>
{
    /// <summary>Two runs of the program, and in each the same hand.</summary>
    [Fact]
    public void One_seed_gives_one_fight_in_every_frame()
    {
        var (first, second) = (StaticState.Apart(Sitting.Fight), StaticState.Apart(Sitting.Fight));
        Assert.Equal(first, second);
        Assert.True(first.Distinct().Count() > 200, $"the fight had {first.Distinct().Count()} different frames");
    }

    private sealed class Sitting : FightTest
    {
        /// <returns>Of each frame: the battle's rows, where the opponent stands, and where the player looks.</returns>
        public static List<string> Fight()
        {
            using var sitting = new Sitting();
            var frames = new List<string>();
            BRRandom.Random.Srand(7);
            sitting.SetOut(2);
            sitting.Play(() =>
            {
                var (place, look) = (PlayerManager.I.AnyEnemy!.Transform.Position, MainCamera.I.Transform.Forward);
                frames.Add($"{place.X} {place.Y} {place.Z}; {look.X} {look.Y} {look.Z}; "
                    + string.Join("; ", FightState.Read(Room, BRRandom.Random)));
                return State == GameStateManager.GameState.RESULT;
            }, "the result");
            return frames;
        }
    }
}
