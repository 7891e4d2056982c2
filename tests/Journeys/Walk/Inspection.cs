using System.Text.RegularExpressions;

namespace Journeys;

/// <summary>Finds what no screen may show. It hears of missing texts and of the log's warnings from its making on.</summary>
internal sealed partial class Inspection : IDisposable
{
    /// <summary>A text that had to shrink below both of these looks wrong beside its neighbours.</summary>
    private const float LeastShare = 0.7f, StillLarge = 20;

    private readonly HashSet<string> lackingTexts = [], standIns;
    private readonly List<string> warnings = [];

    public Inspection()
    {
        var missing = Path.Combine(Stage.Artifacts, "missing.txt");
        standIns = [.. File.ReadLines(missing).Select(line => line.Split(": ")[^1].Split(' ')[0])];
        MissingText.Asked += NoteLacking;
        EngineLog.Written += NoteWarning;
    }

    /// <summary>A line for each flaw, which begins with the path of its object.</summary>
    public List<string> Flaws()
    {
        var sight = new Sight();
        // The numbers of a fight tumble over each other and out of the window.
        var texts = sight.Widgets.FindAll(seen =>
            seen.Widget is Label { FontSize: > 0 } label && label.Text.Trim() != "" && label.Above<DamageUIRoot>() == null);
        return
        [
            .. warnings,
            .. texts.SelectMany(text => TextFlaws(text).Select(flaw => $"{text.Path}: '{((Label)text.Widget).Text}' {flaw}")),
            .. Overlaps(texts, sight),
            .. from seen in sight.Widgets where IsStandIn(seen.Widget) select $"{seen.Path}: the picture is missing",
            .. from button in Scenes.All<Button>() let flaw = ButtonFlaw(button, sight) where flaw is not null
               select $"{button.Owner.Path}: {flaw}",
        ];
    }

    public void Dispose()
    {
        MissingText.Asked -= NoteLacking;
        EngineLog.Written -= NoteWarning;
    }

    private IEnumerable<string> TextFlaws(Seen seen)
    {
        var label = (Label)seen.Widget;
        var (layout, lines) = (label.Layout, LinesOf(seen));
        if (layout.End < layout.Marked.Plain.Length && label.Above<TextInput>() == null) yield return "is cut off";
        if (layout.FontSize < Math.Min(label.FontSize * LeastShare, StillLarge))
            yield return $"shrinks from {label.FontSize} to {layout.FontSize}";
        else if (layout.AreWordsBroken && label.Above<TextInput>() == null) yield return "is broken within a word";
        if (!lines.All(line => Sight.Holds(Sight.Window, line))) yield return "leaves the window";
        if (label.Frame is Sprite face && face.Get<Button>() && seen.InPixels(label.Area) is var own
            && (seen with { Widget = face }).Area is var frame && frame.Contains(own.Centre)
            && lines.Any(line => line.X < frame.X - 1 || line.Right > frame.Right + 1 || line.Y < frame.Y - 1 || line.Top > frame.Top + 1))
            yield return "is larger than its button";
        if (Placeholder().IsMatch(label.Text)) yield return "has a place that nobody filled";
        if (Number().Matches(layout.Marked.Plain).Any(number => lackingTexts.Contains(number.Value)))
            yield return "shows the number of a missing text";
    }

    private static IEnumerable<string> Overlaps(List<Seen> texts, Sight sight)
    {
        var lines = texts.ConvertAll(LinesOf);
        for (var front = 0; front < texts.Count; front++)
            for (var back = 0; back < front; back++)
                if (lines[front].SelectMany(a => lines[back].Select(b => Sight.Shared(a, b)))
                    .Any(shared => shared is { } area && !IsCovered(area, texts[back], texts[front], sight)))
                    yield return $"{texts[front].Path}: lies over the text {texts[back].Path}";
    }

