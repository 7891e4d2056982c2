namespace Game.Ui;

/// <summary>Lets a clip or a button of a result screen open the screen of the rewards.</summary>
public sealed class BattleResultAnimEvt : Component
{
    public BaseResultForm parentForm;

    public void ShowNextPopup()
    {
        var root = parentForm.Root!;
        if (parentForm is PVPResultForm duel)
            root.ShowFormTypeToAsync(EFormType.PVPRewardResultForm,
                () => root.GetActiveForm<PVPRewardResultForm>().OrNull()?.SetData(duel));
        else root.ShowFormTypeToAsync(EFormType.BattleResultRewardPopup,
            () => root.GetActiveForm<BattleResultRewardPopup>().OrNull()?.Init(parentForm, parentForm.battleType));
    }
}
