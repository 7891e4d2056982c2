namespace Game.Ui;

/// <summary>Lets a clip of a result screen open the screen of the rewards.</summary>
public sealed class BattleResultAnimEvt : Component
{
    public BaseResultForm parentForm;

    public void ShowNextPopup()
    {
        var root = parentForm.Root!;
        if (parentForm.battleType == BaseResultForm.BattleType.PVP) root.ShowFormTypeToAsync(EFormType.PVPRewardResultForm, null);
        else root.ShowFormTypeToAsync(EFormType.BattleResultRewardPopup,
            () => root.GetActiveForm<BattleResultRewardPopup>().OrNull()?.Init(parentForm, parentForm.battleType));
    }
}
