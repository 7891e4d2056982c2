namespace Game.Support;

/// <summary>What the battle itself tells by sound.</summary>
public static class StateSoundPlayer
{
    private const string Bank = "State";

    public enum STATE
    {
        State_None, State_Aggro_Change, State_Battle_Start, State_Break_Gauge, State_Col_Critical, State_Col_Die, State_Col_Finish,
        State_Col_Hit_1, State_Col_Hit_2, State_Col_Laugh, State_HeartBeat, State_Max_Full, State_SkillCancel_Make, State_SkillCancel_Hit,
        State_SkillCancel_Success, State_Weak_Make, State_Weak_Hit, State_Parts_Hit, State_Parts_Destroy, State_Monster_Parts_Destroy,
        State_Phase_Change,
    }

    public static long PlayBattleStateSound(SoundController player, STATE state, Vec3 position, float value)
    {
        if (state is STATE.State_HeartBeat or >= STATE.State_SkillCancel_Make and <= STATE.State_Parts_Destroy)
            return player.playSound(Bank, state.ToString(), value, position);
        if (state != STATE.State_None) player.playOneShot(Bank, state.ToString(), value);
        return 0;
    }
}
