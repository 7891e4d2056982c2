/*
 * Lays out widgets that are hard to catch in the running game: chest animations frozen at chosen
 * moments, picture fonts, a pie chart and the marquee. Both sheets first cover the lobby with
 * Scenery.Ground and then hang their widgets on it, so that positions count from its middle. The
 * chests are sampled, not played, while the chart and marquee run for a while before the picture.
 */
namespace Journeys;

/// <summary>From above: waiting, leaping, hopping, ready. From the left: ever later in the movement.</summary>
public sealed class ChestSheet : LobbySheet
{
    private const int Moments = 8;

    protected override IEnumerator ShowInLobby()
    {
        var ground = Scenery.Ground(Root);
        (string Picture, string Clip)[] rows =
        [
            ("Chest_Wood", "Box AnimationIdle"), ("Chest_Silver", "Box Animation2"), ("Box_Star03", "Box AnimationButton"),
            ("Chest_Gold", "Box AnimationOpen"),
        ];
        foreach (var (row, (picture, clip)) in rows.Index())
            for (var i = 0; i < Moments; i++)
            {
                var chest = SceneObjectAllocator.AllocatePool("ChestAnimation", "arenaui.assetbundle", ground.Transform)!;
                // Eight columns lie evenly about the middle: i = 0 gives x = -542.5 and i = 7
                // gives 542.5. The four rows stand at y = 270, 95, -80 and -255.
                chest.Transform.LocalPosition = new((i - 3.5f) * 155, 270 - row * 175);
                chest.Require<ChestAnimation>().SetBoxInfo(picture, ground);
                var player = chest.Require<ClipPlayer>();
                // The 0.6 keeps clear of both ends of the clip: the first chest stands at 0.6 / 8
                // = 7.5% of its length, the last at 7.6 / 8 = 95%.
                player.SampleAt(clip, player[clip]!.Length * (i + 0.6f) / Moments);
            }
        yield return Wait.RealSeconds(0.2f);
    }
}

/// <summary>The fonts of pictures, the pie chart and the band of announcements.</summary>
public sealed class FiguresAndChartSheet : LobbySheet
{
    protected override IEnumerator ShowInLobby()
    {
        var ground = Scenery.Ground(Root);
        // END serves as the count, so a font added before it gets a row of its own, 100 lower than
        // the last.
        for (var i = 0; i < (int)FontSettingUtil.IMAGE_FONT.END; i++)
        {
            var label = Scenery.Add<Label>(ground.Transform, new(-200, 100 - i * 100), new(700, 80));
            (label.Text, label.FontSize) = (i == 1 ? "+0123456789-:.?" : "+0123456789-:.", 64);
            label.Owner.Add<FontSetting_Image>().fontName = (FontSettingUtil.IMAGE_FONT)i;
        }
        var chart = ground.Owner.Add<UIRadialMultiValueSlider>();
        // The shares add up to 0.9, not to a whole.
        foreach (var (share, colour) in new[] { (0.5f, Palette.Gold), (0.25f, Palette.Red), (0.15f, Palette.Rank(3)) })
        {
            var segment = Scenery.Add<Sprite>(ground.Transform, new(380, 0), new(220, 220));
            (segment.Atlas, segment.Picture, segment.Fill, segment.Colour) = (ground.Atlas, "circle", SpriteFill.Radial, colour);
            // Graph below works on these values, so all segments must be in the list before it is
            // called.
            chart.Values.Add(new() { forgroundSpr = segment, value = share });
        }
        // Comes before the next line, which relies on LabelPaoma.Instance being there.
        SceneObjectAllocator.AllocatePool("Marquee", "commonui.assetbundle", Root.popupPanel)!.Transform.LocalPosition = new(0, 250, -1);
        LabelPaoma.Instance!.Show("Arslan has brought down the great elk!");
        yield return chart.Graph();
        // Gives the announcement time to move into view, without drawing the frames between.
        yield return Unseen(Wait.Seconds(6));
    }
}

file static class Scenery
{
    /// <summary>Covers the lobby.</summary>
    public static Sprite Ground(BaseFormScene root)
    {
        var ground = Add<Sprite>(root.popupPanel, Vec2.Zero, new(4000, 4000));
        // A panel of its own lets the ground and all that hangs on it be ordered as one against
        // the lobby's panels.
        ground.Owner.Add<Panel>().Depth = 5;
        (ground.Atlas, ground.Picture, ground.Colour) = (root.Below<Sprite>()!.Atlas, "white", StyleSheet.ColourOf("panel"));
        return ground;
    }

    /// <summary>
    /// Names the new object after its widget type and puts it below the parent; place is relative
    /// to that parent.
    /// </summary>
    public static T Add<T>(Transform parent, Vec2 place, Vec2 size) where T : Widget
    {
        var widget = parent.Owner.Put(typeof(T).Name, place.X, place.Y).Add<T>();
        widget.Size = size;
        return widget;
    }
}
