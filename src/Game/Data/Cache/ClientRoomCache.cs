namespace Game.Data;

/// <summary>A battle as this client sees it: who is me, and how many arrows my crossbow holds.</summary>
public sealed class ClientRoomCache : RoomCache
{
    public long MyPlayerId;
    public MatchType MyMatchType;

    public bool CurRevivalable;

    /// <summary>Revivals that were bought in this battle.</summary>
    public int CurRevivalUseCountByGoldCoin;
    public int CurRevivalUseCountByGoldBar;

    /// <summary>The human opponent of a match.</summary>
    public vt_Player? HumanEnemyPlayerTable;
    public int PvpEnemyArenaPoint;

    /// <summary>The skill on the bow.</summary>
    public int lastLoadedSkillId { get; set; }
    public int arrowCount { get; set; }
    public int arrowMaxMagazine { get; set; }

    /// <summary>How the winner of this battle will cheer.</summary>
    public AnimationControllerType randAnimContType;

    public c_BattlePlayer? Me => GetPlayer(MyPlayerId);

    public c_BattlePlayer? Enemy => Me is { } me ? BattlePlayerList.First(me, static (player, me) => player.teamId != me.teamId) : null;

    public List<c_BattlePlayer> AllyList => BattlePlayerList?.FindAll(player => IsAlly(player.playerId)) ?? [];

    /// <summary>Also true for an enemy with nothing to break.</summary>
    public bool AreEnemyPartsBroken => (BattleBreakablePartsList ?? []).TrueForAll(part =>
        part.playerId != Enemy?.playerId || part.iniPartsHP <= 0 || part.curPartsStatus == BreakablePartsStatus.Broken);

    /// <exception cref="ArgumentException">The stage is unknown, or the kind of its monster.</exception>
    public override BattleMode BattleMode
    {
        get
        {
            if (Cache.Room.MyMatchType == MatchType.PvERaidBoss) return BattleMode.DType;
            if (stageId == 0) return SurvivalUtil.bInnerBattle ? BattleMode.Survival : BattleMode.PvP;
            return Stage?.StageMonsterType switch
            {
                0 => BattleMode.BType,
                1 => BattleMode.CType,
                2 => BattleMode.DType,
                var other => throw new ArgumentException($"Stage {stageId} has no monster of a known kind: {other}"),
            };
        }
    }

    public bool IsMe(long playerId) => playerId == MyPlayerId;
    public bool IsEnemy(long playerId) => IsInMyTeam(playerId) == false;
    public bool IsAlly(long playerId) => !IsMe(playerId) && IsInMyTeam(playerId) == true;

    /// <summary>Fills the magazine again with the last arrow: it never shows 0.</summary>
    public override void DecArrowCount()
    {
        if (--arrowCount == 0) arrowCount = arrowMaxMagazine;
    }

    public override void SetArrowFull()
    {
        arrowCount = arrowMaxMagazine;
        if (UIManager.I.GetScene<BattleSceneUI>()) BattleUIManager.I.ReloadAimEnd();
    }

    /// <summary>Null for someone who is not in this battle, and before I am.</summary>
    private bool? IsInMyTeam(long playerId) =>
        GetPlayer(playerId) is { } player && Me is { } me ? player.teamId == me.teamId : null;
}
