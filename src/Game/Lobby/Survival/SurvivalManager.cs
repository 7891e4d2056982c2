using System.Globalization;

namespace Game.Lobby;

/// <summary>Carries a survival from scene to scene: who takes part, who has fallen, and what is told of it.</summary>
public sealed partial class SurvivalManager : PersistentComponentSingleton<SurvivalManager>
{
    /// <summary>Screens draw the list of members anew.</summary>
    public Action? CB_RefreshMember;
    /// <summary>The seconds that are left: while there are many, and of the last few.</summary>
    public Action<int>? CB_AllCountDown, CB_FiveCountDown;
    public Action<TimeSpan>? CB_LifeTimer;
    public Action<BattleSurvivalMessage>? CB_SurvivalMessage;

    /// <summary>In the order in which they came.</summary>
    public List<BattleSurvivalMessage> ListSurvivalMessage { get; } = [];
    /// <summary>Everybody of the group, by player id.</summary>
    public Dictionary<long, vt_Profile> DicMatchUser { get; } = [];
    /// <summary>The places of those who are out, by name.</summary>
    public Dictionary<string, int> DicDeadUser { get; } = [];

    public void AddRangeMatchUser(List<vt_Profile> users)
    {
        foreach (var user in users) AddMatchUser(user, false);
        CB_RefreshMember?.Invoke();
    }

    public void AddMatchUser(vt_Profile user, bool isRefresh)
    {
        DicMatchUser.TryAdd(user.PlayerId, user);
        if (isRefresh) CB_RefreshMember?.Invoke();
    }

    public void RemoveMatchUser(long playerId)
    {
        DicMatchUser.Remove(playerId);
        CB_RefreshMember?.Invoke();
    }

    /// <summary>The first place that is told of somebody stays his.</summary>
    public void AddDeadUser(string name, int rank) => DicDeadUser.TryAdd(name, rank);

    /// <summary>Who has fallen is told as his name and place, with a comma between them; names may hold commas too.</summary>
    public void AddBattleSurvivalMessage(BattleSurvivalMessage message)
    {
        if (message.MsgType == ESurvivalToastMsg.KillMsg)
        {
            var text = message.TargetName ?? "";
            var comma = text.LastIndexOf(',');
            var isRanked = int.TryParse(text.AsSpan(comma + 1), CultureInfo.InvariantCulture, out var rank) && comma >= 0;
            message.TargetName = isRanked ? text[..comma] : text;
            AddDeadUser(message.TargetName, isRanked ? rank : 0);
        }
        ListSurvivalMessage.Add(message);
        CB_SurvivalMessage?.Invoke(message);
    }

    public BattleSurvivalMessage? GetLastBattleSurvivalMessage() => ListSurvivalMessage.LastOrDefault();

    /// <summary>The places that a result decides, for which no message comes.</summary>
    public void AddResultDeadUser(BattleSurvivalResult result)
    {
        if (result.Rank != 0) AddDeadUser(Cache.Me.SelectedPlayer!.PlayerName, result.Rank);
        if (result.ResultType == ESurvivialResultType.MatchTimeout)
            foreach (var user in DicMatchUser.Values) AddDeadUser(user.PlayerName, result.Rank);
        if (result is { ResultType: ESurvivialResultType.Defeat, Rank: 2 } && SurvivalUtil.SurvivalEnemyInfo is { } winner)
            AddDeadUser(winner.player.PlayerName, 1);
    }

    public void Clear_Container()
    {
        DicMatchUser.Clear();
        DicDeadUser.Clear();
        ListSurvivalMessage.Clear();
    }

    public void Clear_All()
    {
        Clear_Container();
        ModelManagerUtil.ResetMyModels();
        Clear_Callback();
        Stop_Coroutine();
    }

    /// <summary>The open screen draws its empty list before it is forgotten.</summary>
    private void Clear_Callback()
    {
        CB_RefreshMember?.Invoke();
        CB_SurvivalMessage = null;
        CB_AllCountDown = null;
        CB_FiveCountDown = null;
        CB_RefreshMember = null;
    }
}
