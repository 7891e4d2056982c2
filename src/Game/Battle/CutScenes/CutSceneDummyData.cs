namespace Game.Battle;

/// <summary>A place of a cut scene, who stands there, and what he does first.</summary>
[Filled]
public sealed class CutSceneDummyData
{
    public enum AnimTriggerFlag { STRING, LAST_SHOT_TYPE, WIN_STATE_TYPE }

    public AnimTriggerFlag animTriggerFlag;
    public Transform dummy;
    public CutSceneDummyType dummyType;
    public string AnimatorTrigger = "";

    public string GetAnimatorTrigger() => animTriggerFlag == AnimTriggerFlag.WIN_STATE_TYPE
        ? VersusEnding.ByWinner("BattleLose2A", "BattleLose2B", "BattleLose2C")
        : AnimatorTrigger;
}

/// <summary>Further allies count on from <see cref="Ally1"/>.</summary>
public enum CutSceneDummyType { None, Enemy, MainCamera = 10, NewCamera, ThisCutScene, Ally1 = 20, Ally2, Ally3, Me = 30 }

/// <summary>What becomes of the actors when their cut scene ends.</summary>
public enum CutSceneRevertType { PrevStateRevert, KeepState, InactiveAll }
