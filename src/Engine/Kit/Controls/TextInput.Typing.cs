namespace Engine;

public partial class TextInput
{
    private const float Blink = 0.5f;
    private static readonly Colour CaretColour = Colour.Parse("FFD873"), ChosenColour = Colour.Parse("4DA3FF66");
    private static TextInput? focused;

    /// <summary>Places in the value: where typing goes on, the other end of what is chosen, and the first letter that is shown.</summary>
    private int caret, anchor, first;
    /// <summary>The word in the making, which is seen at the caret and not yet a part of the value.</summary>
    private string composed = "";
    private bool isCaretSeen;
    /// <summary>The program has chosen the whole value, and nobody has clicked on it since.</summary>
    private bool isOffered;

    private string Written => value.Insert(caret, composed);

    internal static void TouchedElsewhere(SceneObject? taker)
    {
        // A touch ends the word in the making, in the field itself too: it would move along with the caret.
        if (!focused || taker == focused.Owner && focused.composed == "") return;
        focused.Finish();
        focused.Selected = false;
    }

    internal static void HandleKeys(InputWork input)
    {
        if (!focused)
        {
            input.IsTyping = false;
            return;
        }
        if (input.IsTypingOnOverlay) return;
        foreach (var typed in input.Typed)
            if (focused) focused.Take(typed);
        if (focused && focused.isCaretSeen != (Clock.RealNow % (2 * Blink) < Blink)) focused.Show();
    }

    private void Take(InputEvent typed)
    {
        if (typed.Kind == InputKind.Composed)
        {
            Compose(typed.Text);
            return;
        }
        if (typed.Text != "")
        {
            composed = "";
            Type(typed.Text);
            return;
        }
        var isShort = typed.WithControl;
        switch (typed.Key)
        {
            case Key.Left: MoveTo(Step(caret, RunsLeft ? 1 : -1), typed.WithShift); break;
            case Key.Right: MoveTo(Step(caret, RunsLeft ? -1 : 1), typed.WithShift); break;
            case Key.Home: MoveTo(0, typed.WithShift); break;
            case Key.End: MoveTo(value.Length, typed.WithShift); break;
            case Key.Backspace: Erase(-1); break;
            case Key.Delete: Erase(1); break;
            case Key.Escape: Selected = false; break;
            case Key.Return when ManyLines: Type("\n"); break;
            case Key.Return:
                Selected = false;
                Submitted.Call();
                break;
            case Key.A when isShort: ChooseAll(); break;
            case Key.C or Key.X when isShort && caret != anchor:
                Clipboard.Text = value[Math.Min(caret, anchor)..Math.Max(caret, anchor)];
                if (typed.Key == Key.X) Type("");
                break;
            case Key.V when isShort: Type(Clipboard.Text); break;
        }
    }

    /// <summary>Puts text in place of what is chosen, as far as there is room.</summary>
    private void Type(string text)
    {
        text = text.Replace("\r", "");
        if (!ManyLines) text = text.Replace('\n', ' ');
        int from = Math.Min(caret, anchor), to = Math.Max(caret, anchor);
        if (Limit > 0) text = Limit - (value.Length - (to - from)) is > 0 and var room ? Fitting(text, room) : "";
        if (text.Length == 0 && from == to) return;
        value = value[..from] + text + value[to..];
        caret = anchor = from + text.Length;
        Show();
        Changed.Call();
    }

    /// <summary>The word takes the place of what is chosen, as its letters would.</summary>
    private void Compose(string text)
    {
        if (text == composed) return;
        if (caret != anchor) Type("");
        composed = text;
        Show();
    }

    /// <summary>What is written so far of the word in the making stays.</summary>
    private void Finish()
    {
        if (composed == "") return;
        var word = composed;
        composed = "";
        Type(word);
    }

    private void Erase(int direction)
    {
        if (caret == anchor) anchor = Step(caret, direction);
        Type("");
    }

    private void ChooseAll()
    {
        Selected = true;
        (anchor, caret) = (0, value.Length);
        Show();
    }

