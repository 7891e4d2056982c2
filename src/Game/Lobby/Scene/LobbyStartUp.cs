namespace Game.Lobby;

/// <summary>
/// Asks for all that the lobby's screens expect in the cache, one request a frame, and moves the loading screen's bar with the answers.
/// Neither a failure nor silence holds the player back.
/// </summary>
public sealed class LobbyStartUp
{
    /// <summary>Seconds for all that is waited for; what comes later still reaches the cache.</summary>
    public const float Patience = 6;

    private const int Rows = 100;

    /// <summary>Each with the progress that its end brings.</summary>
    private static readonly (float Progress, Action<Action> Send)[] Requests =
    [
        (0.3f, end => TeamRpcHelper.PlayerLeaveRaidRoom((_, _) => end())),
        (0.35f, end => ShopRpcHelper.ProductDisplays((_, _) => end())),
        (0.4f, end => InventoryRpcHelper.GetInventoryItem(_ => end())),
        (0.42f, end => AchievementRpcHelper.GetDailyAchievements(_ => end())),
        (0.45f, end => AchievementRpcHelper.GetAccrueAchievements(_ => end())),
        (0.5f, end => SkillStatRpcRpcHelper.EnterSkillStatPage((_, _) => end())),
        (0.6f, end => PassBattelRpcHelper.GetBattlePassInfo((_, _) => end())),
        (0.62f, end => MailRpcHelper.GetGifts(_ => end())),
        (0.65f, end => FriendRpcHelper.GetFriendState(_ => end())),
        (0.67f, end => FriendRpcHelper.GetFriendList((_, _) => end())),
        (0.7f, end => CharacterRpcHelper.GetCharacterDetailInfo(PlayerId, false, (_, _) => end())),
        (0.72f, end => ArenaRpcHelper.GetArenaInfo((_, _) => end())),
        (0.75f, end => ArenaRpcHelper.GetArenaRankingInfo((_, _) => end())),
        (0.8f, end => ArenaRpcHelper.GetRankings(0, Ranking_BaseTab.Rows, false, false, true, (_, _) =>
        {
            RankingForm.NoteRefresh();
            end();
        })),
    ];

    private bool CompleteLobbyInfoRpc;

    private static long PlayerId => Cache.Me.Account.LastPlayerId;

    public IEnumerator Run()
    {
        LoadingViewerUtil.SetProgress(0.28f);
        foreach (var (progress, send) in Requests)
        {
            send(() => Reach(progress));
            yield return null;
        }

        var end = Clock.RealNow + Patience;
        for (var sync = GuildRpcHelper.SyncMyGuildInfo(PlayerId); Clock.RealNow < end && sync.MoveNext();) yield return null;
        Reach(0.9f);
        GuildRpcHelper.EnterGuild((entrance, _) => AskAbout(entrance));
        while (!CompleteLobbyInfoRpc && Clock.RealNow < end) yield return null;
        Cache.Me.HasLobbyStarted = CompleteLobbyInfoRpc = true;
        LoadingViewerUtil.SetProgress(1);
        yield return null;
    }

    private void AskAbout(GuildEntrance? entrance)
    {
        Reach(0.92f);
        if (entrance is null) Complete();
        else if (entrance.GuildId < 1) GuildRpcHelper.GetGuildList((_, _) => Complete());
        else
        {
            GuildRpcHelper.GetGuildMembers(entrance.GuildId, false, 0, Rows);
            GuildRpcHelper.GetGuildRankingInfo(entrance.GuildId, (_, _) => Complete());
        }
    }

    private void Complete()
    {
        Reach(0.95f);
        CompleteLobbyInfoRpc = true;
    }

    /// <summary>A late answer must not move the bar of a later loading screen.</summary>
    private void Reach(float progress)
    {
        if (!CompleteLobbyInfoRpc) LoadingViewerUtil.SetProgress(progress);
    }
}
