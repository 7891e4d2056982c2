/*
 * Opens the season's reward popup over the survival's lobby on a tab chosen by number, and the
 * survival's rules in a dialog of their own.
 */
namespace Journeys;

/// <summary>What the season pays, before the survival's lobby.</summary>
public abstract class SurvivalRewardSheet<TTab>(int tab) : SurvivalSheet where TTab : Component
{
    /// <summary>
    /// TTab says which component to expect, while the number selects it, so the two must agree:
    /// tabs 0 and 3 share one component type.
    /// </summary>
    public override Type[] Shows => [typeof(SurvivalRewardPopup), typeof(TTab)];

    protected override IEnumerator Use(SurvivalForm form)
    {
        // Awaited, because SelectTab needs the popup in the scene.
        yield return Root.AsyncShowFormType(EFormType.SurvivalRewardPopup, null);
        Scenes.First<SurvivalRewardPopup>()!.SelectTab(tab);
    }
}

public sealed class SurvivalPointRewardsSheet() : SurvivalRewardSheet<SurvivalRewardTrackTab>(0);
public sealed class SurvivalPlaceRewardsSheet() : SurvivalRewardSheet<Survival_RewardScoreTab>(1);
public sealed class SurvivalTimeRewardsSheet() : SurvivalRewardSheet<SurvivalRewardTrackTab>(3);

public sealed class SurvivalRulesSheet : DialogSheet<SurvivalRestrictionPopup>
{
    protected override void Ask() => Made();
}
