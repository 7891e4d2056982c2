namespace Game.Battle;

/// <summary>Lies over the film at the road's end: its one word, and the way out of it, by the button, Back, Enter or Space.</summary>
public sealed class EndingPanel : Component
{
    [Filled] private Label m_skipLabel;

    public CutSceneSystem? Film;

    public void OnPlaySkip() => Film.OrNull()?.End();

    protected override void OnStarted() => m_skipLabel.Text = StartText.Skip.Text();

    protected override void OnFrame()
    {
        if (OpeningFilm.IsSkipped) OnPlaySkip();
        if (!Film) Owner.Destroy();
    }

    /// <summary>Also when the battle is left meanwhile.</summary>
    protected override void OnDisabled() => RoadsEnd.EndMusic();
}
