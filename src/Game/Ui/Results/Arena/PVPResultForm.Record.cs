namespace Game.Ui;

/// <summary>The record of the duel, which the screen of the details shows.</summary>
public sealed partial class PVPResultForm
{
    private BattleRecord? practiceRecord;

    public bool IsSucessSaveBattleInfo => practiceRecord is not null;

    /// <summary>Where the record could not be had at first, it is asked for again.</summary>
    public void ShowBattleDetail()
    {
        if (practiceRecord is not null) OpenDetails();
        else if (!IsFake) RpcBattleDetailInfo(OpenDetails);
    }

    private static List<BattleLogInfoSimple> LogOf(LastBattleStatisticsInfo? statistics) =>
        statistics?.Logs?.ConvertAll(BattleLogInfoSimple.From) ?? [];

    private void PrepareRecord(LastBattleStatisticsInfo? statistics)
    {
        if (!IsFake) RpcBattleDetailInfo(null);
        else if (battleResult.MatchStyle == EMatchingStyle.PvpReplay) practiceRecord = Cache.Practice.Record;
        else if (Cache.Practice.Record is { } practised)
            practiceRecord = RecentBattleRecord.I.MakeBattleRecord(practised, battleResult, LogOf(statistics), Cache.Room);
    }

    /// <summary>The wrappers tell of their failures.</summary>
    private void RpcBattleDetailInfo(Action? onReady)
    {
        vCharacterDetailInfo? enemy = null;
        List<BattleLogInfoSimple>? log = null;
        CharacterRpcHelper.GetCharacterDetailInfo(Enemy.PlayerId, battleResult.Bot, (details, failure) =>
        {
            if (this && failure is null) Take(enemy = details, log);
            NetworkExceptionPolicyUtil.AskAgainWhenBack(failure, () => this && practiceRecord is null, () => RpcBattleDetailInfo(onReady));
        });
        CharacterRpcHelper.GetLastBattleDetailInfo(this.ThenQuietly<LastBattleStatisticsInfo>(shots => Take(enemy, log = LogOf(shots))));

        void Take(vCharacterDetailInfo? details, List<BattleLogInfoSimple>? lines)
        {
            if (details is null || lines is null) return;
            if (practiceRecord is null && battleResult.MatchStyle != EMatchingStyle.Friend)
                RecentBattleRecord.I.SaveArenaBattleInfo(battleResult, details, lines, Cache.Room, out practiceRecord);
            // A duel that is not kept can still be looked at now.
            practiceRecord ??= RecentBattleRecord.I.CreateBattleRecord(battleResult, details, lines, Cache.Room);
            onReady?.Invoke();
        }
    }

    private void OpenDetails()
    {
        if (practiceRecord is null || IsLeaving) return;
        if (rootMain!.ShowFormType(EFormType.PVPDetailResult, false) is PVPDetailResult details) details.Init(practiceRecord);
    }
}
