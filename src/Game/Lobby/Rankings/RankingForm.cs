/*
 * Shows one ranking at a time, picked by a left tab (the kind of ranking) and a top tab (the
 * weapon). Show runs Initialize, directly or through RefreshRanking when the lists are stale; it
 * builds the Ranking_BaseTab objects and selects one. ChangeLeftTabToggle prepares that tab and
 * ShowRanking draws it on the shared board, or shows the wait sign until the tab reports back. A
 * static field carries the wanted left tab from one opening to the next.
 */
using System.Globalization;

namespace Game.Lobby;

/// <summary>The rankings of the player's region, of guilds, and of survival while that is open.</summary>
public sealed class RankingForm : BaseForm
{
    /// <summary>
    /// The first three values are indices into leftTabInfoList, so their order must match
    /// Initialize. The later ones have no tab here and fall back to the first.
    /// </summary>
    public enum TAB_ID
    {
        None = -1, DomesticRanking, GuildRanking, SurvivalRanking, WorldRanking, LastSeasonWorldRanking, AccumulatedWorldRanking,
        NationalTeamMember,
    }

    private const string RefreshTimeKey = "RankingRefreshTime";

    /// <summary>
    /// Used up by the next Initialize, which sets it back to None.
    /// </summary>
    private static TAB_ID startleftTabSelectNum = TAB_ID.None;

    public Toggle[] LeftGlobalTabList = [], TopTabList = [];
    /// <summary>The weapons, which unfold below the first tab.</summary>
    public SceneObject SubTabObj;
    public RotationTween RankArrow;
    public RankingBoard Board;
    /// <summary>The screen has a template for the time when survival is open, and one for the rest.</summary>
    public bool WithSurvival;

    private readonly List<Ranking_BaseTab> leftTabInfoList = [];
    private int leftTabSelectNum, topTabSelectNum;

    public override EFormType Type => WithSurvival ? EFormType.SurvivalRankingForm : EFormType.RankingForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.LobbyMainForm_07;
    protected override bool AsksServer => true;

    private Ranking_BaseTab selectRankingTab => leftTabInfoList[leftTabSelectNum];

    /// <summary>
    /// No stored time counts as fresh, an unreadable one as stale. A list noted at 10:00 is fresh
    /// at 10:59 and stale at 11:00; a clock set back makes the difference negative, which is stale
    /// too.
    /// </summary>
    private static bool AreListsFresh =>
        !Preferences.Has(RefreshTimeKey)
        || DateTime.TryParse(Preferences.Text(RefreshTimeKey), CultureInfo.InvariantCulture, out var then)
        && (Clock.Local - then).TotalHours is >= 0 and < 1;

    /// <summary>
    /// The tab is stored before the routine starts, because the form reads it in Initialize.
    /// </summary>
    public static void CreateRankingForm(int tabId)
    {
        startleftTabSelectNum = (TAB_ID)tabId;
        GameManager.I.StartRoutine(UIManager.BaseScene!.FadeShowForm(EFormType.SurvivalRankingForm, false, null));
    }

    /// <summary>The cached lists count as fresh for an hour from now.</summary>
    public static void NoteRefresh() => Preferences.Set(RefreshTimeKey, Clock.Local.ToString(CultureInfo.InvariantCulture));

    public override void Show()
    {
        base.Show();
        if (AreListsFresh) Initialize();
        else RefreshRanking();
    }

    public void RefreshRanking()
    {
        NoteRefresh();
        (Cache.Me.ArenaRankingList, Cache.Me.GuildRankingList) = (null, null);
        Initialize();
    }

    public void Initialize()
    {
        leftTabInfoList.Clear();
        leftTabInfoList.AddRange(new Ranking_LocalTab(), new Ranking_GuildTab());
        if (WithSurvival) leftTabInfoList.Add(new Ranking_SurvivalTab());
        // Without a wanted tab the last one stays chosen. SurvivalRanking is 2, so it needs three
        // tabs; on a form without survival there are two, and tab 0 opens instead.
        var start = startleftTabSelectNum == TAB_ID.None ? leftTabSelectNum : (int)startleftTabSelectNum;
        startleftTabSelectNum = TAB_ID.None;
        LeftGlobalTabList[start < leftTabInfoList.Count ? start : 0].Value = true;
        ChangeLeftTabToggle();
    }

    public void ChangeLeftTabToggle()
    {
        (leftTabSelectNum, topTabSelectNum) = (Array.FindIndex(LeftGlobalTabList, tab => tab.Value), 0);
        // Calling this again on a tab with weapons folds the open list, and once more unfolds it.
        // A tab without them closes it.
        SetSubTabActive(selectRankingTab.IsTopTab && !SubTabObj.IsActive);
        TopTabList[0].Value = true;
        var chosen = selectRankingTab;
        // The tab may report after the player has moved on, so its call counts only if both the
        // tab and the weapon are still chosen.
        chosen.Initialize(this, index =>
        {
            if (chosen == selectRankingTab && index == topTabSelectNum) ShowRanking();
        });
        ShowRanking();
    }

    public void ChangeTobTabToggle()
    {
        topTabSelectNum = Array.FindIndex(TopTabList, tab => tab.Value);
        ShowRanking();
    }

    /// <summary>A row leads to another screen; the way back ends on the ranking that it stood in.</summary>
    public void KeepTab() => startleftTabSelectNum = (TAB_ID)leftTabSelectNum;

    public void OnShowSeasonReward() => StartRoutine(rootMain!.AsyncShowFormType(EFormType.PVPSeasonRewardPopup, null));

    private void SetSubTabActive(bool isOpen)
    {
        SubTabObj.IsActive = isOpen;
        if (isOpen) RankArrow.PlayReverse();
        else RankArrow.PlayForward();
    }

    /// <summary>
    /// While the tab waits, the board is emptied so that the rows of the previous ranking do not
    /// stand under the new tab.
    /// </summary>
    private void ShowRanking()
    {
        RequestWaitObj!.IsActive = selectRankingTab.IsWaitingFor(topTabSelectNum);
        if (!RequestWaitObj.IsActive) selectRankingTab.ShowOn(Board, topTabSelectNum);
        else
        {
            Board.Clear();
            Board.HideOwn();
        }
    }
}
