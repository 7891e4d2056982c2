namespace Engine;

/// <summary>A line or page that the player types. <see cref="Changed"/> runs for typing only, <see cref="Submitted"/> for Return.</summary>
public partial class TextInput : Component, IClick, IShowsState
{
    public readonly Handlers Changed = new(), Submitted = new();
    /// <summary>Shows the value, or the placeholder while empty.</summary>
    public Label? Label;
    /// <summary>In 16-bit units; 0 is none.</summary>
    public int Limit;
    /// <summary>Hidden shows dots; with many lines Return begins a new one.</summary>
    public bool Hidden, ManyLines;
    /// <summary>Given to the label; none: it keeps its own.</summary>
    public Colour? TextColour, PlaceholderColour;

    [Filled] private string placeholder = "", value = "";

    public string Placeholder
    {
        get => placeholder;
        set
        {
            placeholder = value ?? "";
            Show();
        }
    }

    public string Value
    {
        get => value;
        set
        {
            this.value = Fitting(value ?? "", Limit);
            (caret, anchor, composed) = (this.value.Length, this.value.Length, "");
            Show();
        }
    }

    /// <summary>Takes the keys.</summary>
    public bool Selected
    {
        get => focused == this;
        set
        {
            if (Selected == value) return;
            if (focused && value) focused.Selected = false;
            focused = value ? this : null;
            World.Current.Input.IsTyping = value;
            (caret, anchor, first, composed) = (this.value.Length, this.value.Length, 0, "");
            Show();
        }
    }

    /// <summary>Takes the keys, and what is typed next takes the place of the value, even if the player clicks into it first.</summary>
    public void SelectAll()
    {
        ChooseAll();
        isOffered = true;
    }

    public virtual void OnClick()
    {
        var keepsChoice = isOffered && Selected && anchor == 0 && caret == value.Length;
        isOffered = false;
        if (keepsChoice) return;
        Selected = true;
        caret = anchor = LetterAtFinger();
        Show();
    }

    internal override void Unregister() => Selected = false;

    void IShowsState.ShowState() => Show();

    /// <summary>Never cuts a letter of two units in half.</summary>
    private static string Fitting(string text, int limit)
    {
        if (limit <= 0 || text.Length <= limit) return text;
        return text[..(char.IsHighSurrogate(text[limit - 1]) ? limit - 1 : limit)];
    }
}
