/*
 * Builds a small scene of its own with a map, an orthographic camera, a light and three cards,
 * each with a mounted rider and a name. The loop takes the build, the parts and the name for card
 * i from parallel arrays, so these must keep the same length and order.
 */
namespace Journeys;

/// <summary>Riders among widgets, pressed flat as the team room shows them: before their card, behind the text.</summary>
public sealed class CardSheet : Sheet
{
    public override IEnumerator Show()
    {
        Figures.OpenMap("arena00");
        var root = new SceneObject("Root");
        root.Add<InterfaceRoot>();
        var camera = root.Put("Camera").Add<Camera>();
        (camera.Orthographic, camera.Clear, camera.ClearColour) = (true, CameraClear.Colour, Colour.Parse("141B2D"));
        var sun = new SceneObject("Sun").Add<Light>();
        sun.Transform.Euler = new Vec3(40, 30, 0);
        Scenes.Active.Surroundings.Ambient = Colour.Parse("A8A8C0");
        var screen = root.Put("Screen");
        screen.Add<Panel>();
        string[] builds = ["HN", "HS", "HN"];
        string[] parts =
            ["Face01 Hair01 Chest02 Arms01 Boots01", "Face01 Hair03 Chest03 Arms02 Boots02", "Face03 Helmet03 Chest04 Arms04 Boots04"];
        for (int i = 0; i < 3; i++)
        {
            var card = screen.Put("Card", (i - 1) * 380).Add<Sprite>();
            (card.Atlas, card.Picture, card.Size) = (BuiltIn.Load<Atlas>("common"), "panel", new Vec2(360, 520));
            var rider = Figures.Rider(i == 1 ? "VS" : "VH", i == 1 ? "Wolf01" : "Horse01", builds[i], parts[i]);
            // The parent comes first, because the local values below count from the card. The
            // first two riders are squeezed to a depth of 20 against 130 in width and height; the
            // third keeps its full depth and is turned to 120 degrees, to compare.
            rider.Transform.MoveUnder(card.Transform, false);
            (rider.Transform.LocalPosition, rider.Transform.LocalEuler, rider.Transform.LocalScale) =
                (new Vec3(0, -180, -20), new Vec3(0, i == 2 ? 120 : 180, 0), new Vec3(130, 130, i == 2 ? 130 : 20));
            var name = card.Owner.Put("Name").Add<Label>();
            name.Transform.LocalPosition = new Vec3(0, -215);
            (name.Text, name.FontSize, name.Bold, name.Depth) = (new[] { "Maren", "Ilse", "Corvin" }[i], 28, true, 5);
        }
        yield return null;
    }
}
