namespace Game.Tutorial;

/// <summary>The rows of content/texts/TutorialMessage.txt.</summary>
public enum UI_TUTORIAL
{
    None, NPC_01, NPC_02, NPC_03, BattleTutorialTitle, TuTorialTip_01, TuTorialTip_02, TuTorialTip_03, TuTorialTip_04, TuTorialTip_05,
    TuTorialTip_06, TuTorialTip_07, TuTorialTip_08, TuTorialTip_09, TuTorialTip_10, TuTorialTip_11, TuTorialTip_12, TuTorialTip_13,
    TuTorialTip_14, TuTorialTip_15, TuTorialTip_16, TuTorialTip_17, TuTorialTip_18, TuTorialTip_19, TuTorialTip_20, TuTorialTip_21,
    TuTorialTip_22, TuTorialTip_23, TuTorialTip_24, TuTorialTip_25, TuTorialTip_26, TuTorialTip_27, TuTorialTip_28, TuTorialTip_29,
    TuTorialTip_30, TuTorialTip_31, TuTorialTip_32, TuTorialTip_33, TuTorialTip_34, TuTorialTip_35, TuTorialTip_36, TuTorialTip_37,
    TuTorialTip_38, TuTorialTip_39, TuTorialTip_40, TuTorialTip_41, TuTorialTip_42, TuTorialTip_43, TuTorialTip_44, TuTorialTip_45,
    TuTorialTip_46, TuTorialTip_47, TuTorialTip_48, TuTorialTip_49, TuTorialTip_50, TutorialStart, TutorialTextSkill_01,
    TutorialTextSkill_02, TutorialTextSkill_03, TutorialTextSkill_04, TutorialTextSkill_05, TutorialTextSkill_06,
    TutorialTextConsumable_01, TutorialTextConsumable_02, TutorialTextConsumable_03, TutorialTextEnchant_01, TutorialTextEnchant_02,
    TutorialTextEnchant_03, TutorialTextEnchant_04, TutorialTextEnchant_05, TutorialTextEnchant_06, TutorialTextEnchant_07,
    TutorialTextPassive_01, TutorialTextPassive_02, TutorialTextPassive_03, TutorialTextPassive_04, TutorialTextEvolve_01,
    TutorialTextEvolve_02, TutorialTextEvolve_03, TutorialTextEvolve_04, TutorialTextEvolve_05, TutorialTextBoss_01, TutorialTextBoss_02,
    TutorialTextBoss_03, TutorialTextBoss_04, TutorialTextBoss_05, TutorialTextBoss_06, JustSuccess, TutorialAlert_01, TutorialAlert_02,
    JustStart, TutorialTextPassive_05, TutorialTextPassive_06, TutorialTextPassive_07, TutorialTextPassive_08, TutorialTextPassive_09,
    TutorialGuideTitle, TutorialTextArenaBattle_01, TutorialTextArenaBattle_02, TutorialTextArenaBox_00, TutorialTextArenaBox_01,
    TutorialTextArenaBox_02, TutorialTextArenaBox_03, TutorialTextArenaBox_04, TutorialTextArenaBox_05, TutorialTextArenaBox_06,
    TutorialTextArenaBox_07, TutorialTextArenaBox_08, TutorialTextArenaBox_09, TutorialTextPassive_10, TutorialTextPassive_11,
    TutorialTextPassive_12, TutorialTextRivalRanking_01, TutorialTextRivalRanking_02, TutorialTextRivalRanking_03, TutorialTextGuild_01,
    TutorialTextGuild_02, TutorialTextEnchant_Reward, TutorialTextEvolve_Reward, JustClose = 131, TuTorialTip_60 = 141, TuTorialTip_61,
    TuTorialTip_62, TutorialTextFragment_01, TutorialTextFragment_02, TutorialTextFragment_03, TutorialTextFragment_04,
    TutorialTextFragment_05, TutorialTextFragment_06, TutorialTextFragment_07, TutorialTextFragment_08, TutorialTextFragment_09,
}

public static class TutorialTexts
{
    public static string Text(this UI_TUTORIAL id) => LocalSwitch.GetLocalTutorialMessage((int)id).Text;
}
