namespace Game.Lobby;

/// <summary>One figure of a piece, and behind an arrow what it is to become.</summary>
public sealed class FigureRow : Component
{
    private const float CountSeconds = 0.35f;

    public GameUITexture Icon;
    public Label Caption, Before, After;

    /// <summary>The arrow with <see cref="After"/>.</summary>
    public SceneObject Change;

    private StepRoutine? counting;

    /// <param name="after">None: it stays.</param>
    /// <param name="icon">A picture as the tables name it.</param>
    public void Show(string caption, string before, string? after, string icon = "")
    {
        StopRoutine(counting);
        (Owner.IsActive, Change.IsActive, Icon.Owner.IsActive) = (true, after is not null, icon != "");
        (Caption.Text, Before.Text, After.Text) = (caption, before, after ?? "");
        if (icon != "") UIHelper.ReplaceImage(Icon, icon);
    }

    public void ShowRank(vt_PlayerItem piece, vt_PlayerItem? after) =>
        Show("", UIHelper.GetGradeText(piece.Rank), after is null ? null : UIHelper.GetGradeText(after.Rank));

    /// <summary>The new value counts up from the old one.</summary>
    public void Count(string caption, string format, float before, float? after)
    {
        var promised = after?.ToString(format);
        var isNews = !Change.IsActive || After.Text != promised;
        Show(caption, before.ToString(format), promised);
        if (after > before && isNews) counting = StartRoutine(moveLabelZeroToValue(format, before, after.Value));
    }

    private IEnumerator moveLabelZeroToValue(string format, float from, float to)
    {
        for (var share = 0f; share < 1; share += Clock.FrameTime / CountSeconds)
        {
            After.Text = float.Lerp(from, to, share * share).ToString(format);
            yield return null;
        }
        After.Text = to.ToString(format);
    }
}