    private void MoveTo(int place, bool isChoosing)
    {
        caret = place;
        if (!isChoosing) anchor = caret;
        Show();
    }

    /// <summary>A key moves the caret to where its arrow points.</summary>
    private bool RunsLeft => Label && Label.Layout.Lines is [var line, ..] && line.Text.RightToLeft;

    /// <summary>To the next place between whole letters.</summary>
    private int Step(int from, int direction)
    {
        do from += direction;
        while (from > 0 && from < value.Length && !LineBreaks.IsWhole(value, from));
        return Math.Clamp(from, 0, value.Length);
    }

    private int LetterAtFinger()
    {
        var work = World.Current;
        if (!Label || work.Interface.Told is not { } touch || work.Interface.PointOn(Label.Transform, touch.Position) is not { } point)
            return value.Length;
        var (best, nearest) = (value.Length, float.PositiveInfinity);
        for (var i = first; i <= value.Length; i = i == value.Length ? i + 1 : Step(i, 1))
        {
            var place = Label.PlaceOf(ShownLength(i)) + new Vec2(0, Label.FontSize / 3f);
            // Another line is farther away than any letter of this one.
            var distance = MathF.Abs(place.X - point.X) + MathF.Abs(place.Y - point.Y) * 20;
            if (distance < nearest) (best, nearest) = (i, distance);
        }
        return best;
    }

    private void Show()
    {
        if (!Label) return;
        Label.IsWrittenIn = true;
        var written = Written;
        if ((written.Length == 0 ? PlaceholderColour : TextColour) is { } colour) Label.Colour = colour;
        if (!Selected || ManyLines) first = 0;
        else
        {
            // A single line slides so that the caret stays in view, and back when there is room. A field without a width yet waits for it.
            var room = Label.Size.X - 4;
            first = room > 0 ? Math.Min(first, caret) : 0;
            while (room > 0 && first < caret && Label.WidthOf(ShownPart(first, caret + composed.Length)) > room) first = Step(first, 1);
            while (first > 0 && Label.WidthOf(ShownPart(Step(first, -1), written.Length)) <= room) first = Step(first, -1);
        }
        Label.Text = written.Length == 0 ? placeholder : ShownPart(first, written.Length);
        ShowCaret(Label);
    }

    private void ShowCaret(Label label)
    {
        label.Marks = null;
        if (Selected)
        {
            isCaretSeen = Clock.RealNow % (2 * Blink) < Blink;
            float foot = -label.FontSize * 0.25f, height = label.FontSize * 1.2f;
            var (from, to) = (label.PlaceOf(ShownLength(Math.Max(first, Math.Min(caret, anchor)))),
                label.PlaceOf(ShownLength(Math.Max(caret, anchor) + composed.Length)));
            label.Marks = [];
            if (from.Y == to.Y && from.X != to.X)
                label.Marks.Add(composed == ""
                    ? (new Rect(Math.Min(from.X, to.X), from.Y + foot, MathF.Abs(to.X - from.X), height), ChosenColour)
                    : (new Rect(Math.Min(from.X, to.X), from.Y + foot, MathF.Abs(to.X - from.X), 2), CaretColour));
            var at = caret > anchor || composed != "" ? to : from;
            var place = new Rect(at.X, at.Y + foot, 2, height);
            if (isCaretSeen) label.Marks.Add((place, CaretColour));
            TellPlace(label, place);
        }
        label.Redraw();
    }

    private static void TellPlace(Label label, Rect caret)
    {
        var work = World.Current;
        if (work.Interface.CameraFor(label.Owner) is not { } camera) return;
        var area = caret.In(label.Transform.ToWorldMatrix);
        Vec3 from = camera.ToScreen(new(area.X, area.Y, 0)), to = camera.ToScreen(new(area.Right, area.Top, 0));
        work.Input.Caret = new(from.X, from.Y, to.X - from.X, to.Y - from.Y);
    }

    private string ShownPart(int from, int to) => Hidden ? new string('•', to - from) : Markup.Neutral(Written[from..to]);
    private int ShownLength(int to) => ShownPart(first, Math.Max(first, to)).Length;
}
