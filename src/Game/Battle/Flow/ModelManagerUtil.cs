/// <summary>Shows, hides and dresses the figures for the place where they are needed.</summary>
public static class ModelManagerUtil
{
    public static void MyModelSetActive(bool isShown)
    {
        ModelManager.I.MyVechicle?.SetModelActive(isShown);
        ModelManager.I.MyCharacter?.SetModelActive(isShown, "");
    }

    /// <summary>Movements of the battle, or of the lobby.</summary>
    public static void ChangeModelAnimationData(GameStateManager.GameState state)
    {
        var models = ModelManager.I;
        var set = state == GameStateManager.GameState.BATTLE ? AnimationControllerType.BATTLE : AnimationControllerType.LOBBY;
        foreach (var figure in new[] { models.MyVechicle?.SkeletalSceneObject, models.MyCharacter?.SkeletalSceneObject })
        {
            if (figure == null) continue;
            var movements = figure.Get<AnimSwitch>();
            if (movements == null) continue;
            var wasActive = figure.IsActive;
            figure.IsActive = true;
            movements.ChanageBaseAnimData(set);
            figure.IsActive = wasActive;
        }
    }

    /// <summary>The player's own figures leave the battle before its scene ends.</summary>
    public static void ResetMyModels()
    {
        if (ModelManager.I.MyCharacter is not { } rider || rider.SkeletalSceneObject == null) return;
        rider.SkeletalSceneObject.Transform.MoveUnder(null, false);
        ModelManager.I.MyVechicle?.SkeletalSceneObject.Transform.MoveUnder(null, false);
        rider.SkeletalSceneObject.Get<PlayerAnimationFacial>().OrNull()?.PlayAnimationByName("Lobby");
    }
}
