namespace Game.Lobby;

/// <summary>A value as a bar, with its gain or loss against another value in a second colour.</summary>
public sealed class InventoryOptionSldier : Component
{
    public Slider baseOptionSlider;
    public Slider? compareIncreaseOptionSlider, compareDecreaseOptionSlider;
    public SceneObject? increaseSpriteObj, decreaseSpriteObj;
    public float optionMin, optionMax;

    private bool isReverseCompare;

    /// <summary>It has all the parts that a comparison needs; else it shows nothing.</summary>
    public bool ClassVerification() => compareIncreaseOptionSlider && compareDecreaseOptionSlider && increaseSpriteObj && decreaseSpriteObj;

    /// <summary>Where less is better, the bar runs from full to empty.</summary>
    public void SetReverseCompare(bool isReverse) => isReverseCompare = isReverse;

    public float GetSliderRate(float value)
    {
        var rate = UIHelper.Ratio(value, optionMin, optionMax);
        return isReverseCompare ? 1 - rate : rate;
    }

    public void UpdateSlider(float value, float other, bool compares)
    {
        if (!ClassVerification()) return;
        var (isMore, isLess) = (compares && value > other, compares && value < other);
        increaseSpriteObj!.IsActive = compareIncreaseOptionSlider!.Owner.IsActive = isMore;
        decreaseSpriteObj!.IsActive = compareDecreaseOptionSlider!.Owner.IsActive = isLess;
        baseOptionSlider.Value = GetSliderRate(isMore ? other : value);
        (compareIncreaseOptionSlider.Value, compareDecreaseOptionSlider.Value) = (GetSliderRate(value), GetSliderRate(other));
    }
}
