/*
 * Opens the gear and the skill screen from the survival's lobby through the form's own buttons.
 * SurvivalSheet shows the lobby form and then calls Use, which returns when the new screen is up.
 */
namespace Journeys;

/// <summary>He has borrowed one outfit, and looks at another.</summary>
public class SurvivalGearSheet : SurvivalSheet
{
    public override Type[] Shows => [typeof(Survival_InventoryForm)];

    protected override void Prepare(OfflineAccount saved)
    {
        if (!IsForNewcomer) Server.Player.Do<SurvivalService>(his => his.BuyRentGearSet(2));
    }

    protected override IEnumerator Use(SurvivalForm form)
    {
        form.Click_Inventory();
        // Select needs the form, so a form not found yet gives null and counts as not ready, as
        // does one whose owner is outside the scene.
        yield return Wait.Until(() => Scenes.First<Survival_InventoryForm>().OrNull()?.Owner.InScene == true);
        Scenes.First<Survival_InventoryForm>()!.Select(1);
    }
}

public sealed class SurvivalSkillsSheet : SurvivalSheet
{
    public override Type[] Shows => [typeof(SkillStatForm)];

    protected override IEnumerator Use(SurvivalForm form)
    {
        form.Click_Skill();
        yield return Wait.Until(() => SkillStatForm.IsAlive);
    }
}
