namespace Game.Lobby;

/// <summary>Asks how often a stage is to be swept, and tells what that costs. Sweeping is its opener's business.</summary>
public sealed class PVESkipPopUp : BaseDialog
{
    private const int MostSweeps = 10;

    public Label m_ModeName, m_CountLabel, m_SkipItemCount;
    public Button m_CancelButton, m_OKButton;

    private int m_Count = 1, m_NeedMysteryCrystal;

    public override EPopUpType Type => EPopUpType.PVESkipPopUp;

    /// <param name="cancel">Always gets 1.</param>
    /// <param name="confirm">Gets the number of sweeps.</param>
    public void SetData(l_Stage? stage, Action<int> cancel, Action<int> confirm)
    {
        if (stage is null) return;
        (m_NeedMysteryCrystal, m_ModeName.Text) = (stage.NeedMysteryCrystal, LocalSwitch.GetLocalStageMessage(stage.Id).Name);
        m_CancelButton.Clicked.Set(() => cancel(1));
        m_OKButton.Clicked.Set(() => confirm(m_Count));
        SetCount(1);
    }

    public void OnLeft() => SetCount(m_Count == 1 ? MostSweeps : m_Count - 1);
    public void OnRight() => SetCount(m_Count % MostSweeps + 1);
    public void SkipCancel() => OnClose();

    /// <summary>Not when it starts: the opener has handed over the stage by then.</summary>
    protected override void OnCreated() => SetCount(1);

    private void SetCount(int count) =>
        (m_Count, m_CountLabel.Text, m_SkipItemCount.Text) = (count, $"{count}", $"{-count * m_NeedMysteryCrystal}");
}
