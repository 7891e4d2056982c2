/*
 * Builds one crowded screen from the templates and atlas of the shared bundle, without the lobby.
 * Show loads both first, because Put and Picture read them from fields, then lays the backdrop,
 * bar, menu, list, controls and language lines on the screen and the dialog on the root. Put
 * copies a template, Picture and Write make a bare sprite or label, and Part reaches into a copy
 * by name. At the end the list is scrolled a little and the tween gets time to finish.
 */
namespace Journeys;

/// <summary>Every control of the interface kit in use, with a list, a dialog, tweens, and a line in each language.</summary>
public class KitSheet : Sheet
{
    /// <summary>
    /// The buttons placed here are given no handlers, so a complaint with these words is expected.
    /// </summary>
    public override string[] Meant => ["has no handler"];

    /// <summary>
    /// The order counts: Show picks the font for index 3 and the writing direction for index 7 by
    /// position.
    /// </summary>
    private static readonly string[] Languages =
    [
        "The archer draws the bow and lets go.", "궁수가 활을 당겼다가 놓는다. 명중!", "弓を引いて、放つ。的に当たった！", "弓箭手拉开弓，然后放箭。",
        "弓箭手拉開弓，然後放箭。", "นักธนูน้าวคันศรแล้วปล่อยลูกธนู", "Cung thủ kéo cung rồi buông dây.", "ئوقياچى ئوقيانى تارتىپ 12 ئوق ئاتتى.",
    ];

    private static readonly (string Icon, string Name)[] Menu =
        [("bag", "Bag"), ("skills", "Skills"), ("shop", "Shop"), ("guild", "Guild"), ("friends", "Friends")];

    private ContentBundle common = null!;
    private Atlas atlas = null!;

    public override IEnumerator Show()
    {
        common = Stage.Bundle("commonui");
        atlas = BuiltIn.Load<Atlas>("common")!;
        var root = new SceneObject("Root");
        root.Add<InterfaceRoot>();
        var camera = root.Put("Camera").Add<Camera>();
        (camera.Orthographic, camera.Clear, camera.ClearColour) = (true, CameraClear.Colour, Colour.Parse("39406B"));
        camera.Owner.Add<EventCamera>();

        var screen = root.Put("Screen");
        screen.Add<Panel>();
        Backdrop(screen);
        TopBar(screen);
        // The five buttons go down from y 226 in steps of 86, the last at -118. The names in Menu
        // lack the prefix of the pictures, which is added here.
        for (var i = 0; i < Menu.Length; i++)
            Icon(Put("ButtonMenu", screen, -566, 226 - i * 86, Menu[i].Name), "icon_" + Menu[i].Icon);
        Put("Badge", screen, -518, 258, "3");
        var list = List(screen);
        Controls(screen);
        for (var i = 0; i < Languages.Length; i++)
        {
            // Two columns and four lines: index 5 is at x = -478 + 256 = -222 and y = -226 - 60 =
            // -286. The size below narrows the label from Write's 320 to 236, so it stays within
            // its column of 256.
            var line = Write(screen, -478 + i % 2 * 256, -226 - i / 2 * 30, Languages[i], 15);
            (line.Size, line.RightToLeft, line.Font) =
                (new(236, 26), i == 7, BuiltIn.Load<FontFace>(i is 3 ? "Fonts/Dunmargeombang_SC" : "Fonts/Dunmargeombang_KTJ"));
        }
        Dialog(root);
        // The reset needs the rows in place and must come before the move, which it would
        // otherwise undo. The shift of 40 leaves a row cut at the edge, which shows the clipping.
        list.ResetPosition();
        list.MoveRelative(new(0, 40));
        // Longer than the dialog's tween of 0.25 seconds, so the dialog has its full size by then.
        yield return Wait.RealSeconds(0.6f);
    }

    private void Backdrop(SceneObject screen)
    {
        // The same fade twice, once upside down, so that one colour comes from below and the other
        // from above.
        Picture(screen, "fade_down", 0, 0, 2400, 720, "F0A86899").Flip = SpriteFlip.Vertical;
        Picture(screen, "fade_down", 0, 0, 2400, 720, "27345E");
    }

    private void TopBar(SceneObject screen)
    {
        // Both ends are anchored to the screen, so the bar follows a window wider than its own
        // 1280, as in KitWideSheet.
        var bar = Picture(screen, "topbar", 0, 327, 1280, 66);
        (bar.Left, bar.Right) = (new Anchor { ToScreen = true }, new Anchor { ToScreen = true, Share = 1 });
        Picture(screen, "portrait", -596, 328, 46, 46);
        Picture(screen, "portrait_ring", -596, 328, 54, 54);
        var name = Write(screen, -560, 338, "Maren", 20);
        name.Bold = true;
        Write(screen, -560, 314, "Level 12", 15).Colour = Colour.Parse("9AA8C7");
        Icon(Put("Currency", screen, -5, 327, "12,450"), "gold");
        Icon(Put("Currency", screen, 160, 327, "380"), "gem");
        Icon(Put("Currency", screen, 325, 327, "64 / 90"), "energy");
        Icon(Put("ButtonIcon", screen, 540, 327), "icon_mail");
        Icon(Put("ButtonIcon", screen, 600, 327), "icon_settings");
    }

