namespace Game.Battle;

/// <summary>The interface of a survival's fight: a duel's, with the run around it and the way to flee.</summary>
public sealed class SurvivalSceneUI : BattleSceneUI
{
    public SceneObject? obj_SurvivalInfo, obj_SurvivalEscape;

    public override void ShowHUD(bool isShown)
    {
        base.ShowHUD(isShown);
        obj_SurvivalInfo.OrNull()?.IsActive = isShown;
        obj_SurvivalEscape.OrNull()?.IsActive = isShown;
    }
}
