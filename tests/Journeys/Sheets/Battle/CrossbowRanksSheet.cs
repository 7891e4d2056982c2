namespace Journeys;

/// <summary>Every crossbow: a kind in each row, from the first rank to the fifth.</summary>
public sealed class CrossbowRanksSheet : Sheet
{
    public override IEnumerator Show()
    {
        Figures.OpenMap("arena00");
        yield return Scenes.Load("Arena00");
        for (var kind = 1; kind <= 3; kind++)
            for (var rank = 1; rank <= 5; rank++)
            {
                var bones = Figures.Body("HN");
                Figures.Wear(bones, rank == 1 ? $"weapon01:Crossbow0{kind}" : $"weapon01:Crossbow0{kind}_Rank{rank}");
                bones.Transform.Rotation = Quat.FromEuler(-42, 0, 0) * Quat.FromEuler(0, -50, 0);
                bones.Transform.LocalScale = Vec3.One * (kind == 3 ? 1.7f : 1);
                bones.Transform.Position += new Vec3(rank - 2.85f, 101.85f - kind * 0.9f, 0) - Figures.Bone(bones, "Crossbow").Position;
            }
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.IsMain, camera.Orthographic, camera.Half) = (true, true, 1.45f);
        (camera.Clear, camera.ClearColour) = (CameraClear.Colour, Colour.Parse("5A6890"));
        camera.Transform.Position = new(0, 100, -10);
    }
}
