/*
 * Lays out textures of the image bundle in a grid, each with its name below. Show takes the names
 * from Choose and derives every place from Columns, Zoom and Size. The derived sheets change only
 * these members and share the drawing.
 */
using Game.Tests.Balance;

namespace Journeys;

/// <summary>All pictures that the tables name, with their names; clothes, which look alike on all builds, for one of them.</summary>
public class ThingsSheet : Sheet
{
    protected virtual int Columns => 20;
    protected virtual float Zoom => 1;

    public override (int Width, int Height) Size => (1680, 1100);

    public override IEnumerator Show()
    {
        var root = new SceneObject("Root");
        root.Add<InterfaceRoot>().Pixels = true;
        var camera = root.Add<Camera>();
        (camera.Orthographic, camera.Clear, camera.ClearColour) = (true, CameraClear.Colour, Colour.Parse("232E4D"));
        var bundle = Stage.Bundle("image");
        foreach (var (i, name) in Choose(bundle.AllNames).Index())
        {
            // A name without a texture is skipped but keeps its number, so it leaves a gap and the
            // others stay in place.
            if (bundle.Load<Texture>(name) is not { } texture) continue;
            // Columns are centred and rows run down from the top edge. At zoom 1 with 20 columns,
            // x goes from -788.5 to 788.5, and picture 20 begins the second row at 550 - 116 =
            // 434.
            var picture = root.Put("Picture", (i % Columns - (Columns - 1) / 2f) * 83 * Zoom,
                Size.Height / 2 - (40 + i / Columns * 76) * Zoom).Add<Picture>();
            (picture.Texture, picture.Size) = (texture, new(54 * Zoom, 54 * Zoom * texture.Height / texture.Width));
            var label = picture.Owner.Put("Label", 0, -35 * Zoom).Add<Label>();
            (label.Text, label.Size, label.FontSize) = (name, new(82, 14), 11);
        }
        yield return null;
    }

    /// <summary>
    /// Drops names ending in "_a" except class_a, those starting with hb_ or hs_, and any whose
    /// rest after three letters also exists as a profile: hn_abc goes if profile_abc is there. The
    /// slices need names of at least three letters.
    /// </summary>
    protected virtual IEnumerable<string> Choose(IEnumerable<string> names) =>
        names.Where(name => (!name.EndsWith("_a") || name == "class_a") && name[..3] is not ("hb_" or "hs_")
            && !names.Contains("profile_" + name[3..])).Order();
}

/// <summary>The arenas' riders, in the order in which they are met.</summary>
public sealed class RivalPortraitsSheet : ThingsSheet
{
    public override (int Width, int Height) Size => (1280, 600);

    protected override int Columns => 10;
    protected override float Zoom => 1.5f;

    /// <summary>
    /// Ignores the bundle's names and does not sort, since the order of the opponents is the point.
    /// </summary>
    protected override IEnumerable<string> Choose(IEnumerable<string> names) =>
        OfflineContent.Load(Path.Combine(ContentTables.Content, "server")).Opponents.Select(rider => "Profile_" + rider.Name);
}

/// <summary>A chapter's people and animals, what one brings home, and its outfit in both ranks.</summary>
public abstract class ChapterThingsSheet(string folk, string finds, string outfit, string pieces) : ThingsSheet
{
    public override (int Width, int Height) Size => (1280, 600);

    protected override int Columns => 8;
    protected override float Zoom => 1.9f;

    /// <summary>
    /// Portraits come first, then finds, then each piece directly followed by its Rank5 picture.
    /// </summary>
    protected override IEnumerable<string> Choose(IEnumerable<string> names) =>
    [
        .. folk.Split(' ').Select(who => "Portrait_" + who), .. finds.Split(' '),
        .. pieces.Split(' ').SelectMany(piece => new[] { $"HN_{outfit}{piece}", $"HN_{outfit}{piece}_Rank5" }),
    ];
}
