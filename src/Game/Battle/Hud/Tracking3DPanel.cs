public sealed class Tracking3DPanel : Component
{
    public enum GiveDamageType
    {
        iHeadshotHP = 1, iHeadshotShield, iInstantHP, iInstantShield, iDotHP, iDotShield, iWeakPointHP, iWeakPointShield, iCriticalWeakPointHP,
        iCriticalWeakPointShield, iPartsPoint, iSkillCancelPoint, allyHeadshot, allyInstant, allyDot, allyWeakPoint, allyPartsPoint,
        allySkillCancelPoint, iShieldSuccess,
    }
}
