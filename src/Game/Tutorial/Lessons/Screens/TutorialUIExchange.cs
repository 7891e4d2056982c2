namespace Game.Tutorial;

/// <summary>Sells a made-up bow in the bag, and spends its fragments in the exchange. It is a quest's goal, however it ends.</summary>
public sealed class TutorialUIExchange : TutorialUIBase
{
    private const int SoldStep = 8, SpentStep = 12;

    private InventoryForm ParentInventoryForm = null!;
    private readonly StagedMoney fragments = StagedMoney.Fragments();

    private static int WeaponId => l_SystemVariable.GetData<int>("ExchangeTutorialWeapon");

    public override void OnPrePlay(int step)
    {
        // At every step anew: the exchange asks the server for the purse when it opens.
        if (step >= SoldStep)
        {
            if (step < SpentStep) fragments.Lend(l_Item.Find(WeaponId)?.SellFragmentCount ?? 0);
            else fragments.PutBack();
            UIManager.BaseScene!.Below<ExchangeEquipTab>().OrNull()?.ContentScroll.Refill();
        }
        if (step != 0) return;
        ParentInventoryForm.SelectTabWeapon();
        ParentInventoryForm.LISTITEMS.Insert(0, MakeWeaponTutorialData(WeaponId));
        ParentInventoryForm.RefreshScrollView();
        ParentInventoryForm.Shelf.List.ResetPosition();
    }

    public override void OnStopCallback()
    {
        fragments.PutBack();
        UIManager.BaseScene.OrNull()?.Below<ExchangeEquipTab>().OrNull()?.ContentScroll.Refill();
        UIManager.BaseScene.OrNull()?.Below<ExchangeConfimPopup>().OrNull()?.OnClose();
        if (ParentInventoryForm && ParentInventoryForm.Sale.IsOpen) ParentInventoryForm.ClickSimpleSell();
        ParentInventoryForm.OrNull()?.RefreshSelectList();
        SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalUIString(UI_MESSAGE.ExchangeAfterwards));
        QuestHelper.SellEnable = false;
        AchievementUtil.IncreaseQuestCount(QuestCode.SellGuide, true, 1);
    }

    protected override void OnCreated() => ParentInventoryForm = this.Above<InventoryForm>(true)!;
}