    /// <summary>A dialog's text may lie over that of the screen: its ground is between them.</summary>
    private static bool IsCovered(Rect area, Seen back, Seen front, Sight sight) =>
        sight.Widgets[(sight.Widgets.IndexOf(back) + 1)..sight.Widgets.IndexOf(front)]
            .Exists(between => between.Widget is Sprite or Picture && between.Widget.FinalAlpha >= 0.5f && Sight.Holds(between.Area, area));

    /// <summary>What a list has scrolled away does not count.</summary>
    private static List<Rect> LinesOf(Seen text) =>
    [
        .. ((Label)text.Widget).LineAreas.Select(text.InPixels)
            .Select(line => text.View is { } view ? Sight.Shared(line, view) : line).OfType<Rect>(),
    ];

    private bool IsStandIn(Widget widget) => widget switch
    {
        Sprite sprite => sprite.IsStandIn || (sprite.Picture != "" && !sprite.Atlas!.Has(sprite.Picture)),
        Picture { Texture: var texture } =>
            texture == null || texture == StandIn.For(typeof(Texture)) || standIns.Contains(texture.Name),
        _ => false,
    };

    private static string? ButtonFlaw(Button button, Sight sight)
    {
        var owner = button.Owner;
        var isShown = sight.Widgets.Exists(seen => seen.Widget.Above<Button>() == button);
        if (!button.IsEnabled || !isShown) return null;
        var isHeard = button.Clicked.IsHeard || button.Pressed.IsHeard || button.Released.IsHeard || button.GetType() != typeof(Button)
            || owner.Components.Any(other => other is (IClick or IPress) and not (Button or DragForwarder));
        if (!isHeard) return "the button has no handler";
        // A lesson leaves the player only the control of its step.
        if (TutorialManager.I.TutorialPopupSystemObj is var lesson && lesson && lesson.TargetObject != owner) return null;
        if (sight.TouchAreaOf(owner) is not { } area) return "the button has no touch area";
        if (sight.WhereToPress(owner) is not null) return null;
        if (owner.Above<Panel>()?.Picture.WorldView is not null) return null;
        if (!Sight.Window.Contains(area.Centre)) return "the button lies outside the window";
        return sight.TakerAt(area.Centre) is { } taker && LayerOf(taker) == LayerOf(owner) && !IsBehindVeil(owner, taker, sight)
            ? $"the button is covered by {taker.Path}"
            : null;
    }

    /// <summary>What stands in another screen or dialog is meant to cover.</summary>
    private static Component? LayerOf(SceneObject o) =>
        o.Above<BaseDialog>() ?? o.Above<BaseForm>() ?? (Component?)o.Above<InterfaceRoot>();

    /// <summary>A panel of a screen may also shut the rest off, as a dialog does.</summary>
    private static bool IsBehindVeil(SceneObject button, SceneObject taker, Sight sight) => IsVeil(taker, sight)
        || PanelsAbove(taker).Except(PanelsAbove(button))
            .Any(panel => sight.Touchable.Exists(o => o.Above<Panel>() == panel && IsVeil(o, sight)));

    /// <summary>A list has a panel of its own within that of its frame.</summary>
    private static IEnumerable<Panel> PanelsAbove(SceneObject o)
    {
        for (var panel = o.Above<Panel>(); panel != null; panel = panel.Transform.Parent?.Owner.Above<Panel>()) yield return panel;
    }

    private static bool IsVeil(SceneObject o, Sight sight) => sight.TouchAreaOf(o) is { } area && Sight.Holds(area, Sight.Window);

    private void NoteLacking(int id) => lackingTexts.Add($"{id}");

    private void NoteWarning(string text, string stack, LogKind kind)
    {
        if (kind == LogKind.Warning) warnings.Add($"the log warns: {text}");
    }

    [GeneratedRegex(@"\{\d+([,:][^}]*)?\}")]
    private static partial Regex Placeholder();

    [GeneratedRegex(@"(?<![\d.,:])\d+(?![.,:]?\d)")]
    private static partial Regex Number();
}
