namespace Journeys;

public sealed class SweepCountSheet : ScreenSheet<PVESkipPopUp>
{
    public override IEnumerator Open()
    {
        var dialog = Root.ShowPopUpType<PVESkipPopUp>(EPopUpType.PVESkipPopUp)!;
        dialog.SetData(new() { Id = 5, NeedMysteryCrystal = 2 }, _ => dialog.SkipCancel(), _ => dialog.OnClose());
        dialog.OnLeft();
        yield break;
    }
}

public sealed class SweepRefusedSheet : ScreenSheet<PVESkipErrorPopUp>
{
    public override IEnumerator Open()
    {
        Root.ShowPopUpType<PVESkipErrorPopUp>(EPopUpType.PVESkipErrorPopUp)!.SetType(PVESkipErrorPopUp.ErrorType.CLEAR_RANK);
        yield break;
    }
}

public sealed class PartyChoiceSheet : ScreenSheet<PVEPartyPopUp>
{
    public override IEnumerator Open()
    {
        Root.ShowPopUpType<PVEPartyPopUp>(EPopUpType.PVEPartyPopUp)!.UpdateModeData(l_Stage.Find(1)!);
        Shown.CheckToggle[0].OnClick();
        yield break;
    }
}

/// <summary>Pieces for other screens, in an empty frame.</summary>
public abstract class PiecesSheet : LobbySheet
{
    private Transform frame = null!;

    protected sealed override IEnumerator ShowInLobby()
    {
        var main = Root.ShowFormType(EFormType.LobbyMainForm2, true)!;
        main.Owner.IsActive = false;
        frame = SceneObjectAllocator.AllocatePool("Screen", "commonui.assetbundle", main.Transform.Parent)!.Transform;
        Fill();
        return base.ShowInLobby();
    }

    protected abstract void Fill();

    protected T Put<T>(float x, float y) where T : Component
    {
        var piece = SceneObjectAllocator.AllocatePool(typeof(T).Name, "newui.assetbundle", frame)!.Require<T>();
        piece.Transform.LocalPosition = new(x, y, 0);
        return piece;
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
