namespace Game.Ui;

/// <summary>Lets a label count from one number to another.</summary>
public sealed class UILabelAnimation
{
    private static UILabelAnimation? mInstance;
    private HostComponent? mHost;

    public static UILabelAnimation Instance => mInstance ??= new();
    public static bool IsAlive => mInstance is not null;

    /// <summary>Runs the counting for those who have no component of their own; one for each scene.</summary>
    public HostComponent Host =>
        mHost = mHost.OrNull() ?? Scenes.First<HostComponent>().OrNull() ?? new SceneObject("LabelAnimation").Add<HostComponent>();

    /// <param name="comma">Group the digits by three.</param>
    /// <param name="format">Takes the number.</param>
    public IEnumerator LabelCounting(Label? label, float from, long to, bool comma, string format, Action? callBack, float seconds)
    {
        if (IsLabelNullorSameValue(label, from, to)) yield return null;
        else
            for (var gone = Clock.FrameTime; gone < seconds; gone += Clock.FrameTime)
            {
                SetLabel(label, (long)double.Lerp(from, to, gone / seconds), comma, format);
                yield return null;
            }
        SetLabel(label, to, comma, format);
        callBack?.Invoke();
    }

    public bool IsLabelNullorSameValue(Label? label, float from, long to) => label == null || (long)from == to;

    public void SetLabel(Label? label, long value, bool comma, string format)
    {
        if (label) label.Text = format.SafeFormat(comma ? UIHelper.TextCommaFormat(value) : $"{value}");
    }

    public sealed class HostComponent : Component;
}
