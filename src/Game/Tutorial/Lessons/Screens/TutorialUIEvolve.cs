namespace Game.Tutorial;

/// <summary>Evolves a made-up bow. Its last step stands on the screen of the result.</summary>
public sealed class TutorialUIEvolve : TutorialUIBase
{
    private const int PayingStep = 3;

    private ItemAdvancementForm ParentAdvancementForm = null!;
    private readonly StagedMoney gold = StagedMoney.Gold();

    public override void OnPrePlay(int step)
    {
        if (step == 0)
            ParentAdvancementForm.Stage(MakeWeaponTutorialData(AsInHand(UIHelper.GetSystemVariable(SystemVariable.TutorialWeapon))),
                [MakeWeaponTutorialData(AsInHand(UIHelper.GetSystemVariable(SystemVariable.TutorialMaterial)), 2)]);
        if (step != PayingStep) return;
        gold.Lend(ItemGrowth.NextRankOf(ParentAdvancementForm.Target)?.CoinCount ?? 0);
        ParentAdvancementForm.RefreshInfo();
    }

    public override void OnStopCallback()
    {
        gold.PutBack();
        ParentAdvancementForm.OrNull()?.Unstage();
        ParentAdvancementForm.OrNull()?.LeadOn();
        UIManager.BaseScene.OrNull()?.GetActiveForm<InventoryForm>().OrNull()?.SelectTabWeapon();
        Toast(UI_TUTORIAL.TutorialTextEvolve_Reward);
    }

    protected override void OnCreated() => ParentAdvancementForm = this.Above<ItemAdvancementForm>(true)!;
}
