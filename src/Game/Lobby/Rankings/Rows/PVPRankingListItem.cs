/*
 * Draws one rider for several screens and adapts to the form above it. The overloads of
 * OnSetItemData unpack their entries and meet in the one that takes a profile, which fills the
 * labels, calls UpdateData for place and points, and lets CheckMyItem mark the player's own row.
 * PlayerId is kept from there for IsMe and ShowDetailInfo. SetRewardItem is a separate step for
 * the rivals' list.
 */
namespace Game.Lobby;

/// <summary>A rider in any ranking. The screen that holds the row decides whether his points read as a number or as a rank.</summary>
public sealed class PVPRankingListItem : UIScrollListBase
{
    public ProfileItem profile;
    public PlaceView Place;
    public Label NameLabel, LavelLabel, GuildNameLabel, ArenaPointLabel;
    public SceneObject MyItemAnimObj, DetailInfoObj;
    /// <summary>Only among rivals.</summary>
    public SceneObject? RewardPosObj;

    public long PlayerId { get; private set; }

    /// <summary>
    /// Looked up anew at each use, so the row must already hang below its form when it is filled;
    /// otherwise points read as a rank.
    /// </summary>
    private EFormType? Screen => this.Above<BaseForm>().OrNull()?.Type;
    private bool CountsPoints => Screen is EFormType.RivalRankingViewPopup or EFormType.PVPResultForm or EFormType.NationalRankingForm;

    /// <summary>
    /// An entry without a profile changes nothing, so a reused row keeps its former rider.
    /// </summary>
    public void OnSetItemData(vArenaRanking? entry, bool isNational = false)
    {
        if (entry?.Profile is { } rider) OnSetItemData(rider, entry.Ranking, entry.Point, isNational);
    }

    /// <summary>Its points are no place in the arena.</summary>
    public void OnSetItemData(vSurvivalRanking? entry, bool isNational = false)
    {
        if (entry?.Profile is not { } rider) return;
        // The general fill comes first, because the two lines after it overwrite the profile
        // picture and the points it has written.
        OnSetItemData(rider, entry.Ranking, entry.Point, isNational);
        profile.SetEnemyProfileInfo(rider);
        ArenaPointLabel.Text = UIHelper.TextCommaFormat(entry.Point);
    }

    public void OnSetItemData(vt_Profile rider, int ranking, int point, bool isNational = false)
    {
        PlayerId = rider.PlayerId;
        // Where points are shown as a number, the rank comes from the rider's profile; elsewhere
        // it is worked out from the points of this ranking, which may belong to another season.
        var arenaRank = CountsPoints ? rider.ArenaRank : ArenaShowUtil.GetArenaRank(point);
        profile.SetProfileInfo(rider.Country, rider.ProfileImage, isNational, rider.ProfileFrame, arenaRank, ranking);
        (NameLabel.Text, GuildNameLabel.Text) = (ForeignText.Line(rider.PlayerName), ForeignText.Line(rider.GuildName));
        LavelLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, rider.Level);
        UpdateData(ranking, point);
        CheckMyItem(PlayerId);
    }

    public void UpdateData(int ranking, int point)
    {
        Place.Show(ranking);
        ArenaPointLabel.Text = CountsPoints ? $"{point:N0}" : Standing(point, Screen == EFormType.SurvivalRankingForm);
    }

    /// <summary>
    /// From HighestPoints up the name is fixed to ArenaRank8; below, it follows from the points.
    /// Wins are the points above FirstWinPoints: if that were 3000, 3012 points would read as 12
    /// wins before the name, and 2999 as the name alone.
    /// </summary>
    public static string Standing(int point, bool withWins)
    {
        var name = point < ArenaShowUtil.HighestPoints
            ? ArenaShowUtil.GetArenaName(ArenaShowUtil.GetArenaRank(point))
            : UIHelper.GetLocalSwitchUI(UI_MESSAGE.ArenaRank8);
        if (!withWins || point < ArenaShowUtil.FirstWinPoints) return name;
        return $"[F6F40B]{UIHelper.GetLocalSwitchUI(UI_MESSAGE.VictoryNum_03, point - ArenaShowUtil.FirstWinPoints)}[-]      {name}";
    }

    public bool CheckMyItem(long playerId)
    {
        var isMine = MyItemAnimObj.IsActive = playerId == Cache.SelectedPlayerid;
        // A rider's details stand in the lobby, and cannot be opened from the result of a match.
        SetActiveDetailButton(!isMine && UIManager.BaseScene is not BattleSceneUI);
        return isMine;
    }

    public bool IsMe(long playerId) => PlayerId == playerId;

    public void SetActiveDetailButton(bool isShown) => DetailInfoObj.IsActive = isShown;

    /// <summary>
    /// Needs RewardPosObj, so only a row that has one may call it. A place without a reward, or
    /// with a type other than 1 or 2, hides the reward; this also clears what a reused row showed
    /// before.
    /// </summary>
    public void SetRewardItem(int rank)
    {
        var reward = l_RivalRankingReward.List.Find(row => row.Rank == rank);
        ItemSubCategory? money = reward?.RewardType switch { 1 => ItemSubCategory.Goldbar, 2 => ItemSubCategory.Gold, _ => null };
        RewardPosObj!.IsActive = money is not null;
        if (money is null) return;
        UIHelper.ReplaceImage(RewardPosObj.Below<GameUITexture>()!, UIHelper.GetGoodsAssetName(money.Value));
        RewardPosObj.Below<Label>()!.Text = UIHelper.TextCommaFormat(reward!.RewardCount);
    }

    /// <summary>The root closes a popup that holds the row.</summary>
    public void ShowDetailInfo()
    {
        // Only a row in a RankingForm has a tab to remember; in other screens this does nothing.
        this.Above<RankingForm>().OrNull()?.KeepTab();
        CharDetailInfo.Open(PlayerId);
    }
}
