namespace Game.Net;

using static LobbyRequest;

/// <summary>
/// Into the lobby and out of it. How far the player has come is noted before a callback hears of it, since that may take the next step.
/// </summary>
public static partial class AuthRpcHelper
{
    /// <summary>Hear of the next join that ends, and are forgotten then.</summary>
    public static Action<vJoin>? JoinSuccessCallback;
    public static Action<Exception>? JoinFailCallback;

    public static bool IsJoin { get; set; }

    public static void Join(long accountId, string deviceId, string token, string country, long timestamp, string language) =>
        WithView.Send<vJoin>(end => Client.Join(accountId, deviceId, token, country, timestamp, language, end), TellOfJoin, TakeAccount);

    public static void ReJoin(long accountId, string deviceId, string token, string country, long timestamp, string language,
        Action<vJoin?, Exception?>? callback = null) =>
        WithView.Send(end => Client.Join(accountId, deviceId, token, country, timestamp, language, end), callback, joined =>
        {
            TakeGreeting(joined);
            Reach(LobbyConnectionState.Joined);
        });

    /// <summary>Signs in again after the connection was lost.</summary>
    public static void Restore(long accountId, string deviceModel, string token, string country, long timestamp, string language,
        string a_ver, string a_bundleid, Action<vRestore?, Exception?>? callback = null) =>
        WithView.Send(
            end => Client.Restore(accountId, deviceModel, token, country, timestamp, language, a_ver, a_bundleid, end), callback,
            _ => Reach(LobbyConnectionState.PlayerSelected));

    /// <summary>Does nothing, not even call back, for a player who has not joined.</summary>
    public static void Leave(Action<Exception?>? callback = null)
    {
        if (!IsJoin) return;
        NetOrin2.NevlinController.DisconnectGameServer();
        WithView.Send(end => Client.Leave(end), failure =>
        {
            IsJoin = false;
            callback?.Invoke(failure);
        });
    }

    /// <summary>The server's control settings are gone until it has answered, and stay so when it refuses.</summary>
    public static void SelectPlayer(long playerId, Action<SelectPlayerResult?, Exception?>? callback = null)
    {
        Cache.ControlTower = null;
        Plain.Send(end => Client.SelectPlayer(playerId, end), callback, selected => TakeSelection(playerId, selected));
    }

    public static void ReSelectPlayer(long playerId, Action<Exception?>? callback = null) =>
        WithView.Fetch<SelectPlayerResult>(
            end => Client.SelectPlayer(playerId, end), callback, _ => Reach(LobbyConnectionState.PlayerSelected));

    /// <summary>The new character is the selected one then.</summary>
    public static void CreatePlayer(BodyType bodyType, string playerName, Action<vPlayer?, Exception?>? callback = null) =>
        WithView.Send(end => Client.CreatePlayer(bodyType, playerName, end), callback, TakeNewPlayer);

    /// <summary>The chapters are asked for anew.</summary>
    public static void ClearData() => Cache.Me.ChapterInfoList = [];

    private static void Reach(LobbyConnectionState state) => NetOrin2.NevlinController.SetLobbyConnectionState(state);

    private static void TakeAccount(vJoin joined)
    {
        var account = joined.Account ?? throw new Orin2ClientException("The lobby let the player in without an account");
        // What was told to the last account is not for this one, which may have the same number on another server.
        Cache.ReplaceMe(new() { recentCertificate = Cache.Me.recentCertificate, Account = account });
        var me = Cache.Me;
        (me.ListPlayer, me.ListPlayerCostume, me.ListPlayerItem) = (joined.Players ?? [], joined.Costumes ?? [], joined.Items ?? []);
        TakeGreeting(joined);
        Cache.Status.IsCreatePlayer = me.ListPlayer.Count == 0;
        IsJoin = true;
        Reach(LobbyConnectionState.Joined);
    }

    private static void TakeGreeting(vJoin joined) =>
        (Cache.Me.popupMessageId, Cache.Me.popupMessageParam) = (joined.Popup, joined.Popupparams ?? []);

    private static void TellOfJoin(vJoin? joined, Exception? failure)
    {
        var (succeeded, failed) = (JoinSuccessCallback, JoinFailCallback);
        (JoinSuccessCallback, JoinFailCallback) = (null, null);
        if (failure is not null)
        {
            failed?.Invoke(failure);
            return;
        }

        succeeded?.Invoke(joined!);
        ChannelSdkInterface.Instance.SubmitGameData(ChannelExtraGameData.TYPE_SELECT_SERVER);
        PushSetting();
    }

    /// <summary>Skills and progress of the character before go, whatever the answer leaves out.</summary>
    private static void TakeSelection(long playerId, SelectPlayerResult selected)
    {
        var me = Cache.Me;
        if (GameManager.ExistInstance()) GameManager.I.StoreMgr.OrNull()?.OnLoginPlayer();
        Cache.SetControlTower(selected.ControlJson ?? "null");
        Cache.Status.IsCreatePlayer = false;
        // What a guild had to tell one rider is not for the next.
        if (me.Account.LastPlayerId != playerId) (me.CachedGuildEnterance, me.GuildMemberList) = (null, null);
        me.Account.LastPlayerId = playerId;
        ClearData();
        (me.ListTimeBox, me.StarBoxGotRewardCount, me.LastClearStage) = ([], 0, selected.LastStage);
        (me.BeforeRivalRank, me.CachedRivalRankingInfo) = (0, null);
        SkillStatRpcRpcHelper.TakeSkillBook(selected.SkillBook is { Pages: not null } book ? book : new() { Pages = [] });
        PresetDataHelper.RefreshPresetDic();
        QuestHelper.InitializeQuestHelper();
        Reach(LobbyConnectionState.PlayerSelected);
        ChannelSdkInterface.Instance.SubmitGameData(ChannelExtraGameData.TYPE_ENTER_GAME);
        NoteForStatistics(playerId, me.SelectedPlayer);
    }

    private static void TakeNewPlayer(vPlayer made)
    {
        var me = Cache.Me;
        me.ListPlayer.Add(made.Player ?? throw new Orin2ClientException("The lobby made no character"));
        if (made.Costume is not null) me.ListPlayerCostume.Add(made.Costume);
        me.ListPlayerItem = made.Items ?? [];
        // He has no guild yet, whatever the rider before him had.
        (me.Account.LastPlayerId, me.CachedGuildEnterance, me.GuildMemberList) = (made.Player.PlayerId, null, null);
        Cache.Status.IsCreatePlayer = false;
        AchievementUtil.IncreaseAchievementCount(AchievementCode.GetLevel, 1, null);
        QuestHelper.InitializeQuestHelper();
        QuestHelper.BeginAnew();
        RecentBattleRecord.BeginAnew();
        PVEUseItem.PackOwned();
        ClearData();
        ChannelSdkInterface.Instance.SubmitGameData(ChannelExtraGameData.TYPE_CREATE_ROLE);
        AnalyticsUtil.SetName(made.Player.PlayerName);
    }

    private static void NoteForStatistics(long playerId, vt_Player? player)
    {
        AnalyticsUtil.SetUser($"{playerId}");
        AnalyticsUtil.SetName(player?.PlayerName ?? "");
        AnalyticsUtil.SetLevel(player?.Level ?? 0);
        AnalyticsUtil.SetServer($"{MigrationConfig.MigrationEnum}");
    }
}
