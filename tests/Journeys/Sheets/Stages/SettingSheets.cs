namespace Journeys;

public class BattleSettingSheet : ScreenSheet<BattleSettingPopup>
{
    private const int Dumpling = 20007, ArrowRain = 20012;

    protected virtual BattleSettingPopup.eSettingType Kind => BattleSettingPopup.eSettingType.PVE;

    private l_Stage? Stage => Kind == BattleSettingPopup.eSettingType.PVE ? l_Stage.Find(IsForNewcomer ? 1 : 36) : null;

    public override IEnumerator Open()
    {
        if (!IsForNewcomer)
        {
            PVEUseItem.Put(0, Dumpling);
            PVEUseItem.Put(1, ArrowRain);
        }
        Root.ShowPopUpType<BattleSettingPopup>(EPopUpType.BattleSettingPopup)!.SetPopup(Kind, () => { }, Stage);
        yield break;
    }
}

public sealed class BattleSettingArenaSheet : BattleSettingSheet
{
    protected override BattleSettingPopup.eSettingType Kind => BattleSettingPopup.eSettingType.PVP;
}

/// <summary>In the last arena, with a dozen stars.</summary>
public sealed class BattleSettingLastArenaSheet : BattleSettingSheet
{
    protected override BattleSettingPopup.eSettingType Kind => BattleSettingPopup.eSettingType.PVP;

    protected override void Prepare(OfflineAccount saved)
    {
        DuelStart.ClimbTo(7, saved.Selected);
        saved.Selected.ArenaPoint += 11;
    }
}

public sealed class BattleSettingSkillsSheet : ScreenSheet<BattleReadySettingPopup>
{
    public override IEnumerator Open()
    {
        if (!BattleSettingPopup.IsAlive) yield return new BattleSettingSheet().Open();
        BattleSettingPopup.Instance!.OnSkill01();
    }
}

/// <summary>For whoever fights on a full stomach: his whole outfit waits for dumplings.</summary>
public sealed class BattleSettingItemsSheet : ScreenSheet<BattleItemSettingPopup>
{
    private const int RamsShare = 3;

    protected override void Prepare(OfflineAccount saved)
    {
        foreach (var row in l_Item.List.Where(static row => row is { SetItemId: RamsShare, Rank: 5 }))
            vt_PlayerCostume.Equip(saved.Selected.Costume, saved.Selected.Give(row.Id, 1, saved));
    }

    public override IEnumerator Open()
    {
        if (!BattleSettingPopup.IsAlive) yield return new BattleSettingSheet().Open();
        PVEUseItem.instance!.OnUseItem01();
    }
}
