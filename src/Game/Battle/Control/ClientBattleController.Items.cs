namespace Game.Battle;

/// <summary>What the player uses from his slots.</summary>
public sealed partial class ClientBattleController
{
    private const int OnOthers = 2, OnMyself = 3;
    private const int Pressed = 0, LetGo = 1;

    private void ItemSlot_OnTouch(int slotId) => Guard(() =>
    {
        if (SkillIn(slotId) is not { } item) return;
        if (item.skillCount < 1)
        {
            BattleLog.LogError("Ignored UseItem from the client");
            return;
        }
        ReplayManager.I.RecordTouch(ReplayManager.EUiKind.ItemSlot, slotId);
        AchievementUtil.IncreaseBattleAchievement(AchievementCode.UseCharacteristicSkills);
        var (now, me) = (Clock.Played, roomCache.Me!);
        var target = l_Skill.Find(item.skillId)!.Target;
        if (target == OnOthers)
        {
            if (item.skillId == SkillIds.ArrowRain) PutBowAway();
            foreach (var other in roomCache.BattlePlayerList!.FindAll(player => player.teamId != me.teamId)) Use(item, other.playerId, now);
            if (item.skillId == SkillIds.ArrowRain) Scene.SkillSlot.ResetSkillClick();
        }
        else if (target == OnMyself) Use(item, me.playerId, now);
        Scene.SkillSlot.UpdateSkillData(item);
    });

    /// <summary>An item that works as long as it is held; only for the player himself.</summary>
    private void ItemSlot_OnLongClick(int slotId, bool isPressed) => Guard(() =>
    {
        if (SkillIn(slotId) is not { } item || l_Skill.Find(item.skillId)!.Target != OnMyself) return;
        var me = roomCache.MyPlayerId;
        if (isPressed)
        {
            Use(item, me, Clock.Played);
            Scene.SkillSlot.UpdateSkillData(item);
        }
        else Send(() => Rpc.I.BattleRpc.UseItem(me, me, slotId, Clock.Played, LetGo));
    });

    private void Use(c_BattlePlayerSkill item, long targetId, DateTime now)
    {
        battleRuleRunner!.UseItem(item.slotId, roomCache.MyPlayerId, targetId, now, out _, out _, out _);
        Action<long, long, int, DateTime, int> tell = PayFor(item) ? Rpc.I.BattleRpc.UseItemOnCost : Rpc.I.BattleRpc.UseItem;
        Send(() => tell(roomCache.MyPlayerId, targetId, item.slotId, now, Pressed));
    }

    /// <summary>Until the rain of arrows is over, the bow rests and gets its arrows back.</summary>
    private void PutBowAway()
    {
        var controls = BattleUIManager.I;
        controls.ArrowLoaderInActive();
        MyActor.TrySkillCancel();
        roomCache.SetArrowFull();
        controls.LockSkillSlot = controls.HoldingArrowLoader = true;
        GameManager.I.IsPulling = false;
    }
}
