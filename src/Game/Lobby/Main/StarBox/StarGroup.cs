namespace Game.Lobby;

/// <summary>One step of the star box: its bar, and the reward at its end.</summary>
public sealed class StarGroup : Component
{
    public Slider _StarBoxSlider;
    public Sprite _StarBoxItem;
    public SceneObject _StarBoxCheck;
    public Label _StarNum;
    /// <summary>Rises and fades, by the tweens that it carries.</summary>
    public Label _StarBoxLabel;

    /// <param name="stars">All that the player has.</param>
    public void Show(int step, int starsOfAStep, int stars, bool isCollected)
    {
        _StarNum.Text = $"{starsOfAStep * (step + 1)}";
        _StarBoxSlider.Value = UIHelper.Ratio(stars - starsOfAStep * step, 0, starsOfAStep);
        ShowCollected(isCollected);
    }

    public void ShowCollected(bool isCollected) => (_StarBoxCheck.IsActive, _StarBoxItem.Alpha) = (isCollected, isCollected ? 0.25f : 1);

    public void PlayTween(string amount)
    {
        _StarBoxLabel.Text = amount;
        BaseForm.TweenPlay(_StarBoxLabel.Owner);
        _StarBoxLabel.Require<AlphaTween>().Finished.Set(HideLabel);
    }

    private void HideLabel() => _StarBoxLabel.Owner.IsActive = false;
}
