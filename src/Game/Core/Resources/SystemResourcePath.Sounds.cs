namespace Game.Core;

public static partial class SystemResourcePath
{
    public const string BGM_Lobby_Bank = "BGM_Lobby.bank";
    public const string BGM_PVE_AridCanyon_Bank = "BGM_PVE_AridCanyon.bank";
    public const string BGM_PVE_BOSS_Bank = "BGM_PVE_BOSS.bank";
    public const string BGM_PVE_CaveOfGiants_Bank = "BGM_PVE_CaveOfGiants.bank";
    public const string BGM_PVE_CliffsOfPain_Bank = "BGM_PVE_CliffsOfPain.bank";
    public const string BGM_PVE_DeadDesert_Bank = "BGM_PVE_DeadDesert.bank";
    public const string BGM_PVE_FrozenSpace_Bank = "BGM_PVE_FrozenSpace.bank";
    public const string BGM_PVE_HillWilderness_Bank = "BGM_PVE_HillWilderness.bank";
    public const string BGM_PVE_SanctuaryOfGunggi_Bank = "BGM_PVE_SanctuaryOfGunggi.bank";
    public const string BGM_PVE_TombOfProminences_Bank = "BGM_PVE_TombOfProminences.bank";
    public const string BGM_PVP_Bank = "BGM_PVP.bank";
    public const string Character_Bank = "Character.bank";
    public const string CutScene_Bank = "CutScene.bank";
    public const string Effect_Battle_Bank = "Effect_Battle.bank";
    public const string Effect_Lobby_Bank = "Effect_Lobby.bank";
    public const string Monster_Bank = "Monster.bank";
    public const string SoundBox_Bank = "SoundBox.bank";
    public const string State_Bank = "State.bank";
    public const string UI_Bank = "UI.bank";
    public const string UI_Battle_Bank = "UI_Battle.bank";
}
