namespace Game.Ui;

/// <summary>The party of a raid: its bars, who has done how much harm, and whom the giant goes for.</summary>
public partial class BattleSceneUI
{
    /// <summary>In the order of joining, which also ranks those who have done the same.</summary>
    private readonly OrderedDictionary<long, long> DamageMeter = [];

    /// <summary>None without allies.</summary>
    public UIAllyPlayerHPBarContainer? AllyPlayerContainer { get; private set; }

    public BattleClickTrigger? BattleTrigger { get; private set; }

    private static bool IsRaid => Cache.Room.MyMatchType == MatchType.PvERaidBoss;

    public void OnAllyIsInserted(TheBasePlayer ally)
    {
        if (AllyPlayerContainer == null)
            AllyPlayerContainer = CreateUIWithComponent<UIAllyPlayerHPBarContainer>(
                E_HUD.Battle_BossRaidPlayerBG, anchors[IsLeftHanded ? Enemy : Left], true);
        AllyPlayerContainer.OrNull()?.AddPlayer(ally.PLAYERID, ally.BattlePlayer!);
        AddPlayerDamage(ally.PLAYERID);
    }

    public void OnSetAggroUser(List<long> targets)
    {
        if (!IsRaid || EnemyMonsterInfo == null) return;
        var names = targets.Select(Cache.Room.GetPlayer).OfType<c_BattlePlayer>().Select(target => ForeignText.Line(target.playerName));
        EnemyMonsterInfo.SetAggroUserName(string.Join('\n', names));
    }

    public long GetDamageMeter(long playerId) => DamageMeter.GetValueOrDefault(playerId);

    /// <summary>That of the best rider: it fills a meter.</summary>
    public long GetTotalDamage() => DamageMeter.Values.DefaultIfEmpty().Max();

    /// <summary>From 0; -1 for somebody who is not of the party.</summary>
    public int GetDamageRank(long playerId)
    {
        if (!DamageMeter.TryGetValue(playerId, out var own, out var joined)) return -1;
        var rank = 0;
        for (var i = 0; i < DamageMeter.Count; i++)
            if (DamageMeter.GetAt(i).Value is var other && (other > own || other == own && i < joined)) rank++;
        return rank;
    }

    private void AddPlayerDamage(long playerId)
    {
        DamageMeter.TryAdd(playerId, 0);
        AddDamageMeter(playerId, 0);
    }

    private void AddDamageMeter(long playerId, long damage)
    {
        if (!IsRaid || !DamageMeter.ContainsKey(playerId)) return;
        DamageMeter[playerId] += damage;
        var best = GetTotalDamage();
        AllyPlayerContainer.OrNull()?.UpdateRanking(best);
        PlayerInfo.OrNull()?.UpdateRanking(best);
    }
}
