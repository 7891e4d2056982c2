namespace Game.Ui;

/// <summary>Covers the change from one screen to the next, with a tip and the progress where there is one.</summary>
public class FadeView : BaseDialog
{
    public ColourTween _FadeIn, _FadeOut;
    public Slider? progressiveSlider;
    public Label? loadMsg, filePer;

    /// <summary>Called at the ends of the two fades.</summary>
    public Action? _afterFadeIn, _afterFadeOut;

    public override EPopUpType Type => EPopUpType.FadeView;

    public override void Show()
    {
        base.Show();
        _FadeOut.Owner.IsActive = false;
        Play(_FadeIn);
    }

    /// <summary>It stays for the next change.</summary>
    public override void OnClose() => OnHide();

    /// <summary>Uncovers the screen, and is gone when that is done.</summary>
    public void OnFadeClose()
    {
        if (!IsShow) return;
        _FadeIn.Owner.IsActive = false;
        Play(_FadeOut);
    }

    public float GetFadeInTime() => _FadeIn.Duration;
    public float GetFadeOutTime() => _FadeOut.Duration;

    public void AfterFadeIn() => _afterFadeIn?.Invoke();

    public void AfterFadeOut()
    {
        OnHide();
        _afterFadeOut?.Invoke();
    }

    /// <summary>Shows another tip and how far the loading has come.</summary>
    public void LoadTipLoadingMessage(float progress)
    {
        if (ITipMessage.In(LocalSwitch.CurLocal) is { Count: > 0 } tips)
            SetLabel(LocalSwitch.GetLocalTipMessage(EngineRandom.Range(0, tips.Count) + 1).Text);
        if (progressiveSlider) progressiveSlider.Value = progress;
        SetPercent(progress);
    }

    /// <summary>Shows the full bar for a moment, and is gone.</summary>
    public new IEnumerator Close()
    {
        LoadTipLoadingMessage(1);
        yield return Wait.Seconds(0.1f);
        OnHide();
    }

    public void SetLabel(string text)
    {
        if (loadMsg && text != "") loadMsg.Text = text;
    }

    public void SetPercent(float progress)
    {
        if (filePer) filePer.Text = $"{(int)(progress * 100)} %";
    }

    private static void Play(ColourTween fade)
    {
        fade.Owner.IsActive = true;
        fade.Restart();
    }
}
