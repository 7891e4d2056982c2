namespace Game.Tutorial;

/// <summary>Types lines letter by letter. A tap completes the line that is being typed; the next one lets the speech go on.</summary>
public sealed class Typist
{
    private const float tipingSpeed = 0.05f, Parting = 0.5f;

    /// <summary>The first line needs no tap.</summary>
    private bool isNext = true;

    public void Tap() => isNext = true;

    public IEnumerator WaitForTap()
    {
        while (!isNext) yield return null;
        isNext = false;
    }

    /// <summary>For after the last line.</summary>
    public IEnumerator WaitForEnd()
    {
        yield return WaitForTap();
        yield return Wait.Seconds(Parting);
    }

    /// <summary>Adds the text to what the label shows.</summary>
    public IEnumerator PlayTiping(Label label, string text)
    {
        var before = label.Text;
        text = text.Replace("\\n", "\n");
        // By the clock: on a slow computer several letters come in a frame.
        var begin = Clock.Now;
        for (var typed = 1; typed <= text.Length && !isNext; typed = 1 + (int)(Clock.Since(begin) / tipingSpeed))
        {
            label.Text = before + text[..typed];
            yield return null;
        }
        (label.Text, isNext) = (before + text, false);
    }
}
