namespace Game.Battle;

/// <summary>A script that plays one opponent: who he is, what he can know of the battle, his arrows and his dice.</summary>
public abstract partial class AIBaseBehaviour
{
    private RoomCache room = null!;
    private int arrowMaxMagazine;

    public long AIPlayerId { get; private set; }

    /// <summary>0 for an opponent who is no monster.</summary>
    public int MonsterTableId { get; private set; }

    /// <summary>The stage.</summary>
    public int ModeId => room.stageId;

    public AISystemCEOImpl AISystemCEORef { get; private set; } = null!;

    // The battle's own lists, to read.
    public List<c_BattlePlayer> AiListBattlePlayer => room.BattlePlayerList!;
    public List<c_BattleMultiSlot> AiListMultiSlot => room.BattleMultiSlot;
    public List<c_BattlePlayerParts> AiListPlayerParts => room.BattleBreakablePartsList ?? [];
    public List<c_BattlePlayerStatus> AiListPlayerStatus => room.BattlePlayerStatusList!;
    public List<c_BattlePlayerWeapon> AiListPlayerWeapon => room.BattlePlayerWeaponList ?? [];
    public List<c_BattlePlayerAbility> AiListPlayerAbility => room.BattlePlayerAbilityList!;
    public List<c_BattlePlayerSkill> AiListPlayerSkill => room.BattlePlayerSkillList!;
    public List<vv_Accuracy> AiListPlayerAccuracy => room.BattlePlayerAccuracyList ?? [];

    public bool CIsOnBattle => AISystemCEORef.IsOnBattle;
    public int ArrowCount { get; set; }

    /// <summary>From 1 to 1000.</summary>
    public static int KRandom => CRandom(1, 1000);

    protected AggroSystem Aggro => AISystemCEORef.AggroSystemCtrl;

    /// <summary>None outside the fight, and none for the dead: what they still want does not happen.</summary>
    protected IAINotifyHandler? Orders => CIsOnBattle && IsAlive(AIPlayerId) ? AISystemCEORef.AiEvtHander : null;

    public void Initialize(long playerId, RoomCache battle, AISystemCEOImpl aiSysCeo)
    {
        (AIPlayerId, room, AISystemCEORef) = (playerId, battle, aiSysCeo);
        MonsterTableId = battle.GetPlayer(playerId) is { isMonster: true } monster ? monster.monsterId : 0;
        AiListPlayerStatus.ForEach(Remember);
    }

    public bool CIsMonster(long id) => room.GetPlayer(id) is { isMonster: true };
    public bool CIsPvpBot(long sourceId) => room.GetPlayer(sourceId) is { IsPvpBot: true };
    public bool CIsRaidBot(long sourceId) => room.GetPlayer(sourceId) is { IsRaidBot: true };

    // Of the target, or of whoever rides in that place of the party; 0 for nobody.
    public int CGetCharacterHP() => StatusOf(Aggro.TargetAggroUserId)?.health ?? 0;
    public int CGetCharacterShield() => StatusOf(Aggro.TargetAggroUserId)?.shield ?? 0;
    public int CGetCharacterLevel() => room.GetPlayer(Aggro.TargetAggroUserId)?.playerLevel ?? 0;
    public int CGetCharacterHP(int NthPlayer) => StatusOf(PlayerInSlot(NthPlayer))?.health ?? 0;
    public int CGetCharacterShield(int NthPlayer) => StatusOf(PlayerInSlot(NthPlayer))?.shield ?? 0;

    public int CGetPlayerCount() => room.HumanList.Count;

    /// <summary>Whole seconds since the fight began.</summary>
    public int CGetPlayTime() => (int)(Clock.Played - AISystemCEORef.BattleStartTime).TotalSeconds;

    /// <summary>From 1 to 100.</summary>
    public static int CRandom100() => CRandom(1, 100);

    /// <summary>Both ends included. No replay repeats these draws.</summary>
    public static int CRandom(int start, int end) => EngineRandom.Range(start, end + 1);

    /// <summary>From 0 to one less.</summary>
    public static int CRandom(int in_max) => EngineRandom.Range(0, in_max);

    public void InitArrowCount(int max) => ArrowCount = arrowMaxMagazine = max;

    /// <summary>The last arrow fills the magazine again.</summary>
    public void DecArrowCount() => ArrowCount = ArrowCount == 1 ? arrowMaxMagazine : ArrowCount - 1;

    protected c_BattlePlayerStatus? StatusOf(long playerId) => AiListPlayerStatus.First(playerId, static (row, id) => row.playerId == id);

    protected bool IsAlive(long playerId) => StatusOf(playerId) is { isDead: false };

    /// <summary>0 for an empty place.</summary>
    protected long PlayerInSlot(int slotId) => AiListMultiSlot.Find(slot => slot.slotId == slotId)?.playerId ?? 0;

    /// <summary>0 for somebody who is not in the party.</summary>
    protected int SlotOf(long playerId) => AiListMultiSlot.Find(slot => slot.playerId == playerId)?.slotId ?? 0;
}
