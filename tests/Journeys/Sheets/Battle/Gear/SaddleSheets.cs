namespace Journeys;

/// <summary>All outfits at their best and both costumes, in the saddle: from no side may one look like its neighbour.</summary>
public abstract class SaddleSheet(BodyType build, int mount, float turn) : GearSheet
{
    private const int InRow = 5;

    public override (int Width, int Height) Size => (1900, 1060);
    protected override float Height => 7.2f;

    protected override void Arrange()
    {
        foreach (var (i, helmet) in new[] { 1501, 2501, 3501, 4501, 5501, 6501, 7501, 8501, 311, 361 }.Index())
        {
            var look = new NetLookInfo
            {
                bodyType = (int)build, face = 101 + i % 3, helmet = helmet, chest = helmet + 1, arms = helmet + 2, boots = helmet + 3,
                weapon = 21018 + i % 5, vehicle = mount,
            };
            var rider = ModelManager.I.CreateHumanModel(look);
            var model = ModelManager.I.CreateVechicleModel(rider, look.vehicle)!;
            model.Link(rider);
            rider.IsFacingCameraEnable = false;
            rider.PlayAnimation(SkeletalModel.Human.IdleAnimation, 0);
            Put(model.SkeletalSceneObject, i % InRow * 2.55f - 5.1f, i < InRow ? 0.2f : -3.4f, turn);
        }
    }
}

public sealed class SaddleManFrontSheet() : SaddleSheet(BodyType.Normal, 1054, 205);

public sealed class SaddleManSideSheet() : SaddleSheet(BodyType.Normal, 1054, 95);

public sealed class SaddleManBackSheet() : SaddleSheet(BodyType.Normal, 1054, 20);

public sealed class SaddleWomanFrontSheet() : SaddleSheet(BodyType.Small, 1065, 205);

public sealed class SaddleWomanSideSheet() : SaddleSheet(BodyType.Small, 1065, 265);

public sealed class SaddleWomanBackSheet() : SaddleSheet(BodyType.Small, 1065, 20);
