namespace Game.Lobby;

/// <summary>Makes the record of a duel that has just ended.</summary>
public sealed partial class RecentBattleRecord : Singleton<RecentBattleRecord>
{
    private const int Shooting = 1, Survival = 2, Technique = 3;

    public BattleRecord CreateBattleRecord(
        BattleArenaResult result, vCharacterDetailInfo enemyDetail, List<BattleLogInfoSimple> logs, ClientRoomCache room) =>
        makeRecord(result, CreateBattleUserInfo(result, enemyDetail), logs, room);

    /// <summary>Of a practice against the opponent of an older record.</summary>
    public BattleRecord MakeBattleRecord(
        BattleRecord practiceRecord, BattleArenaResult result, List<BattleLogInfoSimple>? logs, ClientRoomCache room) =>
        makeRecord(result, practiceRecord.EnemyInfo, logs ?? [], room);

    private static BattleRecord makeRecord(
        BattleArenaResult result, BattleUserInfo enemy, List<BattleLogInfoSimple> logs, ClientRoomCache room) => new()
        {
            BasicInfo = new()
            {
                Version = 1, MatchType = (byte)result.MatchStyle, RoomNo = room.roomNo, BattleTime = result.Elapsed, IsWin = result.IsWin,
                IsTimeOut = result.IsTimeOut, Replay = "", LogInfoList = logs,
            },
            MyInfo = CreateBattleMyInfo(result.CurrentArenaPoint),
            EnemyInfo = enemy,
        };

    private static BattleUserInfo CreateBattleMyInfo(int arenaPoint)
    {
        var (me, rider) = (Cache.Me, Cache.Me.SelectedPlayer!);
        return Equipped(me.ListPlayerEquipItem, PresetDataHelper.GetSkillPage(false).Skills, me.PlayerStatus, new()
        {
            MatchInfo = Cache.Practice.MeMatch!, WeaponType = me.WeaponLookup?.SubCategory ?? default, ArenaPoint = arenaPoint,
            PlayerName = rider.PlayerName, Level = rider.Level, ArenaRank = rider.ArenaRank, BodyType = rider.BodyType,
            PictureID = rider.ProfileImage, PictureFrameID = rider.ProfileFrame, GuildName = me.GetSelectedGuildInfo()?.Name ?? "",
            Country = OptionInfo.I.Country, Rank = me.ArenaRankingInfo?.LocalRanking ?? 0,
        });
    }

    private static BattleUserInfo CreateBattleUserInfo(BattleArenaResult result, vCharacterDetailInfo detail)
    {
        var (enemy, gear, skills) = (result.Enemy, detail.EquipItem ?? [], detail.SkillPageInfo?.Skills ?? []);
        var weapon = l_Weapon.Find(WeaponAmong(gear)?.ItemId ?? l_Equip.GetBaseLookItemId(enemy.BodyType, EquipSlotType.Weapon));
        var status = weapon is not null && l_Character.Find(enemy.Level) is { } level
            ? c_PlayerStatus.CalculatePlayerStatus(skills, gear, level, enemy.BodyType, weapon)
            : new();
        return Equipped(gear, skills, status, new()
        {
            MatchInfo = Cache.Practice.EnemyMatch!, WeaponType = result.EnemyWeaponType, ArenaPoint = result.EnemyArenaPoint,
            PlayerName = enemy.PlayerName, Level = enemy.Level, ArenaRank = enemy.ArenaRank, BodyType = enemy.BodyType,
            PictureID = enemy.ProfileImage, PictureFrameID = enemy.ProfileFrame, GuildName = enemy.GuildName, Country = enemy.Country,
            Rank = enemy.MyRank,
        });
    }

    private static BattleUserInfo Equipped(
        List<vt_PlayerItem> gear, List<vt_StatOption> skills, c_PlayerStatus status, BattleUserInfo rider)
    {
        rider.PlayerItemList = [.. gear];
        rider.Dps = WeaponAmong(gear) is { } weapon ? UIHelper.getDPS(weapon, status) : 0;
        rider.Viability = UIHelper.getViabilityForm(status);
        rider.ShootingStatOptionList = PresetDataHelper.GetUseStatOptionList(skills, Shooting);
        rider.SurviveStatOptionList = PresetDataHelper.GetUseStatOptionList(skills, Survival);
        rider.TechniqueStatOptionList = PresetDataHelper.GetUseStatOptionList(skills, Technique);
        return rider;
    }

    private static vt_PlayerItem? WeaponAmong(List<vt_PlayerItem> gear) =>
        gear.Find(item => l_Item.Find(item.ItemId)?.MainCategory == ItemMainCategory.Weapon);
}
