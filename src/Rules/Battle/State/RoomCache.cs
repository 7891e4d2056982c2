namespace Rules;

/// <summary>
/// The whole state of one battle: rules, server and client's prediction read and change these lists, nothing else holds any.
/// A battle's set-up assigns its lists without copying them. Rows are found by a scan; there are few of each kind.
/// </summary>
public class RoomCache
{
    public long roomNo;
    public int BattleStartPositionIndex;
    public int mapId;
    public int stageId;
    public int raidId;

    public List<c_BattlePlayer>? BattlePlayerList;
    public List<c_BattlePlayerAbility>? BattlePlayerAbilityList;
    public List<c_BattlePlayerStatus>? BattlePlayerStatusList;
    public List<c_BattlePlayerSkill>? BattlePlayerSkillList;
    public List<c_BattlePlayerBuff>? BattlePlayerBuffList;
    public List<c_BattlePlayerItem>? BattlePlayerItemList;
    public List<c_BattlePlayerWeapon>? BattlePlayerWeaponList;
    public List<c_BattlePlayerVehicle>? BattlePlayerVehicleList;
    public List<c_BattlePlayerParts>? BattleBreakablePartsList;
    public List<c_BattlePlayerSpecialOption>? BattlePlayerSpecialOptionList;
    public List<SurvivalCostume>? SurvivalCostumeList;
    public List<c_BattlePlayerPvpWeakPoint>? BattlePvpWeakPointList;
    public c_BattleSystemVariable? BattleSystemVariable;
    public List<vv_Accuracy>? BattlePlayerAccuracyList;
    public List<c_InGameMission> InGameMissionList = [];
    public List<c_BattleMultiSlot> BattleMultiSlot = [];

    /// <summary>A monster keeps one skill-cancel point, switched on and off.</summary>
    public List<c_BattlePlayerParts> BattleSkillCancelPointList = [];

    /// <summary>Every weak point that a monster has had; at most one of a monster's is active.</summary>
    public List<c_BattlePlayerParts> BattleWeakPointList = [];

    public bool isEnd;
    public bool isWin;
    public bool isTimeOut;
    public BattleArenaResult? BattleArenaResult;
    public BattleSurvivalResult? BattleSurvivalResult;
    public PvEBattleResult? PvEBattleResult;
    public BattlePVESingleResult? PvESingleBattleResult;

    public List<c_BattlePlayerSpecialOption> BattleUsableSpecialOption = [];
    public List<c_BattleCastedSkill> BattleCastedSkillList = [];
    public List<c_BattleFiredSkill> BattleFiredSkillList = [];
    public List<c_BattleFiredBody> BattleFiredBodyList = [];
    public List<c_BattleFiredParts> BattleFiredPartsList = [];
    public List<c_BattleTriggeredBuff> BattleTriggeredBuffList = [];
    public List<c_BattleFiredSpecialOption> BattleFiredSpecialOption = [];
    public List<c_BattleWeakCombo> BattleWeakCombo = [];

    /// <summary>Which of the monster's parts opens a weak point when it breaks, as the server drew it; -1 for none.</summary>
    public int RandomPveWeakPoint = -1;

    /// <summary>That part's hit point, known from the first hit on a part on.</summary>
    public HitPoint RandomPveWeakInpartsPoint;

    public virtual BattleMode BattleMode => BattleMode.None;

    public List<c_BattlePlayer> HumanList => BattlePlayerList!.FindAll(player => !player.isMonster);

    public l_Stage? Stage => l_Stage.Find(stageId);

    public l_BattleField? BattleField =>
        Stage is { } stage ? l_BattleField.Find(stage.BattleFieldId) : null;

    public c_BattlePlayer? GetPlayer(long playerId) => BattlePlayerList.First(playerId, static (row, id) => row.playerId == id);

    public virtual bool Validate() => true;

