using Game.Tests.Server;

namespace Game.Tests.Battle.Survival;

using static ESurvivialResultType;

/// <summary>The ways through a survival, and out of it.</summary>
public sealed class SurvivalWayTests : SurvivalTest
{
    [Fact]
    public void A_winner_chooses_and_rides_on_until_he_falls()
    {
        GoOnTo(Step.Fighting);
        GoOnTo(Step.Result);
        Scenes.First<SurvivalResultForm>()!.OnNextButton();
        GoOnTo(Step.Fighting);
        Run.Mine.SetStrength(1);
        Run.His.Shoot();
        GoOnTo(Step.Result);
        Scenes.First<SurvivalResultForm>()!.OnExitButton();
        ComeHome();
    }
}
