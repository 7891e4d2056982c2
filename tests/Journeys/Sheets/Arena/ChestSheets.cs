namespace Journeys;

/// <summary>The slots with a ready chest, one that counts down, and one that waits for its turn.</summary>
public sealed class ChestSlotsSheet : MainScreenSheet
{
    public static List<TimeBox> Chests =>
    [
        new() { ItemId = 14001, State = TimeBox.cnst_iBoxStateUnLocked },
        new() { ItemId = 14022, State = TimeBox.cnst_iBoxStateOpening, OpenTime = Clock.Local.AddMinutes(167) },
        new() { ItemId = 14023, State = TimeBox.cnst_iBoxStateLocked },
    ];

    protected override void Prepare(OfflineAccount saved)
    {
        base.Prepare(saved);
        saved.Selected.Chests.Boxes = Chests;
        foreach (var chest in saved.Selected.Chests.Boxes) chest.Itemuiid = saved.NextId();
    }

    protected override void Dress() { }
}

public sealed class ChestBeginSheet : DialogSheet<ArenaChestOpenPopup>
{
    protected override void Ask() => Made().SetBoxInfo(ChestSlotsSheet.Chests[2], false);
}

public sealed class ChestBusySheet : DialogSheet<ArenaChestOpenPopup>
{
    protected override void Ask()
    {
        Cache.Me.IsBuyOpenBoxBuff = true;
        Made().SetBoxInfo(ChestSlotsSheet.Chests[2], true);
    }
}

public sealed class ChestAdvertSheet : DialogSheet<ArenaChestOpenPopupAds>
{
    protected override void Ask()
    {
        (Cache.Me.advertiseEnabled, AdsManager.I.m_advertiseModuels[EAdsKind.EngineAds]) = (true, new ScriptedAdverts());
        Made().SetBoxInfo(new() { ItemId = 14021, State = TimeBox.cnst_iBoxStateOpening, OpenTime = Clock.Local.AddMinutes(42) }, true);
    }
}

public sealed class ChestInfoSheet : PromptSheet<ArenaChestInfoPopup>
{
    protected override void Ask() =>
        ((ArenaChestInfoPopup)Root.ShowFormType(EFormType.ArenaChestInfoPopup, false)!).SetData(7);
}
