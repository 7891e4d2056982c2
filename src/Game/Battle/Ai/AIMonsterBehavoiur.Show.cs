namespace Game.Battle;

/// <summary>What a monster lets the players see and feel, and the buffs that it gives and takes.</summary>
public partial class AIMonsterBehavoiur
{
    // Who feels an effect, besides the places 1 to 4 of the party.
    private const int TargetSlot = 0, UnnamedSlot = 5;

    public void MActionSound(int soundid) => Orders?.CommandPlaySound(soundid);
    public void MActionSpeech(int speechidx) => Orders?.CommandPlaySpeech(speechidx);
    public void MActionChangeSkyBox(int phaseIndex) => Orders?.CommandChangeSkyBox(phaseIndex);
    public void MActionSpeed(int percent) => Orders?.CommandChangeMonsterSpeed(AIPlayerId, percent);

    // It does nothing else meanwhile.
    public void MActionAni(string aniName, float cooltimeSec) => BusyFor(cooltimeSec)?.CommandPlayAnimation(aniName);
    public void MActionStunAnimation(int stunSec) => BusyFor(stunSec)?.CommandPlayStunAction(AIPlayerId, stunSec);
    public void MActionAngryAnimation(float cooltimeSec) => BusyFor(cooltimeSec)?.CommandPlayAngryAction(AIPlayerId);

    public void MActionVibration(int targetSlotIndex, int ms) => LetFeel(targetSlotIndex, (orders, id) => orders.CommandVibrate(id, ms));

    public void MActionCameraVibration(int targetSlotIndex, int subIndex) =>
        LetFeel(targetSlotIndex, (orders, id) => orders.CommandShakeCamera(id, subIndex));

    public void MActionHUDEffect(int targetSlotIndex, int hudEffectIndex) =>
        LetFeel(targetSlotIndex, (orders, id) => orders.CommandPlayHUDEffect(id, hudEffectIndex));

    public void MActionGiveBuff(int buffId) => MActionCharacterGiveBuffByPlayerId(buffId, AIPlayerId);
    public void MActionRemoveBuffById(int buffId) => Orders?.CommandRemoveBuffById(AIPlayerId, AIPlayerId, buffId);
    public void MActionRemoveBuffByType(int buffType) => Orders?.CommandRemoveBuffByType(AIPlayerId, AIPlayerId, buffType);

    public void MActionTargetCharacterGiveBuff(int buffId) => MActionCharacterGiveBuffByPlayerId(buffId, Aggro.TargetAggroUserId);

    public void MActionCharacterGiveBuffBySlotId(int buffId, int NthPlayer) =>
        MActionCharacterGiveBuffByPlayerId(buffId, InSlotOrTarget(NthPlayer));

    public void MActionCharacterGiveBuffByPlayerId(int buffId, long targetId)
    {
        if (targetId != 0) Orders?.CommandGiveBuff(AIPlayerId, targetId, buffId, 100, HitPoint.Body);
    }

    public void MActionCharacterRemoveBuffBySlotId(int buffId, int NthPlayer) =>
        Orders?.CommandRemoveBuffById(AIPlayerId, InSlotOrTarget(NthPlayer), buffId);

    public void MActionCharacterRemoveBuffByType(int buffType, int NthPlayer)
    {
        if (PlayerInSlot(NthPlayer) is var player and not 0) Orders?.CommandRemoveBuffByType(AIPlayerId, player, buffType);
    }

    private long InSlotOrTarget(int slotId) => PlayerInSlot(slotId) is var player and not 0 ? player : Aggro.TargetAggroUserId;

    private IAINotifyHandler? BusyFor(float seconds)
    {
        if (Orders is not null) endActionAnimationTime = Clock.Played.AddSeconds(seconds);
        return Orders;
    }

    private void LetFeel(int slot, Action<IAINotifyHandler, long> order)
    {
        var id = slot == TargetSlot ? Aggro.TargetAggroUserId : PlayerInSlot(slot);
        if (Orders is { } orders && (slot == UnnamedSlot || AiListBattlePlayer.Exists(player => player.playerId == id))) order(orders, id);
    }
}
