namespace Game.Battle;

/// <summary>Leaves out small plants that are too far away to be seen, and all of them where the quality is low.</summary>
public sealed class FoliageDistanceCulling : Component
{
    /// <summary>Checking every plant in every frame would cost more than it saves.</summary>
    private const int FramesBetween = 4;

    /// <summary>Paces from the player's eyes.</summary>
    public float MaxDist = 100;

    private SceneObject[] plants = [];

    protected override void OnStarted()
    {
        plants = [.. this.AllBelow<Renderer>().Select(renderer => renderer.Owner)];
        if (OptionInfo.I.Quality != 0) return;
        foreach (var plant in plants) plant.IsActive = false;
    }

    protected override void OnFixedStep()
    {
        if (OptionInfo.I.Quality == 0 || Clock.Frame % FramesBetween != 0 || !MainCamera.ExistInstance()) return;
        var eyes = MainCamera.I.Transform.Position;
        foreach (var plant in plants)
        {
            var isNear = Vec3.Distance(eyes, plant.Transform.Position) <= MaxDist;
            if (plant.IsActive != isNear) plant.IsActive = isNear;
        }
    }
}
