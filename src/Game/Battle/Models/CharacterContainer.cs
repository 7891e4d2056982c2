namespace Game.Battle;

/// <summary>Keeps a rider and his mount out of sight until they are asked for.</summary>
public sealed class CharacterContainer
{
    private SceneObject? vehicle;

    public SceneObject? CharacterObject { get; private set; }

    /// <summary>Whoever was kept before is given back. False when there is no rider, or no mount for him.</summary>
    /// <param name="mount">None: the one of his look is built.</param>
    public bool SetPlayer(SceneObject? character, SceneObject? mount)
    {
        if (!character) return false;
        var models = ModelManager.I;
        if (!mount && models.FindSkeletalModelBy(character) is { } rider)
            mount = models.CreateVechicleModel(rider, rider.Costume.vehicle)?.SkeletalSceneObject;
        if (!mount) return false;
        if (CharacterObject != character) models.FreeModel(CharacterObject);
        if (vehicle != mount) models.FreeModel(vehicle);
        (CharacterObject, vehicle) = (character, mount);
        foreach (var figure in new[] { character, mount }) (figure.Transform.Parent, figure.IsActive) = (null, false);
        return true;
    }

    /// <summary>Both are shown.</summary>
    public bool GetPlayer(out SceneObject? character, out SceneObject? mount)
    {
        (character, mount) = (null, null);
        if (!CharacterObject || !vehicle) return false;
        (character, mount) = (CharacterObject, vehicle);
        return character.IsActive = mount.IsActive = true;
    }
}
