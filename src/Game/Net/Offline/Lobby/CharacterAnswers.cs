namespace Game.Net;

/// <summary>What is known of a character, how he shows himself, and the lobby's marks "new".</summary>
public sealed class CharacterAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), CharacterRpc.Iface
{
    /// <summary>Of <see cref="UINew.RechargeActive"/>: there is no offer for a first purchase.</summary>
    private const int NoOffer = 2;

    public vCharacterDetailInfo GetCharacterDetailInfo(long playerId, bool a_bot)
    {
        var character = Lobby.Answers<MatchAnswers>().Opponent is { } met && met.Player.PlayerId == playerId ? met : Me.Find(playerId);
        var sums = character.WeaponRecords.ConvertAll(known => known.AccureArenaBattleInfo);
        var record = new ArenaBattleInfo
        {
            ShotCount = sums.Sum(known => known.ShotCount), HitCount = sums.Sum(known => known.HitCount),
            WinCount = character.ArenaWins, ContinuityWinCount = character.WinningStreak, ArenaPoint = character.ArenaPoint,
            ArenaRank = character.Player.ArenaRank, TotalBattleCount = character.ArenaWins + character.ArenaLosses,
        };
        return new()
        {
            Player = character.Player, EquipItem = vt_PlayerItem.GetEquippedItemList(character.Costume, character.Items),
            CostumeItem = character.Costume, SeasonArenaBattleInfo = record, AccureArenaBattleInfo = record,
            SkillPageInfo = new() { Skills = character.Skills }, GuildName = "",
        };
    }

    /// <summary>Nobody has kept the duels of those whom he meets.</summary>
    public List<BattleStatisticsInfo> GetBattleStatisticsInfo(long playerId) =>
        Me.Characters.Find(character => character.Player.PlayerId == playerId)?.WeaponRecords ?? [];

    public LastBattleStatisticsInfo GetLastBattleDetailInfo() => new() { Logs = Lobby.Answers<ArenaAnswers>().LastLog };

    public vt_Player SetCharacterCustomizing(long playerId, int face, int hair)
    {
        Require(l_Item.Find(face)?.SubCategory == ItemSubCategory.Face && l_Item.Find(hair)?.SubCategory == ItemSubCategory.Hair);
        var player = Me.Find(playerId).Player;
        (player.Face, player.Hair) = (face, hair);
        return player;
    }

    public int SetPlayerProfileImageId(int ImageId)
    {
        Require(ImageId == 0 || l_CharacterProfile.Find(ImageId) is not null);
        return Rider.Player.ProfileImage = ImageId;
    }

    public int SetPlayerProfileFrame(int FrameId)
    {
        Require(FrameId == 0 || Rider.Items.Exists(item => item.ItemId == FrameId && item.Item.MainCategory == ItemMainCategory.ItemFrame),
            ContentsErrorCode.ItemDoesNotExist);
        return Rider.Player.ProfileFrame = FrameId;
    }

    /// <summary>The lobby takes the notice as its cue to ask for the marks, and opens its first dialogs only then.</summary>
    public void GetUINewEx() => Lobby.Notices<AuthNotiRPC.Client>(AuthNotiRPC.Service).OnUINew(new() { ServerTime = Clock.Local });

    public UINew GetUINew()
    {
        var (achievements, hunt) = (Lobby.Answers<AchievementAnswers>(), Lobby.Answers<HuntAnswers>());
        achievements.TellByMark();
        return new()
        {
            ServerTime = Clock.Local, ShopSignBoard = "", RechargeActive = NoOffer, ArenaPoint = Rider.ArenaPoint,
            Mail = Rider.Gifts.Count > 0 || Me.Mails.Exists(mail => mail.ReadFlag == 0),
            Inventory = Rider.Items.Exists(item => item.IsNew),
            Skill = SkillAnswers.CanLearn(Rider),
            Shop = Lobby.Answers<ShopAnswers>().GetFreeGachaList().Exists(draws => draws.RewardCount > 0),
            AccrueAttendance = Lobby.Answers<AttendanceAnswers>().IsRewardWaiting,
            ContinueAttendance = Lobby.Answers<AttendanceAnswers>().AreChestsWaiting,
            Achievement = achievements.IsRewardWaiting(AchievementType.Accrue),
            DailyAchievement = achievements.IsRewardWaiting(AchievementType.Daily),
            PassDaily = achievements.IsRewardWaiting(AchievementType.PassDaily),
            PassWeek = achievements.IsRewardWaiting(AchievementType.PassWeek),
            PassCurrent = achievements.IsRewardWaiting(AchievementType.PassCurrent),
            BattlePass = Lobby.Answers<PassAnswers>().IsRewardWaiting,
            // Despite its name, this one shows the hunt's button.
            PatrolHuntHide = hunt.IsRunning,
            PatrolHunt = hunt.IsRewardWaiting,
            GoldenArrowAddNeedTime = Rider.ArrowWait.Next, GoldenArrowRefreshTime = Rider.ArrowWait.All,
        };
    }
}