    private ScrollView List(SceneObject screen)
    {
        Picture(screen, "panel", -236, 45, 496, 470);
        foreach (var (i, text) in new[] { "Ranking", "Friends", "Guild" }.Index())
        {
            var tab = Put("Tab", screen, -398 + i * 156, 246, text);
            if (i == 0) tab.Require<Toggle>().Value = true;
        }
        var list = Put("ScrollList", screen, -236, 13);
        list.Require<Widget>().Size = new(478, 390);
        // Rows go under the scroll view inside the copied template, not under the template's root,
        // so that they move with it.
        var view = list.Below<ScrollView>()!;
        // A hundred real rows, 78 apart and 72 high, which leaves a gap of 6. The sums below stay
        // positive: the last row has 1200 - 693 = 507 wins and a value of 27,863.
        for (var i = 0; i < 100; i++)
        {
            var row = Put("ListRow", view.Owner, -10, -i * 78);
            row.Require<Sprite>().FillOpenSize(new(460, 72));
            Part<Label>(row, "Title").Text = $"{i + 1}. {new[] { "Ilse", "Corvin", "Maren", "Tova", "Joris" }[i % 5]}";
            Part<Label>(row, "Detail").Text = $"Arena wins {1200 - i * 7}";
            Part<Label>(row, "Value").Text = (98450 - i * 713).ToString("N0");
            if (i == 2) row.Require<Sprite>().Picture = "row_on";
        }
        return view;
    }

    private void Controls(SceneObject screen)
    {
        Picture(screen, "panel", 325, 40, 590, 300);
        Put("ButtonPrimary", screen, 156, 136, "ARENA");
        Put("ButtonQuiet", screen, 369, 136, "Campaign").Require<Sprite>().Size = new(182, 72);
        var locked = Put("ButtonQuiet", screen, 538, 136, "Locked");
        (locked.Require<Sprite>().Size, locked.Require<Button>().IsOn) = (new(132, 72), false);
        Put("InputField", screen, 206, 50).Require<TextInput>().Value = "Maren";
        var choice = Put("DropDown", screen, 490, 50).Require<DropDown>();
        (choice.Owner.Require<Sprite>().Size, choice.Items, choice.Value) = (new(228, 48), ["English", "한국어", "Tiếng Việt"], "English");
        Put("CheckBox", screen, 166, -10, "Sound effects").Require<Toggle>().Value = true;
        Put("CheckBox", screen, 166, -56, "Vibration");
        Put("Switch", screen, 304, -10).Require<Toggle>().Value = true;
        Put("Switch", screen, 304, -56);
        Put("Slider", screen, 474, -10).Require<Slider>().Value = 0.7f;
        // Text and bar are set apart and must be kept in step by hand: 1,240 / 2,000 = 0.62.
        var progress = Put("ProgressBar", screen, 474, -56, "1,240 / 2,000");
        (progress.Require<Widget>().Size, progress.Require<Slider>().Value) = (new(260, 20), 0.62f);
    }

    private void Dialog(SceneObject root)
    {
        var dialog = Put("Dialog", root, 325, -232);
        // The dialog stands among the other controls here, so its veil is switched off to keep
        // them in clear view.
        dialog.Child("Veil")!.Owner.IsActive = false;
        var frame = dialog.Child("Frame")!.Owner;
        frame.Require<Sprite>().Size = new(560, 224);
        Part<Label>(frame, "Title").Text = "Open the chest?";
        // The doubled backslash hands the label a backslash and an n, not a line break, so the
        // label's own reading of such text is shown along with the colour marks. The line below
        // replaces Write's left pivot with a centred one.
        var text = Write(frame, 0, 16, "You have [FFD873]3 keys[-]. A golden chest holds one bow\\nof rank [A97BFF]Hero[-] or better.", 18);
        (text.Overflow, text.Align, text.Pivot) = (TextOverflow.Free, TextAlign.Centre, new(0.5f, 0.5f));
        Put("ButtonQuiet", frame, -112, -66, "Later");
        Put("ButtonPrimary", frame, 112, -64, "Open");
        var grow = frame.Add<ScaleTween>();
        (grow.From, grow.Duration) = (new(0.7f, 0.7f, 1), 0.25f);
    }

    /// <summary>
    /// Text goes to the child named "Label", so a template without one must be put with no text, or
    /// the lookup fails.
    /// </summary>
    private SceneObject Put(string template, SceneObject parent, float x, float y, string? text = null)
    {
        var o = common.Load<Template>(template)!.Copy(parent.Transform);
        o.Transform.LocalPosition = new(x, y);
        if (text is not null) Part<Label>(o, "Label").Text = text;
        return o;
    }

    private Sprite Picture(SceneObject parent, string picture, float x, float y, float width, float height, string colour = "FFFFFF")
    {
        var sprite = parent.Put(picture, x, y).Add<Sprite>();
        (sprite.Atlas, sprite.Picture, sprite.Size, sprite.Colour) = (atlas, picture, new(width, height), Colour.Parse(colour));
        return sprite;
    }

    /// <summary>
    /// The pivot lies in the middle of the left edge, so x is where the text begins and not its
    /// centre.
    /// </summary>
    private static Label Write(SceneObject parent, float x, float y, string text, int size)
    {
        var label = parent.Put("Text", x, y).Add<Label>();
        (label.Text, label.FontSize, label.Pivot, label.Size, label.Colour) =
            (text, size, new(0, 0.5f), new(320, 28), Colour.Parse("E8EEFC"));
        return label;
    }

    /// <summary>
    /// The component must sit on the named child itself; unlike Part in FrameSheet, this does not
    /// search below it.
    /// </summary>
    private static T Part<T>(SceneObject o, string child) where T : Component => BaseForm.GetChildObj(o, child)!.Require<T>();

    private static void Icon(SceneObject o, string picture) => Part<Sprite>(o, "Icon").Picture = picture;
}

/// <summary>The same in a longer window.</summary>
public class KitWideSheet : KitSheet
{
    /// <summary>
    /// The backdrop is 2400 wide and the bar is anchored, so both still reach the edges at 1600.
    /// </summary>
    public override (int Width, int Height) Size => (1600, 720);
}
