using System.Runtime.CompilerServices;

namespace Game.Battle;

/// <summary>The states and parameters of the creatures' controllers, hashed once.</summary>
public static class AnimationConstants
{
    public static readonly int
        stringHash_Angle = Id(), stringHash_AttackReady = Id(), stringHash_BattleStart = Id(), stringHash_BattleResult = Id(),
        stringHash_Aim = Names.Hash("Aim1"), stringHash_Cast = Id(), stringHash_Fire = Id(),
        stringHash_CrossBowShootHand = Names.Hash("ShootL"), stringHash_Shoot = Id(),
        stringHash_ShootL = Names.Hash("Shoot_L"), stringHash_ShootR = Names.Hash("Shoot_R"), stringHash_ShootEnd = Id(),
        stringHash_Shoot1 = Id(), stringHash_Shoot2 = Id(), stringHash_Shoot3 = Id(), stringHash_Shoot4 = Id(),
        stringHash_Turn = Id(), stringHash_StartRun = Id(), stringHash_StopRun = Id(), stringHash_StunStart = Id(),
        stringHash_StunEnd = Id(), stringHash_Angry = Id(), stringHash_Sprint = Id(), stringHash_Run = Id(),
        stringHash_BattleIdle = Id(), stringHash_BattleIdle1 = Id(), stringHash_BattleIdle2 = Id(), stringHash_RunSlow = Id(),
        stringHash_Pull = Id(), stringHash_SkillCancel = Id(), stringHash_SkillCancelBase = Id(),
        stringHash_IsLastArrow = Id(), stringHash_WeaponType = Id(),
        stringHash_Shoot_RCbow = Id(), stringHash_Remove_RCbow = Id(), stringHash_Down_RCbow = Id(), stringHash_Reload_RCbow = Id(),
        stringHash_Shoot_Cbow = Id(), stringHash_Reload_Cbow = Id(), stringHash_Down_Cbow = Id(),
        stringHash_Shoot_HCbow_L = Id(), stringHash_Shoot_HCbow_R = Id(), stringHash_Remove_HCbow = Id(), stringHash_Down_HCbow = Id(),
        stringHash_Reload_HCbow = Id(), stringHash_Reload = Id(),
        stringHash_FireStart = Id(), stringHash_FireFinish = Id(), stringHash_ReadyToFire = Id(), stringHash_ChangeBow = Id(),
        stringHash_HitWeak = Id(), stringHash_Hit = Id(), stringHash_GroggySkill = Id(), stringHash_BossStart = Id(),
        stringHash_IsMonster = Id(), stringHash_EquipSkill = Id(), stringHash_BattleVictory2 = Id(),
        stringHash_PlayBattle = Id(), stringHash_StopBattle = Id(), stringHash_NeedQuickTurn = Id(),
        stringHash_Stand1 = Id(), stringHash_Stand1RCBow = Names.Hash("Stand1_RCBow"), stringHash_Stand1HCBow = Names.Hash("Stand1_HCBow"),
        stringHash_Stand2 = Id(), stringHash_Stand2RCBow = Names.Hash("Stand2_RCBow"), stringHash_Stand2HCBow = Names.Hash("Stand2_HCBow"),
        stringHash_CapeHitHead = Names.Hash("StartHitHead"), stringHash_CapeBattleStart = Names.Hash("StartBattle"),
        stringHash_CapeBattleStop = Names.Hash("StopBattle");

    private static int Id([CallerMemberName] string field = "") => Names.Hash(field["stringHash_".Length..]);
}
