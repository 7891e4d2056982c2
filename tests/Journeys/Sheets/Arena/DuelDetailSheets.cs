namespace Journeys;

/// <summary>The details of a duel, as the lobby shows them of a kept one.</summary>
public class VerdictShotsSheet : ScreenSheet<PVPDetailResult>
{
    public override IEnumerator Open()
    {
        var (mine, rival) = (Cache.SelectedPlayerid, OfflineOutfitter.MakeOpponent(Rpc.I.LobbyOfflineProxy!.Content.Opponents[4]));
        var result = new BattleArenaResult
        {
            IsWin = true, Elapsed = 74, EnemyWeaponType = ItemSubCategory.Crossbow, Enemy = rival.Profile,
        };
        (result.Enemy.GuildName, result.Enemy.ArenaRank) = ("GreyHerons", 12);
        var known = new vCharacterDetailInfo
        {
            EquipItem = vt_PlayerItem.GetEquippedItemList(rival.Costume, rival.Items), SkillPageInfo = new() { Skills = rival.Skills },
        };
        List<BattleLogInfoSimple> log =
        [
            Line(mine, 20002, HitPoint.Head, 310), Line(mine, 20003, HitPoint.Body, 240), Line(mine, 20002, HitPoint.Head, 325),
            Line(mine, 20002, default, 0), Line(7, 20002, HitPoint.Body, 150), Line(7, 20002, HitPoint.Head, 280),
            Line(7, 20002, default, 0), Line(7, 20007, HitPoint.HitItem, -300), Line(mine, 20009, HitPoint.HitItem, 0),
        ];
        ((PVPDetailResult)Root.ShowFormType(EFormType.PVPDetailResult, false)!)
            .Init(RecentBattleRecord.I.CreateBattleRecord(result, known, log, Cache.Room));
        Turn();
        yield break;

        static BattleLogInfoSimple Line(long source, int skill, HitPoint hit, int damage) =>
            new() { SourceId = source, SkillId = skill, HitPoint = hit, HealthDamage = damage };
    }

    protected virtual void Turn() { }
}

public sealed class VerdictGearSheet : VerdictShotsSheet
{
    protected override void Turn() => Shown.AllBelow<Toggle>().First(tab => tab.Owner.Name == "EnemyGear").OnClick();
}

public sealed class VerdictSeasonSheet : LobbySheet
{
    protected override IEnumerator ShowInLobby()
    {
        var ground = new SceneObject("Season");
        ground.Transform.MoveUnder(Root.anchors[0], false);
        (ground.Layer, ground.Add<Panel>().Depth) = (Root.anchors[0].Owner.Layer, 15);
        UIManager.Allocate(nameof(PVPArenaMyInfo), "newui.assetbundle", ground.Transform)!.Require<PVPArenaMyInfo>().SettingInfo(new()
        {
            ArenaRank = 24, ArenaPoint = 24002, TopArenaPoint = 26001, WinCount = 58, ContinuityWinCount = 4, LocalRanking = 212,
            Duration = 3 * 86400 + 7200,
        });
        yield return Wait.RealSeconds(1);
    }
}

public sealed class VerdictNewSeasonSheet : DialogSheet<ToastArenaResultPopup>
{
    public override bool BackLeaves => false;

    protected override float Settling => 0.6f;

    protected override void Ask() => Made().InitNewSeasonObject();
}

public sealed class VerdictRewardsSheet : DialogSheet<PVPRewardPopUp>
{
    protected override void Ask() => Made();
}
