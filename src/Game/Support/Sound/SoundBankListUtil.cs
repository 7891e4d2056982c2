namespace Game.Support;

public static class SoundBankListUtil
{
    /// <summary>The banks of content/sounds, without the two master banks.</summary>
    public enum BankName
    {
        BGM_Title, BGM_Lobby, BGM_PVE_AridCanyon, BGM_PVE_BOSS, BGM_PVE_CaveOfGiants, BGM_PVE_CliffsOfPain, BGM_PVE_DeadDesert,
        BGM_PVE_FrozenSpace, BGM_PVE_HillWilderness, BGM_PVE_SanctuaryOfGunggi, BGM_PVE_TombOfProminences, BGM_PVP,
        Character, CutScene, Effect_Battle, Effect_Lobby, Monster, SoundBox, State, UI, UI_Battle,
    }

    /// <summary>The names of their files.</summary>
    public static List<string> GetBankNameList() => [.. Enum.GetNames<BankName>().Select(name => name + SoundBankHelper.Ending)];
}
