/*
 * Spoils a one-button popup in one way per case and expects the walk to report that flaw. The
 * spoilers table drives the cases: its key is both the name of the case and the text sought among
 * the findings, its value the action that does the damage. Question opens the popup, lets it stand
 * for half a second and only then runs the action. The small helpers find the popup's button or
 * hang new widgets into the popup for the actions to distort.
 */
namespace Journeys;

/// <summary>Each check of the walk finds its flaw in a dialog that is spoilt on purpose, and none in the sound one.</summary>
public class InspectionTests
{
    private const string Long = "The riders of the Grey Ford have come a long way, and they have a longer one before them.";

    /// <summary>
    /// A key has to be a piece of the message that the check writes, for it is sought with
    /// Contains. So "shrinks from 20" also holds the font size a new label starts with, and
    /// changing a message means changing its key.
    /// </summary>
    private static readonly Dictionary<string, Action<Popup_LabelOnlyPopup>> spoilers = new()
    {
        ["is cut off"] = box => Write(box, Long, new(0, 300)).Overflow = TextOverflow.Cut,
        ["is broken within a word"] = box =>
        {
            // Twelve letters in a label 60 wide leave no place to break but within the word.
            var word = Write(box, "Grasshoppers", new(0, 300));
            (word.Overflow, word.Size) = (TextOverflow.Grow, new(60, 30));
        },
        ["shrinks from 20"] = box => Write(box, Long, new(0, 300)),
        ["leaves the window"] = box => Write(box, "At the edge", new(630, 0)),
        ["lies over the text"] = box => Write(box, "Twice", Vec2.Zero).Transform.Position = Answer(box).Below<Label>()!.Transform.Position,
        ["is larger than its button"] = box =>
            (Answer(box).Below<Label>()!.Overflow, Answer(box).Below<Label>()!.Text) = (TextOverflow.Free, Long),
        ["a place that nobody filled"] = box => Write(box, "{0:N0} gold", new(0, 300)),
        ["the number of a missing text"] = box => Write(box, LocalSwitch.GetLocalUIString(987654), new(0, 300)),
        ["the picture is missing"] = box => Add<Picture>(box, new(0, 300)),
        ["has no picture 'nothing'"] = box => Answer(box).Require<Sprite>().Picture = "nothing",
        ["has no handler"] = box => Answer(box).Clicked.Clear(),
        ["has no touch area"] = box => Answer(box).Require<BoxCollider>().IsOn = false,
        ["lies outside the window"] = box => Answer(box).Transform.LocalPosition += new Vec3(0, -900, 0),
        ["is covered by"] = box =>
        {
            // The cover has to take each of the six points that WhereToPress tries, yet must not
            // fill the window: IsVeil would then excuse it as a panel that shuts the rest off.
            var cover = Add<Widget>(box, Vec2.Zero);
            (cover.Transform.Position, cover.Size) = (Answer(box).Transform.Position, new(400, 120));
            cover.Owner.Add<BoxCollider>();
        },
        ["Back does not leave"] = box => box.UnRegist(),
        ["is not in the picture"] = box => box.OnClose(),
        ["a second visit turns"] = _ => new SceneObject("Left behind"),
        ["logged Error: broken"] = _ => EngineLog.Write(LogKind.Error, "broken"),
    };

    public static TheoryData<string> Flaws => [.. spoilers.Keys];

    [Fact]
    public void The_walk_passes_a_sound_dialog() => Assert.Empty(Walk.Look(new Question(_ => { }), LocalLanguage.EN));

    /// <summary>
    /// Further findings may stand beside the expected one, since one kind of damage can set off
    /// several checks.
    /// </summary>
    [Theory, MemberData(nameof(Flaws))]
    public void The_walk_finds(string flaw) =>
        Assert.Contains(Walk.Look(new Question(spoilers[flaw]), LocalLanguage.EN), found => found.Contains(flaw));

    private static Button Answer(Popup_LabelOnlyPopup box) => box.AllBelow<Button>().Last(button => button.Below<Label>());

    private static Label Write(Component box, string text, Vec2 at)
    {
        var label = Add<Label>(box, at);
        label.Text = text;
        return label;
    }

    /// <summary>
    /// The widget comes back at 200 by 26 and depth 100; an action that needs another size or
    /// overflow sets it afterwards.
    /// </summary>
    private static T Add<T>(Component box, Vec2 at) where T : Widget
    {
        var owner = box.Owner.Put("Added", at.X, at.Y);
        owner.Layer = box.Owner.Layer;
        var widget = owner.Add<T>();
        (widget.Size, widget.Depth) = (new(200, 26), 100);
        return widget;
    }

    private sealed class Question(Action<Popup_LabelOnlyPopup> spoil) : ScreenSheet<Popup_LabelOnlyPopup>
    {
        public override IEnumerator Open()
        {
            var box = UIManager.I.ShowLabelOnlyPopup("Bag", "It is full.", E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY)!;
            yield return Wait.RealSeconds(0.5f);
            spoil(box);
        }
    }
}
