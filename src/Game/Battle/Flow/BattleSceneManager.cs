/// <summary>Drives a scene in which a battle is fought.</summary>
public abstract class BattleSceneManager : SceneManager
{
    /// <summary>None outside of battles.</summary>
    public static BattleSceneManager? Manager => throw new NotImplementedException();

    /// <summary>The battle has a result, which the room keeps: its ending plays.</summary>
    /// <param name="onEndCutScene">Opens the view of the result.</param>
    public void EndToBattle(Action onEndCutScene) => throw new NotImplementedException();

    /// <summary>Leaves the battle without a result.</summary>
    public void ForceEndBattle() => throw new NotImplementedException();
}
