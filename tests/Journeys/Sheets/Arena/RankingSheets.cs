namespace Journeys;

/// <summary>A screen of the rankings among the riders of the server.</summary>
public abstract class RankingSheet<T> : ScreenSheet<T> where T : BaseForm
{
    public override bool IsOnline => true;

    protected virtual EFormType Form => Enum.Parse<EFormType>(typeof(T).Name);

    public override IEnumerator Open()
    {
        Before();
        yield return Root.AsyncShowFormType(Form, null);
        yield return null;
        Then(Shown);
    }

    protected virtual void Before() { }
    protected virtual void Then(T screen) { }
}

public sealed class RankingRegionSheet : RankingSheet<RankingForm>;

public sealed class RankingOfflineSheet : RankingSheet<RankingForm>
{
    public override bool IsOnline => false;
}

public sealed class RankingGuildsSheet : RankingSheet<RankingForm>
{
    protected override void Then(RankingForm screen) => screen.LeftGlobalTabList[1].OnClick();
}

public sealed class RankingSurvivalSheet : RankingSheet<RankingForm>
{
    protected override EFormType Form => EFormType.SurvivalRankingForm;

    protected override void Then(RankingForm screen) => screen.LeftGlobalTabList[2].OnClick();
}

public sealed class RankingPagesSheet : RankingSheet<PVPRankingViewPopup>;

public sealed class RankingNationSheet : RankingSheet<NationalRankingForm>;

public sealed class RankingNationRewardsSheet : RankingSheet<NationalRankingForm>
{
    protected override void Before() => Cache.Me.ArenaInfo!.PreSeasonRemainTime = ServerClock.Now.AddHours(53.5);
    protected override void Then(NationalRankingForm screen) => screen.TopTabList[1].OnClick();
}

public sealed class RankingAthleteSheet : DialogSheet<Popup_NationalAthletePopup>
{
    protected override void Ask()
    {
        (Cache.Me.SelectedPlayer!.NationalAthlete, OptionInfo.I.Country) = (0b1001, "KR");
        Popup_NationalAthletePopup.CreateNationalAthletePopup(null);
    }
}

public sealed class RankingSeasonSheet : RankingSheet<PVPSeasonRewardPopup>
{
    public override Type[] Shows => [.. base.Shows, typeof(PVPSeasonRewardRankTab)];
}

public sealed class RankingSeasonStreakSheet : RankingSheet<PVPSeasonRewardPopup>
{
    public override Type[] Shows => [typeof(PVPSeasonRewardStreakTab)];

    protected override void Before() => Server.Player.Rider.WinningStreak = Server.Player.Rider.LongestStreak = 6;
    protected override void Then(PVPSeasonRewardPopup screen) => screen.SelectTab(1);
}

public sealed class RankingSeasonWinsOfflineSheet : RankingSheet<PVPSeasonRewardPopup>
{
    public override bool IsOnline => false;
    public override Type[] Shows => [typeof(PVPSeasonRewardAccureTab)];

    protected override void Then(PVPSeasonRewardPopup screen) => screen.SelectTab(2);
}

public sealed class RankingArenasSheet : RankingSheet<PVPReady_ArenaInfoPopup>;

public sealed class RankingRivalsSheet : RankingSheet<RivalRankingViewPopup>
{
    protected override void Before() => Server.Player.Service<RankingService>().RivalState = RivalRankingState.Start;
}

public sealed class RankingRivalsWaitSheet : RankingSheet<RivalRankingViewPopup>;

public sealed class RankingRivalsOfflineSheet : RankingSheet<RivalRankingViewPopup>
{
    public override bool IsOnline => false;
}

public sealed class RankingRivalsStartSheet : RankingSheet<RivalRankingStartPopup>
{
    protected override void Then(RivalRankingStartPopup screen) => screen.Init(ServerClock.Now.AddHours(2.5), 9);
}

public sealed class RankingRivalsWinnersSheet : RankingSheet<RivalRankingEventPopup>
{
    protected override void Then(RivalRankingEventPopup screen) =>
        screen.Init(true, Server.Player.Service<RankingService>().GetRivalRankingInfo().RivalRankings);
}

public sealed class RankingRivalsPodiumSheet : RankingSheet<RivalRankingEventPopup>
{
    protected override void Then(RivalRankingEventPopup screen) =>
        screen.Init(false, [new() { Profile = Server.Player.Profile, Rank = 2 }]);
}

public abstract class RankingSearchSheet<TTab>(int tab) : RankingSheet<PvpTotalRankingForm>
{
    public override Type[] Shows => [.. base.Shows, typeof(TTab)];

    protected override void Then(PvpTotalRankingForm screen) => screen.SelectTab(tab);
}

public sealed class RankingSearchWorldSheet() : RankingSearchSheet<WorldRankingTab>(0);
public sealed class RankingSearchNationSheet() : RankingSearchSheet<NationRankingTab>(1);
public sealed class RankingSearchTrophySheet() : RankingSearchSheet<TrophyRankingTab>(2);

public sealed class RankingOfRaidsSheet : DialogSheet<BossRankingBox>
{
    protected override void Ask() => Made();
}
