namespace Game.Ui;

/// <summary>One line of a battle's messages; it fades while its time runs.</summary>
public class UIBattleMessageControler : Component
{
    [Filled] private Label? messageLabel;
    /// <summary>Seconds that a new message stays.</summary>
    public float time = 5;

    private float alpha = 1, curTime;

    /// <summary>Seconds left; 0: the line is free.</summary>
    public float CurTime => curTime;
    public string CurMessage => Line.Text;

    private Label Line => messageLabel ? messageLabel : messageLabel = this.GetOrAdd<Label>();
    /// <summary>The words, or the plate that carries them.</summary>
    private Widget Faded => this.Get<Widget>().OrNull() ?? Line;

    public void UpdateData(string text) => UpdateData(text, time);

    public void UpdateData(string text, float remaining)
    {
        (curTime, Line.Text) = (remaining, text);
        Fade();
    }

    public void ResetPlay() => curTime = time;

    protected override void OnCreated()
    {
        alpha = Faded.Alpha;
        Fade();
    }

    protected override void OnFrame()
    {
        if (curTime <= 0) return;
        curTime = Math.Max(0, curTime - Clock.FrameTime);
        Fade();
    }

    private void Fade() => Faded.Alpha = time > 0 ? alpha * Maths.Clamp01(curTime / time) : 0;
}
