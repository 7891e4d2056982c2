namespace Journeys;

public sealed class SweepCountSheet : DialogSheet<PVESkipPopUp>
{
    protected override void Ask()
    {
        var dialog = Made();
        dialog.SetData(new() { Id = 5, NeedMysteryCrystal = 2 }, _ => dialog.SkipCancel(), _ => dialog.OnClose());
        dialog.OnLeft();
    }
}

public sealed class SweepRefusedSheet : DialogSheet<PVESkipErrorPopUp>
{
    protected override void Ask() => Made().SetType(PVESkipErrorPopUp.ErrorType.CLEAR_RANK);
}

public sealed class PartyChoiceSheet : DialogSheet<PVEPartyPopUp>
{
    protected override void Ask()
    {
        Made().UpdateModeData(l_Stage.Find(1)!);
        Shown.CheckToggle[0].OnClick();
    }
}

public sealed class SweepPiecesSheet : PiecesSheet
{
    protected override void Prepare(OfflineAccount saved) => saved.Selected.Give(60006, 4, saved);

    protected override void Fill()
    {
        var run = new BattlePVESingleImmediateEachResult
        {
            IncreaseExperience = 50, IncreaseGold = 1200, UseExperienceBuffItem = true, UseItemBuffItem = true,
            Rewards = [new() { ItemId = 501, Count = 2 }], DestroyedPartsRewards = [new() { ItemId = 511, Count = 1 }],
        };
        Put<BattleEliminateListItem>(0, 120).SetItem(new(1, run, []));
        Put<PVEBuffItem>(-200, -80).OnBuff02();
        Cache.Me.Skill.SkillTreeId1 = 20003;
        var skills = Put<PVESkill>(250, -52);
        skills.SetEquipSkillList();
        skills.OnRefresh();
    }
}
