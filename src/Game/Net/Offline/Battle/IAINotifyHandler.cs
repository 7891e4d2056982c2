namespace Game.Net;

/// <summary>What an enemy of the program can do in a battle.</summary>
public interface IAINotifyHandler
{
    void CommandCastSkill(long sourceId, long targetId, int skillId, DateTime castTime, int castDuration);
    void CommandFireSkill(
        long sourceId, long targetId, int skillId, DateTime fireTime, HitType hitType, HitPoint hitPoint, int arrowCount,
        bool noGroggyShot);
    void CommandCastSkillTargetAll(long sourceId, List<long> listTargetId, int skillId, DateTime castTime, int castDuration);
    void CommandFireSkillTargetAll(
        long sourceId, List<long> listTargetId, int skillId, DateTime fireTime, HitType hitType, HitPoint hitPoint);
    void CommandGiveBuff(long sourceId, long targetId, int buffId, int castingRate, HitPoint hitPoint);
    void CommandRemoveBuffById(long sourceId, long targetId, int buffId);
    void CommandRemoveBuffByType(long sourceId, long targetId, int buffType);
    void CommandUseItem(long sourceId, long targetId, int slotId, DateTime useTime);
    void CommandPlaySound(int soundIndex);
    void CommandPlayBGM(int bgmIndex);
    void CommandPlaySpeech(int speechIndex);
    void CommandPlayAnimation(string animationName);
    void CommandVibrate(long playerId, int lengthMs);
    void CommandShakeCamera(long playerId, int patternIndex);
    void CommandPlayHUDEffect(long playerId, int effectIndex);
    void CommandPlayStunAction(long playerId, int loopSec);
    void CommandPlayAngryAction(long playerId);
    void CommandChangeMonsterSpeed(long playerId, int percent);
    void CommandChangeSkyBox(int phaseIndex);
    void CommandRaidBotRevival(long playerId, int revivalType);
    void CommandSendEmoticon(long playerId, int emoticon);
}
