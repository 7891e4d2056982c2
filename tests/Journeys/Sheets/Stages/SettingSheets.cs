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

public sealed class BattleSettingItemsSheet : ScreenSheet<BattleItemSettingPopup>
{
    public override IEnumerator Open()
    {
        if (!BattleSettingPopup.IsAlive) yield return new BattleSettingSheet().Open();
        PVEUseItem.instance!.OnUseItem01();
    }
}
