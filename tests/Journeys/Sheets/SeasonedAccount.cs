namespace Journeys;

/// <summary>The account of a player of some weeks: half way through the second chapter, with a bag of all sorts.</summary>
internal static class SeasonedAccount
{
    private const int LastStage = 14, Level = 14, PiecesOfGear = 40;

    public static void Season(OfflineAccount saved)
    {
        var rider = saved.Selected;
        rider.Player.PlayerName = "Maren";
        (rider.Player.Level, rider.Player.Exp) = (Level, l_Character.GetNeedExp(Level) * 3 / 5);
        (rider.Player.Gold, saved.Account.Cash) = (124_500, 380);
        (rider.Player.ArenaRank, rider.Player.TopArenaRank, rider.ArenaPoint, rider.ArenaWins) = (13, 13, 13_002, 41);
        WinStages(saved, LastStage);

        var gear = l_Item.List.FindAll(item => item.MainCategory is >= ItemMainCategory.Weapon and <= ItemMainCategory.Vehicle
            && !Population.IsOfArenaRider(item.Id));
        for (var i = 0; i < PiecesOfGear; i++) rider.Give(gear[i * gear.Count / PiecesOfGear].Id, 1, saved);
        var materials =
            l_Item.List.Where(item => item.MainCategory is >= ItemMainCategory.WeaponMaterial and <= ItemMainCategory.VehicleMaterial);
        foreach (var (i, item) in materials.Index()) rider.Give(item.Id, 3 + i * 7 % 40, saved);
    }

    /// <summary>Exactly the stages up to this one are won, most with all stars.</summary>
    public static void WinStages(OfflineAccount saved, int last) => saved.Selected.Stages =
    [
        .. from stage in l_Stage.List
           where stage.ChapterId != 0 && stage.Id <= last
           select new BattlePVESingleStage
           {
               ChapterId = stage.ChapterId, StageId = stage.Id, ClearCount = 1, ClearRank = stage.Id % 3 == 0 ? 101 : 111,
           },
    ];
}