    /// <summary>The lists are taken over: rules, controller and a server inside the program share them.</summary>
    public void Take(BattleJoinResult joined)
    {
        BattlePlayerList = joined.BattlePlayerList;
        BattlePlayerAbilityList = joined.BattlePlayerAbilityList;
        BattlePlayerStatusList = joined.BattlePlayerStatusList;
        BattlePlayerSkillList = joined.BattlePlayerSkillList;
        BattlePlayerBuffList = joined.BattlePlayerBuffList;
        BattlePlayerItemList = joined.BattlePlayerItemList;
        BattlePlayerWeaponList = joined.BattlePlayerWeaponList;
        BattlePlayerVehicleList = joined.BattlePlayerVehicleList;
        BattleBreakablePartsList = joined.BattleBreakablePartsList;
        BattleSystemVariable = joined.BattleSystemVariable;
        BattlePlayerAccuracyList = joined.BattlePlayerAccuracyList;
        BattlePlayerSpecialOptionList = joined.BattlePlayerSpecialOptionList;
        RandomPveWeakPoint = joined.RandomPveWeakPoint;
        BattleMultiSlot = joined.BattleMultiSlotList ?? [];
        BattlePvpWeakPointList = joined.BattlePlayerPvpWeakPoint;
        UpdateContainer();
    }

    /// <summary>Links players and skills to this battle; their linked look-ups answer nothing before.</summary>
    public virtual void UpdateContainer()
    {
        foreach (var player in BattlePlayerList!) player.Container = this;
        foreach (var skill in BattlePlayerSkillList!) skill.Container = this;
    }

    /// <summary>
    /// Gives every player luck of his own. Whoever runs the battle's rules does it from one seed and with the players in one order: then
    /// all draw the same.
    /// </summary>
    public void RandSync(BRRandom random)
    {
        foreach (var player in BattlePlayerList ?? [])
        {
            player.castRand.SRand((uint)random.Next());
            player.damageRand.SRand((uint)random.Next());
        }
    }

    /// <summary>Makes the buff definitions anew from the players' skills, for a battle whose server sends none.</summary>
    public virtual void GeneratePlayerBuffList()
    {
        BattlePlayerBuffList ??= [];
        BattlePlayerBuffList.Clear();
        foreach (var skill in BattlePlayerSkillList!)
        {
            if (skill.buffId == 0) continue;
            if (l_Buff.Find(skill.buffId) is { } buff)
                BattlePlayerBuffList.Add(new(skill.playerId, buff));
            else
                BattleLog.LogError("Buff Look Not Found. buffId:{0}, skillId:{1}", skill.buffId, skill.skillId);
        }
    }

    public void FillDefaultPvpPartsInfo(long player1Id, long player2Id)
    {
        FillDefaultPvpPartsInfoForPlayer(player1Id);
        FillDefaultPvpPartsInfoForPlayer(player2Id);
    }

    public void FillDefaultPvpPartsInfoForPlayer(long playerId) =>
        (BattlePvpWeakPointList ??= []).Add(new() { PlayerId = playerId, Index = 1, HitPoint = HitPoint.PvpWeak });

    public virtual void DecArrowCount()
    {
    }

    public virtual void SetArrowFull()
    {
    }

    public bool HasOpenWeakPoint(long playerId) =>
        BattlePvpWeakPointList?.Exists(point => point.PlayerId == playerId && point.Status == PvpWeakPointStatus.Active) == true;

    /// <summary>Opens the player's first closed weak point. Monsters have none of this kind.</summary>
    public c_BattlePlayerPvpWeakPoint? TryEnablePvpWeakPoint(long playerId)
    {
        var point = BattlePvpWeakPointList.First(playerId,
            static (row, id) => row.PlayerId == id && row.Status == PvpWeakPointStatus.Inactive);
        if (point is not null) point.Status = PvpWeakPointStatus.Active;
        return point;
    }

    /// <summary>
    /// Marks a buff as removed; whoever runs it stops at its next step. As on the server, it takes the place of the first row
    /// of the same buff on the same target.
    /// </summary>
    public void MarkRemoved(c_BattleTriggeredBuff buff)
    {
        buff.status = SkillStatus.Remove;
        var place = BattleTriggeredBuffList.FindIndex(row => row.targetId == buff.targetId && row.buffId == buff.buffId);
        if (place < 0) throw new InvalidOperationException("Failed Find an element.");
        BattleTriggeredBuffList[place] = buff;
    }

    /// <summary>The id of a battle item for each piece of it that the player has used.</summary>
    public List<int> UsedItems(long playerId) =>
    [
        .. from item in BattlePlayerItemList ?? []
           where item.playerId == playerId
           let slot = BattlePlayerSkillList?.Find(row => row.playerId == playerId && row.slotId == item.slotId)
           where slot is not null
           from _ in Enumerable.Range(0, slot.maxSkillCount - slot.skillCount)
           select item.itemId,
    ];
}
