namespace Game.Battle;

/// <summary>A cut scene that a creature brings along.</summary>
[Filled]
public sealed class CutSceneData
{
    public CutSceneSystem? CutScene;
    public CutSceneAniTrigger trigger;
    /// <summary>One that stands in the scene already.</summary>
    public SceneObject? Instance;
}

/// <summary>When a creature's cut scene plays.</summary>
public enum CutSceneAniTrigger
{
    Start, WinPve, Win_Pvp_1, Win_Pvp_2, Win_Pvp_2_SHOT_BODY, Win_Pvp_2_SHOT_HEAD, Win_Pvp_2_SHOT_MOUNT,
    Win_Pvp_3_A, Win_Pvp_3_B, Win_Pvp_3_C, Victory_Pvp, Lose_Pvp_1, Lose_Pvp_2, Lose_Pvp_2_A, Lose_Pvp_2_B, Lose_Pvp_2_C,
    Win_Pvp_3_A_Wolf, Win_Pvp_3_B_Wolf, Win_Pvp_3_C_Wolf,
    INVALID_CUTSCENE_TYPE,
}
