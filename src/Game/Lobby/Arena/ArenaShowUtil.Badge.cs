using System.Runtime.CompilerServices;

namespace Game.Lobby;

public static partial class ArenaShowUtil
{
    private const int MostStars = 3;
    private const string FullStar = "Star_Full";

    /// <summary>What each star showed in its template, so that it can go out again.</summary>
    private static readonly ConditionalWeakTable<Sprite, string> emptyStars = [];

    /// <param name="place">In the ranking; shown in the last arena only, together with what holds its label.</param>
    public static void SetArenaIcon(int arenaRank, int points, Picture icon, Label level, Label name, Label? nextArena = null,
        Label? nextArenaName = null, int place = 0, Label? currentRank = null)
    {
        var isTop = arenaRank >= TopRank;
        ShowEmblem(icon, arenaRank);
        level.Owner.IsActive = !isTop;
        if (!isTop) level.Text = $"{GetArenaLevel(arenaRank)}";
        name.Text = points < HighestPoints ? GetArenaAliasName(arenaRank) : UIHelper.GetLocalSwitchUI(UI_MESSAGE.ArenaRank8);
        ShowNextReward(nextArena, nextArenaName);
        if (currentRank == null) return;
        currentRank.Transform.Parent!.Owner.IsActive = isTop && place > 0;
        if (isTop) currentRank.Text = $"{place}";
    }

    public static void ShowEmblem(Picture icon, int arenaRank)
    {
        if (l_ArenaRank.Find(arenaRank) is { } row) UIHelper.ShowImage(icon, row.AssetName);
    }

    public static void SetAraneStar(int arenaRank, int points, IReadOnlyList<Sprite> stars)
    {
        foreach (var (i, star) in stars.Index())
        {
            var empty = emptyStars.GetValue(star, static fresh => fresh.Picture);
            var isLit = IsStarLit(arenaRank, points, i);
            star.Owner.IsActive = isLit is not null;
            star.Picture = isLit == true ? FullStar : empty;
        }
    }

    /// <summary>For stars that are two objects each.</summary>
    public static void SetAraneStar(int arenaRank, int points, IReadOnlyList<SceneObject> lit, IReadOnlyList<SceneObject> unlit)
    {
        for (var i = 0; i < lit.Count; i++)
        {
            var isLit = IsStarLit(arenaRank, points, i);
            (lit[i].IsActive, unlit[i].IsActive) = (isLit == true, isLit == false);
        }
    }

    /// <summary>In the last arena stars have no places; they are counted, in a label that is shown together with what holds it.</summary>
    public static void CountStars(Label count, int arenaRank, int points)
    {
        count.Transform.Parent!.Owner.IsActive = arenaRank >= TopRank;
        count.Text = $"x {points % ArenaRanks.PointsOfARank}";
    }

    /// <summary>The places of a rank's stars, in the order in which they are won.</summary>
    public static int[] StarSlots(int arenaRank) =>
        [.. Enumerable.Range(0, MostStars).Where(slot => IsStarLit(arenaRank, 0, slot) is not null)];

    /// <summary>The banner of the rank's arena unfurls at that foot.</summary>
    public static SceneObject? RaiseBanner(int arenaRank, Transform foot)
    {
        var banner = UIHelper.MakeArenaFlag(GetArenaId(arenaRank), foot, 2);
        if (banner) banner.Require<AnimationWrapper>().PlayForMode();
        return banner;
    }

    /// <summary>None for a star that the rank does not have: the first arena leaves out the middle one.</summary>
    private static bool? IsStarLit(int arenaRank, int points, int index)
    {
        var won = Math.Min(points % ArenaRanks.PointsOfARank, MostStars);
        return arenaRank switch
        {
            < 1 or >= TopRank => null,
            <= RanksOfArena => index == 1 ? null : index <= won,
            _ => index < won,
        };
    }

    /// <summary>They come at the end of a season, which only a server has.</summary>
    private static void ShowNextReward(Label? head, Label? arena)
    {
        if (NetworkNevlinController.IsOffline)
        {
            foreach (var line in new[] { head, arena }) line.OrNull()?.Owner.IsActive = false;
            return;
        }
        var best = Cache.Me.SelectedPlayer?.TopArenaRank ?? 0;
        if (head) head.Text = UIHelper.GetLocalSwitchUI(best < TopRank ? UI_MESSAGE.NextRankReward : UI_MESSAGE.NoReward);
        if (arena == null) return;
        var row = best < TopRank ? l_ArenaRank.Find(best) : null;
        arena.Owner.IsActive = row is not null;
        if (row is not null) arena.Text = GetArenaAliasName(row.NextRewardLvl);
    }
}
